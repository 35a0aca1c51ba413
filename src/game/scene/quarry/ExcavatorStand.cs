namespace Shaftwell.Scene;

/// <summary>
/// The excavator on its pillar. With each group of layers it moves deeper, and a smaller one takes over where the pit
/// gets narrow.
/// </summary>
public sealed class ExcavatorStand : SceneObject
{
    private const double DescentSeconds = 2;

    private static readonly float[] Sizes = [1.5f, 1.23f, 1];

    private readonly Quarry quarry;
    private readonly SwitchedModel drum;
    private int group = -1;

    public ExcavatorStand(Quarry quarry, Palette palette)
        : base("Excavator Stand")
    {
        this.quarry = quarry;
        Excavator = new Excavator(palette) { Position = new Vector3(0, 0.2f, 0) };
        drum = new SwitchedModel(
            this, Sizes.Length, index => new ExcavatorDrum(palette, 2.55f * Sizes[index], quarry.LayerThickness));
        Add(Excavator);
    }

    public Excavator Excavator { get; }

    /// <summary>Takes it to where it digs a layer.</summary>
    /// <param name="layer">From 0, the uppermost.</param>
    /// <param name="armLength">How far the shoulder moves out there.</param>
    public void GoTo(int layer, float armLength)
    {
        MoveToGroup(layer / Quarry.SubLevelCount);
        Excavator.Depth = quarry.LayerThickness * ((layer % Quarry.SubLevelCount) + 1);
        Excavator.ArmLength = armLength;
        Excavator.WidestHole = quarry.LayerRadius(layer);
    }

    private void MoveToGroup(int next)
    {
        if (next == group)
        {
            return;
        }

        var place = SiteMap.Ground(quarry.Middle, quarry.LayerHeight(next * Quarry.SubLevelCount));
        var isFirst = group < 0;
        group = next;
        drum.Show(group);

        if (isFirst)
        {
            Position = place;
            Excavator.Size = Sizes[group];
            return;
        }

        this.AnimatePosition(place).Over(DescentSeconds).With(Ease.InOutQuad);
        Excavator.Animate("size", () => Excavator.Size, size => Excavator.Size = size, Sizes[group])
            .Over(DescentSeconds).With(Ease.InOutQuad);
    }
}

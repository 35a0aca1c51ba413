using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// Lets a thing, on the same object, answer what the player buys for it: it leaps, gets the next part of its <see cref="Outfit"/>, and is larger
/// from then on.
/// </summary>
/// <param name="palette">Gives its dust the colour of the land.</param>
/// <param name="units">What makes it better.</param>
internal abstract class GrowingThing(Palette palette, params UpgradeTypes[] units) : StartedView, IImproved
{
    private readonly Flourish flourish = new(palette);
    private readonly Bounce bounce = new();

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The part that leaps and grows, where the rest has to keep its size; otherwise all of it does.</summary>
    public SceneObject? Body { get; init; }

    /// <summary>By what share of its first size it can grow to each side.</summary>
    public Vector3 RoomToGrow { get; init; } = new(0.35f);

    /// <summary>Tells where vehicles wait for it.</summary>
    public Func<Vector3>? FindCustomer { get; init; }

    public Vector3? Customer => FindCustomer?.Invoke();

    public abstract Vector3 Top { get; }

    /// <summary>How high it stands, as a share of its first height.</summary>
    protected float Growth => bounce.Size.Y;

    protected int Levels => Units.Sum(static unit => unit.Bought);

    /// <summary>How far it has come with all that can be bought for it, from 0 to 1.</summary>
    protected float Progress => Stature.Share(Levels, Units.Sum(static unit => unit.MaxLevel - unit.InitialLevel));

    private IEnumerable<UnitModel> Units => units.Select(unit => EnvironmentModel.GetUnitModel(unit)!);

    public bool IsImprovedBy(UnitModel unit) => units.Contains(unit.Type);

    public virtual void Rejoice(Feast feast)
    {
        bounce.Begin(Bounce.Joy * feast.Force());
        flourish.Burst(feast);
    }

    protected override void Wake()
    {
        SceneObject.Add(flourish);
        (Body ?? SceneObject).Add(bounce);
    }

    protected override void InitHandler()
    {
        SceneObject.Add(new BoughtOutfit(units));
        Grow();
        Follow(EnvironmentModel.Update, _ => Grow());
    }

    protected virtual void Grow() => bounce.Size = Vector3.One + (Progress * RoomToGrow);
}

using Engine.Picture;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// Clouds over a new land, seen from high above. They part from the gold mine outwards as the player comes down, and he reads
/// where he is. All of them are one picture, so nothing has to be painted on the way.
/// </summary>
internal sealed class LandClouds : CanvasLayer
{
    /// <summary>The last cloud has gone, and the name has been read.</summary>
    private const double Seconds = 2.6;

    private const double SecondsToPart = 1;

    /// <summary>How much later a cloud goes for each unit of the canvas that it is farther from the mine.</summary>
    private const double SecondsAway = 0.0002;

    /// <summary>How far a cloud flies, in parts of its way from the mine.</summary>
    private const float Flight = 1.3f;

    /// <summary>A cloud grows as the player comes through it.</summary>
    private const float Swelling = 1.5f;

    private const double NameDelay = 0.45;

    private static readonly Vector2 CloudSize = new(1100, 660);

    /// <summary>Between the middles of two clouds: near enough that no land is seen in between.</summary>
    private static readonly Vector2 Step = new(640, 390);

    /// <summary>The lower ones lie in the shadow of the others.</summary>
    private static readonly Colour[] Tints = [0xDCEBFA, 0xFFFFFF, 0xEDF5FD];

    private readonly PlaceName name;
    private readonly List<Graphic> clouds = [];

    /// <param name="land">What lies under them.</param>
    public LandClouds(Season land)
        : base("Land Clouds")
    {
        Order = WindowStage.WindowOrder - 1;
        LetsTapsThrough = true;
        name = new PlaceName(Localization.GetTranslation(land switch
        {
            Season.Desert => "land_desert",
            Season.Winter => "land_winter",
            _ => "land_grass",
        }));
        AddClouds(Host.Current.Canvas.Size);
        Add(name);
    }

    /// <summary>Lets the player see the land.</summary>
    public void Part()
    {
        var mine = Camera.Main is { } camera
            ? Host.Current.Canvas.FromWorld(SiteMap.Ground(Quarry.Gold.Middle), camera)
            : Vector2.Zero;

        foreach (var cloud in clouds)
        {
            var way = cloud.Offset - mine;
            var delay = way.Length() * SecondsAway;
            cloud.AnimateOffset(cloud.Offset + (Flight * way)).After(delay).Over(SecondsToPart).With(Ease.InOutQuad);
            cloud.AnimateScale(Swelling).After(delay).Over(SecondsToPart).With(Ease.InQuad);
            cloud.AnimateAlpha(0).After(delay + (SecondsToPart / 2)).Over(SecondsToPart / 2).Then(cloud.Destroy);
        }

        name.Show(NameDelay);
        this.Sequence().Wait(Seconds).Then(Destroy);
    }

    private void AddClouds(Vector2 screen)
    {
        var (columns, rows) = ((int)MathF.Ceiling(screen.X / Step.X), (int)MathF.Ceiling(screen.Y / Step.Y));

        for (var row = 0; row <= rows; row++)
        {
            for (var column = 0; column <= columns; column++)
            {
                var shift = row % 2 == 0 ? 0.25f : -0.25f;
                var cloud = new Graphic
                {
                    Look = new CloudTopLook(),
                    Size = CloudSize,
                    Offset = Step * new Vector2(column - (columns / 2f) + shift, (rows / 2f) - row),
                    Tint = Tints[(row + (2 * column)) % Tints.Length],
                    TakesTaps = false,
                };
                clouds.Add(cloud);
                Add(cloud);
            }
        }
    }
}

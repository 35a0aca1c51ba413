using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>The name of a place that the player sees for the first time. It springs up among stars, and goes once it is read.</summary>
public sealed class PlaceName : Element
{
    private const double ReadSeconds = 1.5;
    private const double SpringSeconds = 0.3;

    /// <summary>How much larger it is where the screen is wide.</summary>
    private const float WideScale = 1.5f;

    /// <summary>How far from the middle of the canvas it stands, in shares of its height, where all around the place is old.</summary>
    private const float BelowPlace = -0.14f;

    private static readonly Vector2 ReasonPlace = new(0, -62);

    /// <summary>It fits an upright screen in any language.</summary>
    private readonly Label name = new() { Style = Letters.Hero with { Size = 112 }, Width = 1000, Scale = Vector3.Zero };

    private readonly StarBurst stars = new(24, speed: 1300, weight: 900);

    /// <param name="text">The name.</param>
    /// <param name="reason">Why the player sees the place, if that has to be told.</param>
    public PlaceName(string text, string reason = "")
    {
        name.Text = text;
        name.Add(new Label(reason)
        {
            Style = Letters.Title with { Size = 58, Colour = Inks.Gold }, Width = 1000, Pivot = new Vector2(0.5f, 1), Offset = ReasonPlace,
        });
        Add(stars);
        Add(name);
    }

    /// <summary>
    /// How far above the middle it stands where something comes meanwhile that it must not hide. On an upright screen it keeps below the sum
    /// that a new mine earns, on a wide one that stands higher.
    /// </summary>
    public static float AbovePlace => WideScreen.HasSides ? 0.36f : 0.29f;

    public string Text => name.Text;

    /// <summary>Whether it can be read.</summary>
    public bool IsShown => name.Scale.X > 0.9f;

    /// <summary>Tells it near the middle of the screen, where the player sees the place.</summary>
    public static void Tell(string text, string reason = "", float height = BelowPlace)
    {
        var name = new PlaceName(text, reason) { Offset = new Vector2(0, height * Host.Current.Canvas.Size.Y) };
        var layer = new CanvasLayer("Place Name") { Order = WindowStage.WindowOrder - 1, LetsTapsThrough = true, Content = { name } };
        Host.Current.Scene.Add(layer);
        name.Show();
        name.Sequence().Wait(ReadSeconds + SpringSeconds).Then(layer.Destroy);
    }

    /// <param name="delay">Seconds until it springs up.</param>
    public void Show(double delay = 0)
    {
        name.AnimateScale(WideScreen.HasSides ? WideScale : 1).After(delay).Over(SpringSeconds).With(Ease.OutBack);
        name.AnimateAlpha(0).After(delay + ReadSeconds).Over(SpringSeconds);
        this.Sequence().Wait(delay).Then(Greet);
    }

    private void Greet()
    {
        stars.Burst();
        Sounds.NewMine.Play();
    }
}

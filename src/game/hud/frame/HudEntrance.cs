using Shaftwell.Scene;

namespace Shaftwell.Hud;

/// <summary>Leaves the screen to the site while a new rank begins. Then a layer comes back, from beyond the edge next to it.</summary>
/// <param name="from">Where it comes from, seen from its place.</param>
/// <param name="delay">Seconds that others come before it.</param>
public sealed class HudEntrance(Vector2 from = default, double delay = 0) : View
{
    private const double Duration = 0.45;

    [Inject] public Unveiling Unveiling { get; set; } = null!;

    private Element Layer => (Element)SceneObject;

    protected override void Wake() => Follow(Unveiling.ScreenCleared, isCleared =>
    {
        Layer.StopAnimations();
        Layer.LetsTapsThrough = isCleared;

        if (isCleared)
        {
            Layer.Alpha = 0;
            return;
        }

        Layer.AnimateAlpha(1).After(delay).Over(Duration / 2);
        Layer.AnimateOffset(Vector2.Zero).From(from).After(delay).Over(Duration).With(Ease.OutQuart);
    });
}

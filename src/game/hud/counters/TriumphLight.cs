using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>Rays behind the sum of a triumph, and coins that rain over the site.</summary>
internal sealed class TriumphLight : Element
{
    private const double SecondsToShine = 0.3;
    private const double SecondsToSettle = 0.5;

    /// <summary>Through more of it nobody would see what he goes on buying.</summary>
    private const float SettledAlpha = 0.35f;

    private readonly Rays rays = new() { Scale = new Vector3(0.6f), Alpha = 0 };
    private readonly UiCoinsRainParticleLinear rain = new();
    private readonly Element shower = new();
    private Animation? shine;

    public TriumphLight()
    {
        LetsTapsThrough = true;
        shower.Add(rain);
        Add(rays);
        Add(shower);
    }

    /// <param name="sum">Where that stands.</param>
    /// <param name="site">The middle of what the player sees of the site.</param>
    public void Begin(Vector3 sum, Vector2 site)
    {
        WorldPosition = sum;
        shower.WorldPosition = new Vector3(site.X, 0, 0);
        shine = rays.AnimateAlpha(1).Over(SecondsToShine).Then(() => rays.AnimateAlpha(SettledAlpha).Over(SecondsToSettle));
        rain.Show();
    }

    public void End()
    {
        // Whoever turns to something else at once ends it before it has settled.
        shine?.Stop();
        rays.AnimateAlpha(0).Over(SecondsToShine);
    }
}

namespace Shaftwell.Hud;

/// <summary>A layer of signs that hover over the site. When a new rank begins they come after the edges of the screen.</summary>
public sealed class SiteSigns : CanvasLayer
{
    private const double Delay = 0.3;

    public SiteSigns(string name)
        : base(name) => Add(new HudEntrance(delay: Delay));
}

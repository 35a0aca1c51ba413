using Shaftwell.Core;

namespace Shaftwell.Cheats;

/// <summary>Tells which version runs, and where. A tap puts it away or fetches it back.</summary>
public sealed class ProjectVersionView : DebugView
{
    private const double SlideTime = 0.25;

    private static readonly Vector2 Away = new(0, -500);

    private bool isActive = true;

    public ProjectVersionView(string buildNumber)
    {
        VersionFolderRect.Add(new Label($"v{AppVersion.Version} ({buildNumber})"));
        VersionFolderRect.Add(new Label(Host.Current.Device.Platform));
        VersionFolderRect.Add(new Button(Toggle));
    }

    public Column VersionFolderRect { get; } = new() { Anchor = Anchor.Bottom, TakesTaps = true };

    private void Toggle()
    {
        isActive = !isActive;
        VersionFolderRect.AnimateOffset(isActive ? Vector2.Zero : Away)
            .Over(SlideTime).With(isActive ? Ease.OutQuad : Ease.InQuad);
    }
}

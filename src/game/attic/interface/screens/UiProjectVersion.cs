using Shaftwell.Core;

namespace Shaftwell.Attic;

/// <summary>Writes on its label which version of the game this is.</summary>
public sealed class UiProjectVersion(string buildNumber) : Component
{
    protected override void Wake() => ((Label)SceneObject).Text = $"v{AppVersion.Version} ({buildNumber})";
}

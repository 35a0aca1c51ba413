using Shaftwell.Services;

namespace Shaftwell.Attic;

/// <summary>Would open a developer's console over the game. None is part of it.</summary>
public sealed class DebugPanelManager
{
    public void OpenDebugPanel() => SDKBundleLogs.NotAvailable(this);

    /// <summary>Opens the console's sheet for faults.</summary>
    public void ShowBugReport() => SDKBundleLogs.NotAvailable(this);
}

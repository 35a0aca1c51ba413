using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Finds the window in which the player improves a building.</summary>
internal static class OpenTierWindow
{
    extension(IMiningWindowService windows)
    {
        /// <summary>The window in which the player improves a building, until it has left the screen.</summary>
        public TierWindowView? TierWindow => windows.GetOpenWindow(WindowLayers.Window) as TierWindowView;
    }
}

using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Finds the window in which the player improves a building.</summary>
internal static class OpenTierWindow
{
    extension(IMiningWindowService windows)
    {
        /// <summary>It is there until it has left.</summary>
        public TierWindowView? TierWindow => windows.GetOpenWindow(WindowLayers.Window) as TierWindowView;
    }
}

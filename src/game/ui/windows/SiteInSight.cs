namespace Shaftwell.Ui;

/// <summary>What the player sees of the site, with the windows that are open just now.</summary>
public static class SiteInSight
{
    extension(IMiningWindowService windows)
    {
        /// <summary>Whether a full window hides the site. What the player has bought waits until he can see it.</summary>
        public bool IsSiteHidden => windows.GetOpenWindow(WindowLayers.Window) is { HidesSite: true };

        /// <summary>Whether the player looks at the site: no popup takes his eyes off it either.</summary>
        public bool IsSiteWatched => !windows.IsSiteHidden && windows.GetOpenWindow(WindowLayers.Popup) == null;

        /// <summary>Whether a window is open that leaves a part of the site in sight.</summary>
        public bool IsSiteBesideWindow => windows.GetOpenWindow(WindowLayers.Window) is { HidesSite: false };

        /// <summary>Whether the site is seen above such a window, as on upright screens.</summary>
        public bool IsSiteAboveWindow => !WideScreen.HasSides && windows.IsSiteBesideWindow;

        /// <summary>Where the player sees the site now.</summary>
        public Area FreeSite =>
            windows.IsSiteBesideWindow ? FreeCanvas.BesideDoors(windows.SiteBesideWindow) : FreeCanvas.BetweenButtons;

        /// <summary>The same up to the edges of the screen, for signs that find their own way around buttons.</summary>
        public Area SeenSite
        {
            get
            {
                var (low, high) = windows.GetOpenWindow(WindowLayers.Window) is { HidesSite: false, IsLeaving: false }
                    ? windows.SiteBesideWindow
                    : FreeCanvas.BetweenBars;

                // On a wide screen counters and mission take only the corners on the left.
                return WideScreen.HasSides
                    ? new Area(low with { Y = FreeCanvas.Whole.Low.Y }, high with { Y = FreeCanvas.Whole.High.Y })
                    : new Area(low, high);
            }
        }

        private Area SiteBesideWindow =>
            windows.GetOpenWindow(WindowLayers.Window) is { IsDown: true } ? FreeCanvas.AboveTabs : FreeCanvas.BesideWindow;
    }
}

namespace Shaftwell.Ui;

/// <summary>
/// The parts of the canvas that counters, buttons and windows leave free. <see cref="SiteInSight"/> knows which of them counts just
/// now.
/// </summary>
public static class FreeCanvas
{
    /// <summary>What counters take at the upper edge, the mission with its doors at the lower one, and buttons at the sides.</summary>
    private const float Counters = 190;
    private const float Doors = 300;
    private const float Buttons = 180;

    /// <summary>How much doors take of a wide screen, from the left. They stand above the mission there.</summary>
    private const float WideDoors = 260;

    /// <summary>How much of the upper edge counters take on a wide screen, from the left.</summary>
    private const float WideCounters = 1080;

    /// <summary>Between a sheet and the counters, in shares of all that lies below them.</summary>
    private const float ShareAboveSheet = 0.3f;

    /// <summary>With less of a sheet one would only see three rows of its list, and not that it goes on.</summary>
    private const float LeastSheet = 1180;

    /// <summary>What is left of a sheet that has sunk.</summary>
    private const float Tabs = 130;

    public static Area Whole => Area.Around(Vector2.Zero, Host.Current.Canvas.Size);

    /// <summary>While no window is open.</summary>
    public static Area BetweenButtons
    {
        get
        {
            var (low, high) = BetweenBars;
            return new Area(low + new Vector2(Buttons, 0), high - new Vector2(Buttons, 0));
        }
    }

    /// <summary>The same with the buttons at the sides.</summary>
    public static Area BetweenBars
    {
        get
        {
            var (low, high) = Whole;
            return new Area(low + new Vector2(0, Doors), high - new Vector2(0, Counters));
        }
    }

    /// <summary>Where the site is seen while no window is open. On a wide screen counters and mission take only the corners on the left.</summary>
    public static Area Site => WideScreen.HasSides ? Whole : BetweenBars;

    /// <summary>While a window lies beside the site, or on an upright screen like a sheet below it.</summary>
    public static Area BesideWindow
    {
        get
        {
            var (low, high) = Whole;
            high.Y -= Counters;

            if (WideScreen.HasSides)
            {
                high.X -= SidePlace.Width;
                low.Y += Doors;
            }
            else
            {
                low.Y = MathF.Max(low.Y + LeastSheet, float.Lerp(high.Y, low.Y, ShareAboveSheet));
            }

            return new Area(low, high);
        }
    }

    /// <summary>While a sheet has sunk until only its tabs are left.</summary>
    public static Area AboveTabs
    {
        get
        {
            var (low, high) = BesideWindow;
            return new Area(low with { Y = Whole.Low.Y + Tabs }, high);
        }
    }

    /// <summary>What the doors at the side of a wide screen leave of a part.</summary>
    public static Area BesideDoors(Area part) =>
        WideScreen.HasSides ? new Area(part.Low + new Vector2(WideDoors, 0), part.High) : part;

    /// <summary>Along the upper edge of a wide screen, up to a window.</summary>
    public static Area BesideCounters
    {
        get
        {
            var (low, high) = BesideWindow;
            return new Area(new Vector2(low.X + WideCounters, high.Y), high with { Y = Whole.High.Y });
        }
    }
}

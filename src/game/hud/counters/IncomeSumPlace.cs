using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>Where the <see cref="IncomeSum"/> stands, and what it leaves free of the site.</summary>
/// <param name="windows">Know what they leave free.</param>
/// <param name="feast">A triumph stands over the site, also above a window: nobody can miss it there.</param>
internal readonly struct IncomeSumPlace(IMiningWindowService windows, Feast feast = Feast.Small)
{
    /// <summary>So far from there it covers nothing, even of a large vehicle.</summary>
    private const float Depth = 190;

    /// <summary>So many letters of the largest size fit into what is free.</summary>
    private const float Letters = 9;

    /// <summary>The gap of an upright screen below the gems, beside the stars and a mission that calls there.</summary>
    private static readonly Area Gap = new(new Vector2(-465, -195), new Vector2(-5, -112));

    /// <summary>How wide the place beside the counters has to be.</summary>
    private readonly float width = feast == Feast.Triumph ? 1000 : 700;

    /// <summary>From the edge of what is seen of the site to the middle of the sign. On an upright screen a mission that calls reaches in there.</summary>
    private readonly float fromEdge = WideScreen.HasSides ? 88 : feast < Feast.Triumph ? 70 : 114;

    /// <summary>How large it usually is.</summary>
    public static Vector2 Size => Gap.Size;

    /// <summary>Above a window there is little room, and in a popup it is not to hide what stands around it.</summary>
    public float LargestLetters => IsInGap || windows.GetOpenWindow(WindowLayers.Popup) != null ? 50 : windows.FreeSite.Size.X / Letters;

    public Vector3 Middle
    {
        get
        {
            if (PartOfCounters is { } part)
            {
                return new Vector3(part.Low.X + (width / 2), part.High.Y - fromEdge, 0);
            }

            return IsInGap
                ? new Vector3(FreeCanvas.Whole.High + Gap.Centre, 0)
                : new Vector3(windows.FreeSite.Centre.X, windows.FreeSite.High.Y - fromEdge, 0);
        }
    }

    /// <summary>Where the player sees the site, and what he buys there. It covers none of that.</summary>
    public Area FreeSite
    {
        get
        {
            var (low, high) = windows.FreeSite;
            return new Area(low, high - new Vector2(0, IsInGap || PartOfCounters != null ? 0 : Depth));
        }
    }

    /// <summary>There is little of the site above a window, and all of that is for what he buys.</summary>
    private bool IsInGap => feast < Feast.Triumph && windows.IsSiteAboveWindow;

    /// <summary>Beside the counters of a wide screen it is close to the figure.</summary>
    private Area? PartOfCounters =>
        WideScreen.HasSides && FreeCanvas.BesideCounters is var part && part.Size.X >= width ? part : null;
}

using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Statistics;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Leads to the building that sells the best purchase while the player does not see the arrow over it. From the edge of what he sees of
/// the site a sign shows the building and points there; a tap opens it.
/// </summary>
/// <param name="buildings">Know which building sells the best purchase.</param>
internal sealed class WayToBest(TiersView buildings) : View, IUpdate
{
    private const double SpringSeconds = 0.25;

    /// <summary>While the view moves, buildings come and go, and a sign for each would only blink.</summary>
    private const double SecondsToSettle = 0.3;

    private readonly PointerSign sign = new() { Layer = UiDetector.SignLayer, Active = false };
    private ConeUpgrade3DButton? goal;

    /// <summary>When the sign last showed the right building.</summary>
    private double settled;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public TutorialService Lessons { get; set; } = null!;
    [Inject] public ProductionStatisticModel Statistics { get; set; } = null!;

    /// <summary>Lessons, and whatever else shows the player something new, have their own ways to lead his eye.</summary>
    private bool MayLead => !Lessons.IsRunning && !Lessons.MustWait && !SignMap.HasNews && !SignMap.ShowsOnlyOne;

    public void Update()
    {
        var found = MayLead ? buildings.BuildingsUpgradeButtons.Find(IsMissed) : null;
        var now = Host.Current.Clock.Time;

        if (found == goal)
        {
            settled = now;
        }
        else if (found == null || now > settled + SecondsToSettle)
        {
            goal = found;
            Spring();
        }

        if (goal != null)
        {
            Point(goal.Place);
        }
    }

    protected override void Wake()
    {
        var button = new SWUIButton();
        button.Clicked.Add(() =>
        {
            if (goal != null)
            {
                buildings.OnBuildingClick.Raise(goal.UpgradeGroup);
            }
        });
        sign.Add(button);
        SceneObject.Add(sign);
    }

    private bool IsMissed(ConeUpgrade3DButton arrow) =>
        arrow is { IsAdvised: true, IsOutOfSight: true } && CameraPilot.I is not { IsPassing: true }
        && WindowService.GetOpenWindow(WindowLayers.Window) switch
        {
            null => true,
            TierWindowView window => !window.LeadsTo(arrow.UpgradeGroup),
            _ => false,
        };

    private void Spring()
    {
        if (goal is { UpgradeGroup: var group })
        {
            sign.Picture = BuildingLook.Of(group).PictureOf(Statistics.GetTier(group));
            sign.Active = true;
            sign.Offset = FindPlace(goal.Place);
            sign.AnimateScale(1).From(Vector3.Zero).Over(SpringSeconds).With(Ease.OutBack);
        }
        else
        {
            sign.AnimateScale(0).Over(SpringSeconds).With(Ease.InBack).Then(() => sign.Active = goal != null);
        }
    }

    private void Point(Vector2 thing)
    {
        sign.Offset = GivesWay.Approach(FindPlace(thing), sign.Offset);
        sign.Heading = thing - sign.Offset;
    }

    /// <summary>
    /// The sign stands as near to a thing as all of it can be seen. It makes way for others along the edge, and would rather cover the ring of a
    /// vehicle there than lie in the middle of the site. At worst it covers what a store holds, and never another button.
    /// </summary>
    private Vector2 FindPlace(Vector2 thing)
    {
        var free = WindowService.SeenSite;
        var home = Area.Around(thing, sign.Size).Grow(PointerSign.Reach);
        var edge = home.MovedBy(home.WayInto(free));
        var along = edge.Low.X == home.Low.X ? free.Beside(edge) : free.InColumnOf(edge);
        ReadOnlySpan<SignRank> others = [SignRank.Arrow, SignRank.Plate, SignRank.Ring, SignRank.Button];
        var way = SignMap.FindWayOut(edge, others, along)
            ?? SignMap.FindWayOut(edge, [SignRank.Arrow, SignRank.Plate, SignRank.Button], along)
            ?? SignMap.FindWayOut(edge, others, free)
            ?? SignMap.FindWayOut(edge, [SignRank.Arrow, SignRank.Button], free);
        return edge.Centre + (way ?? Vector2.Zero);
    }
}

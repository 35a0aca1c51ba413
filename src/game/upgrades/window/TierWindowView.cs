using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Lets the tier window list warehouses, and lead to what the player is sent for.</summary>
public sealed class TierWindowOptions : WindowOptions
{
    public WarehouseUpgradesManager? WarehouseManager { get; init; }

    /// <summary>What he is sent for. Whoever only looks at his managers meanwhile comes back to that.</summary>
    public UnitModel? Errand { get; set; }
}

/// <summary>Sells everything that makes a building better: its upgrades and next tier, or a warehouse's vehicles.</summary>
public sealed class TierWindowView : BaseOptionsWindow<TierWindowOptions>, IWindow
{
    private const double SecondsToLeave = 0.3;
    private const float RoomAroundCross = 16;

    /// <summary>By then the player has seen what he got.</summary>
    private const double SecondsUntilNextGoal = 0.6;

    private readonly WindowFrame frame;
    private readonly BuildingTabs tabs;
    private readonly TierHead head = new();
    private readonly UpgradeList list;

    /// <summary>How far the player has moved each list since he opened the window.</summary>
    private readonly Dictionary<UpgradeGroups, float> listPlaces = [];

    private TierWindowView()
    {
        var places = new ManagerPlaces();
        var nextTier = new NextTierView(head);
        list = new UpgradeList(head, nextTier) { Share = 1 };
        frame = new WindowFrame(hasTabs: true)
        {
            View = this,
            ChangesWhole = true,
            Content = { head, list, places },
        };
        frame.Add(new SidePlace(frame) { IsSheet = true });
        frame.Add(Sheet);

        // The closing cross reaches into the site.
        frame.Close.Add(new TakesRoom(SignRank.Button) { Margin = new Edges(RoomAroundCross, RoomAroundCross) });
        head.Add(nextTier);
        head.Add(new Button(list.ShowWayToNextTier));
        head.Add(new TutorialItemTagView("tier_head"));
        head.NextTier.Button.Add(new TutorialItemTagView("next_tier_btn"));
        tabs = new BuildingTabs(frame);
        places.Add(new BuildingManagers(places));
    }

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public ITutorialService Tutorials { get; set; } = null!;
    [Inject] public SoftCurrencyTriggerSignal SoftCurrencyTriggerSignal { get; set; } = null!;
    [Inject] public RowPeakSignal RowPeakSignal { get; set; } = null!;

    /// <summary>Whether the player can buy the next tier here.</summary>
    public bool OffersNextTier => head.SellsNextTier;

    public bool IsListFilled { get; private set; }

    /// <summary>The rows of a building are there.</summary>
    public Event OnListFilled { get; } = new();

    public override bool LeavesScreenAlone => WideScreen.HasSides;

    public override bool HidesSite => false;

    public override bool IsDown => Sheet.IsDown;

    /// <summary>Makes room for what the player has just bought.</summary>
    internal SinkingSheet Sheet { get; } = new();

    private UpgradeGroups Group => TiersModel.CurrentUpgradeGroup;

    private bool IsWarehouse => Building.Of(Group).IsWarehouse;

    public static Element Create() => new TierWindowView().frame;

    /// <summary>A sheet goes down with the site above it, and so hides what is empty below that until the view is back.</summary>
    public override Animation? HideAnimation() => WideScreen.HasSides
        ? null
        : frame.AnimateOffset(frame.Offset with { Y = -frame.ActualSize.Y }).Over(SecondsToLeave).With(Ease.InOutQuad);

    /// <summary>Whether a building is shown, or one of the tabs leads there.</summary>
    public bool LeadsTo(UpgradeGroups group) => group == Group || tabs.LeadTo(group);

    /// <summary>Draws everything anew for the present building.</summary>
    public void Refresh()
    {
        frame.Title = BuildingLook.Of(Group).Title;
        tabs.RefreshTabs(Group);
        MarkBest();

        if (IsWarehouse)
        {
            GivenOptions?.WarehouseManager?.OnUpgradeColliderNotifierClick(Group);
        }
        else
        {
            ListUpgrades();
        }
    }

    /// <summary>Turns to a building. If it is there already, it points out what helps.</summary>
    public void Show(UpgradeGroups group)
    {
        if (group == Group)
        {
            PointOutBest();
        }
        else
        {
            TiersModel.CurrentUpgradeGroup = group;
        }
    }

    protected override void Start()
    {
        tabs.Chosen.Add(group => TiersModel.CurrentUpgradeGroup = group);
        Follow(TiersModel.OnGroupUpdate, TurnToBuilding);
        Follow(Advice.Changed, MarkBest);
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, EndErrand);
        Follow(TiersModel.OnTierLevelChange, TierChanged);
        Follow(GivenOptions?.WarehouseManager?.OnFullRefresh, ListVehicles);
        Follow(list.Moved, () => listPlaces[Group] = list.Place);
        Follow(RowPeakSignal, () => StartRoutine(LeadOn()));
        Leaving.Add(EndVisit);
        Advice.Errand = GivenOptions?.Errand;
        TurnToBuilding();
    }

    /// <summary>
    /// Whoever was sent here for something finds its row, and whoever followed an arrow finds what it means: a row, or the next tier.
    /// If it is sold in another building of the line, that one's tab calls.
    /// </summary>
    /// <param name="mayMove">Whether the list may move for the best row, if that is out of sight. Otherwise a sign at its edge leads there.</param>
    private void PointOutBest(bool mayMove = true)
    {
        // A lesson points at a row itself, and counts on its place.
        if (Tutorials.LeadsPlayer)
        {
            Advice.Errand = null;
            return;
        }

        if (Advice.Errand is { } errand && list.Find(errand) == null)
        {
            Advice.Errand = null;
        }

        if (mayMove || Advice.Errand != null)
        {
            list.ShowBest();
        }

        if (list.Advised is { } best)
        {
            best.PointOut();
        }
        else if (Advice.Best?.Building.Group == Group)
        {
            head.PointOut();
        }
        else
        {
            tabs.PointOut();
        }
    }

    /// <summary>A row has given what it had, and what bears the arrow now calls the player.</summary>
    private IEnumerator<Wait> LeadOn()
    {
        yield return Wait.Seconds(SecondsUntilNextGoal);

        // A lesson points at things itself.
        if (!Tutorials.IsRunning)
        {
            // Where he has bought last there may be nothing more.
            list.ShowPrice();
            list.Advised?.PointOut();
            tabs.PointOut();
        }
    }

    // The rows of a warehouse follow its vehicles by themselves.
    private void TierChanged(UpgradeGroups group)
    {
        if (group == Group && !IsWarehouse)
        {
            Refresh();
            Sounds.NextTier.Play();
            head.Celebrate();
            list.BringInRows();
        }
    }

    private void MarkBest() => tabs.Advise(Advice.ArrowGoal);

    private void EndVisit()
    {
        SoftCurrencyTriggerSignal.Dispatch(Group);
        GivenOptions?.Errand = Advice.Errand;
        Advice.Errand = null;
    }

    private void EndErrand(UnitModel bought)
    {
        if (bought == Advice.Errand)
        {
            Advice.Errand = null;
        }
    }

    private void ListUpgrades()
    {
        list.ListUpgrades(Group, EnvironmentModel, TiersModel);
        TellListIsFilled();
    }

    private void ListVehicles(IReadOnlyDictionary<VehicleType, List<WarehouseUpgradeSlot>> slotsByType)
    {
        list.ListVehicles(Group, EnvironmentModel, slotsByType);
        TellListIsFilled();
    }

    private void TellListIsFilled()
    {
        IsListFilled = true;
        OnListFilled.Raise();
    }

    /// <summary>
    /// Whoever goes to and fro between the tabs finds each list as he left it: his hand goes where a row was. While a lesson leads him,
    /// all lists begin at their top.
    /// </summary>
    private void TurnToBuilding()
    {
        Sheet.Rise();
        var isKnown = listPlaces.TryGetValue(Group, out var place) && !Tutorials.LeadsPlayer;

        // Other rows move the list as well.
        Refresh();
        list.LayOut();

        if (isKnown)
        {
            list.Place = place;
        }

        listPlaces[Group] = list.Place;
        PointOutBest(mayMove: !isKnown);
    }
}

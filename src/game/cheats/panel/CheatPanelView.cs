using Shaftwell.Attic;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>
/// The panel that developers had before the cheat screen. Most of it is done by the pages of that screen, and some of
/// them are pages here, too. It is gone before it can answer; its canvas is still to be seen in the gallery.
/// </summary>
public sealed class CheatPanelView : DebugView, IUpdate
{
    private const int Order = 15000;

    /// <summary>It pulls the excavators half as fast as the cheat screen does.</summary>
    private const float SpeedShare = 0.5f;

    private readonly DefaultCheatViewActivator gesture = new();
    private readonly ExtendedCheatService cheats = new();
    private readonly List<Element> pages = [];
    private readonly Grid tabs = new() { Columns = 3, Cell = new(0, 96), Spacing = new(16) };
    private readonly PaperList list = new() { Share = 1 };
    private Element? mainPage;
    private bool isGameUIEnabled = true;

    public CheatPanelView()
    {
        var frame = new WindowFrame
        {
            Title = "Cheat panel", Anchor = Anchor.Fill, Inset = new Edges(16, 90, 16, 30), Content = { tabs, list },
        };
        frame.Close.Control.Clicked.Add(Close);
        Canvas.Add(new ShadingUI(0.6f));
        Canvas.Add(frame);
        gesture.OnActivate.Add(Open);
    }

    [Inject] public Injector InjectionBinder { get; set; } = null!;
    [Inject] public InitSignal InitSignal { get; set; } = null!;
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;
    [Inject] public RentService RentService { get; set; } = null!;

    public CanvasLayer Canvas { get; } = new("CheatPanel") { Order = Order, Active = false };

    public void Update() => gesture.Update();

    public void Open()
    {
        Canvas.Active = true;
        mainPage ??= pages.FirstOrDefault();
        pages.ForEach(page => page.Active = page == mainPage);
    }

    /// <summary>Opens it at a page.</summary>
    public void Open(string name)
    {
        mainPage = pages.Find(page => page.Name == name);
        Open();
    }

    public void Close() => Canvas.Active = false;

    /// <summary>The game has started: makes all that can be pressed.</summary>
    public void SubscribeForCallbacks()
    {
        InjectionBinder.Inject(cheats);
        var managers = Use<ManagersCheats>();
        AddPage("Player", [.. CreatePlayerButtons(Use<PlayerCheats>(), managers)]);
        var chests = Use<GachaCheats>();
        AddPage("Game", [.. CreateGameButtons(Use<SystemCheats>(), chests, Use<OtherCheats>())]);
        AddPage(
            "Inventory",
            new Column { Spacing = 12, Content = { new InventoryCheatPanelView() } },
            new PanelButton("Reset free chest", chests.UnlockFreeChest));
        AddPage("Tutorials", Show("TutorialCheatPanelView", Use<TutorialCheats>()));
        AddPage("Analytics", Show("AnalyticsCheatPanelView", Use<AnalyticsCheats>()));
        AddPage("Managers", Show("ControlStaffCheatView", managers));
    }

    protected override void Start() => Follow(InitSignal, SubscribeForCallbacks);

    private static string OnOff(bool isOn) => isOn ? "ON" : "OFF";

    private IEnumerable<PanelButton> CreatePlayerButtons(PlayerCheats player, ManagersCheats managers) =>
    [
        new("Set level", level => player.SetPrestige((int)level), PlayerModel.Level),
        new("Add experience", () => player.AddExperience(1)),
        new("Complete quest", player.CompleteMissions),
        new("Add coins", player.AddCoins),
        new("Remove coins", player.RemoveCoins),
        new("Add gems", player.AddGems),
        new("Remove gems", player.RemoveGems),
        new("Unlock all managers", () => StaffCollectionModel.StaffList.ForEach(person => Hire(managers, person))),
    ];

    private IEnumerable<Element> CreateGameButtons(SystemCheats system, GachaCheats chests, OtherCheats other)
    {
        var speed = new SlideBar { Height = 40 };
        speed.Control.Changed.Add(value => other.SetDiggerSpeed(value * SpeedShare));
        return
        [
            new PanelButton(() => $"Main UI is {OnOff(isGameUIEnabled)}", ToggleGameUI),
            new PanelButton(() => $"Hitbox Debug: {(system.ShowsHitboxes() ? "ON" : "Off")}", system.FlipHitboxes),
            new PanelButton("Profiler", system.FlipProfiler),
            new PanelButton(() => $"Use Reports: {OnOff(system.AllowsReports())}", system.FlipReports),
            new PanelButton("Next day", system.SetNextDay),
            new PanelButton("Show video", system.ShowVideo),
            new PanelButton(() => $"Tetris bag: {chests.GetBag()}", chests.ChangeBag),
            new PanelButton(() => $"Chest info: {OnOff(chests.HasChestInfo())}", chests.FlipChestInfo),
            new PanelButton(() => $"Rent proto. {OnOff(RentService.IsOn)}", RentService.ToggleOnOffRentProcess),
            new PanelButton("Set time to adapt", time => system.SetTimeToAdapt((float)time), system.GetTimeToAdapt()),
            new PanelButton("Set lower FPS", fps => system.SetLowerFps((float)fps), system.GetLowerFps()),
            new PanelButton("Set upper FPS", fps => system.SetUpperFps((float)fps), system.GetUpperFps()),
            new SectionTitle("Excavator speed"),
            speed,
            new PanelButton(static () => GameReset.SourceBalance, FlipSource),
            new PanelButton("Reset", system.ResetGame),
        ];
    }

    /// <summary>Gives somebody all of his cards.</summary>
    private static void Hire(ManagersCheats managers, PersonModel person)
    {
        managers.SetLevel(person, Math.Max(1, person.Level));
        managers.SetCards(person, int.MaxValue);
    }

    private static void FlipSource() =>
        GameReset.SourceBalance = GameReset.SourceBalance == GameReset.DevConfig ? "balance_config" : GameReset.DevConfig;

    /// <summary>The game goes on behind it as if everything were still to be seen.</summary>
    private void ToggleGameUI()
    {
        isGameUIEnabled = !isGameUIEnabled;

        foreach (var layer in Host.Current.Scene.Find("GameRoot/Hud")?.Children.OfType<CanvasLayer>() ?? [])
        {
            layer.Alpha = isGameUIEnabled ? 1 : 0;
            layer.LetsTapsThrough = !isGameUIEnabled;
        }
    }

    private T Use<T>()
        where T : new()
    {
        var page = new T();
        cheats.Register(page);
        return page;
    }

    private CheatPageView Show(string name, object page)
    {
        var (reference, groups) = cheats.CheatGroupsRegister.First(entry => entry.Key.Instance == page);
        var view = new CheatPageView { Name = name };
        view.Initialize(reference, groups);
        return view;
    }

    private void AddPage(string name, params Element[] content)
    {
        var page = new Column { Name = name, Spacing = 24, Active = false };
        Array.ForEach(content, page.Add);
        pages.Add(page);
        list.Content.Add(page);
        var tab = new CheatButton(name);
        tab.Control.Clicked.Add(() => Open(name));
        tabs.Add(tab);
    }
}

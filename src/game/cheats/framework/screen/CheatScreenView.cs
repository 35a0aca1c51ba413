using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>All cheats, in front of everything else. While it is closed it waits for the gesture that opens it.</summary>
public sealed class CheatScreenView : CheatScreenBase
{
    private const int Order = 15000;

    private readonly CanvasLayer layer = new("Cheats") { Order = Order, IsInLayout = false };
    private readonly PaperList list = new() { Share = 1 };
    private readonly CheatMainPageView mainPageView = new();
    private readonly Dictionary<CheatClassReference, CheatPageView> pages = [];
    private readonly RoundButton backButton = new(104)
    {
        Icon = Icons.ArrowLeft, Anchor = Anchor.TopLeft, Pivot = new Vector2(0.5f), Offset = new Vector2(52, -16),
        IsInLayout = false,
    };

    private IReadOnlyDictionary<CheatClassReference, IReadOnlyList<CheatGroupReference>> cheatRegister = null!;
    private CheatScreenBase activePage;

    public CheatScreenView()
    {
        Anchor = Anchor.Fill;
        activePage = mainPageView;
        list.Content.Add(mainPageView);
        var frame = new WindowFrame
        {
            Title = "Cheats", Anchor = Anchor.Fill, Inset = new Edges(16, 90, 16, 30), Content = { list },
        };
        frame.Add(backButton);
        frame.Close.Control.Clicked.Add(Hide);
        backButton.Control.Clicked.Add(() => PageSelectedHandler(null));
        layer.Add(new ShadingUI(0.6f));
        layer.Add(frame);
        Add(layer);
        Add(new PerformanceMonitor());
    }

    /// <summary>Raised with whether it is open now.</summary>
    public Event<bool> OnShow { get; } = new();

    protected override Element Canvas => layer;

    /// <param name="register">All pages with their groups.</param>
    /// <param name="quickAccess">What also stands on the first page.</param>
    /// <param name="activator">The gesture that opens it, if there is one.</param>
    /// <param name="isShown">Whether it is open from the start.</param>
    public void Initialize(
        IReadOnlyDictionary<CheatClassReference, IReadOnlyList<CheatGroupReference>> register,
        IReadOnlyList<CheatGroupReference> quickAccess,
        CheatViewActivator? activator,
        bool isShown)
    {
        cheatRegister = register;
        Show(isShown);
        mainPageView.OnPageSelected.Add(PageSelectedHandler);
        mainPageView.Initialize(register.Keys.OrderBy(static page => page.SortingOrder), quickAccess);
        backButton.Active = false;

        if (activator != null)
        {
            activator.OnActivate.Add(Show);
            Add(new Polling(this, activator));
        }
    }

    public void Show()
    {
        Show(true);
        OnShow.Raise(true);
    }

    public void Hide()
    {
        Show(false);
        OnShow.Raise(false);
    }

    /// <summary>Opens a page, or the first one.</summary>
    public void PageSelectedHandler(CheatClassReference? page)
    {
        activePage.Show(false);
        activePage = page == null ? mainPageView : pages.GetValueOrDefault(page) ?? BuildPage(page);
        activePage.Show(true);
        backButton.Active = page != null;
        list.Scrolled = 1;
    }

    private CheatPageView BuildPage(CheatClassReference page)
    {
        var view = list.Content.BuildView(new CheatPageView(), page.ColorScheme);
        pages[page] = view;
        view.Initialize(page, cheatRegister[page]);
        return view;
    }

    private sealed class Polling(CheatScreenView screen, CheatViewActivator activator) : Component, IUpdate
    {
        public void Update()
        {
            if (!screen.IsShown)
            {
                activator.Update();
            }
        }
    }
}

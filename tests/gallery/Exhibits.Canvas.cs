using Engine.Canvas;
using Shaftwell;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>Widgets and windows.</summary>
internal static partial class Exhibits
{
    private static readonly Exhibit[] OnCanvas =
    [
        Page("hud", () => new HudPage()),
        Page("upgrade", () => new UpgradePage()),
        Page("loading", () => new LoadingScreen { Percent = 62 }, isScenery: true),
        Page("popup", () => new PopupPage()),
        Page("buttons", () => new ButtonsPage()),
        Page("signs", () => new SignsPage()),
        Page("coins", () => new CoinsPage(), isScenery: true),
        Page("slides", () => new SlidesPage()),
        Page("guide", () => new GuidePage()),
        Page("trouble", () => new TroublePage()),
        Page("letters", () => new LettersPage()),
        Page("texts", () => new TextsPage()),
        Page("icons", () => new AtlasPage("icons", 10)),
        Page("upgrade-icons", () => new AtlasPage("tiers_icon")),
        Page("managers", () => new AtlasPage("manager_avatar")),
        Page("people", () => new AtlasPage("people", 6)),
        .. GameContext.Windows.Types.Select(
            window => new Exhibit(window.Name, () => OpenedWindow.Open(window), IsFlat: true)),
    ];

    private static Exhibit Page(string name, Func<Element> create, bool isScenery = false) =>
        new(name, () => new CanvasLayer { Content = { create() } }, IsFlat: true) { IsScenery = isScenery };
}

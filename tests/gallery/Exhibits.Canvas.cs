using Engine.Canvas;
using Shaftwell;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>Widgets and windows.</summary>
internal static partial class Exhibits
{
    private static readonly Exhibit[] OnCanvas =
    [
        Flat("hud", () => new HudPage()),
        Flat("upgrade", () => new UpgradePage()),
        Flat("loading", () => new LoadingScreen { Percent = 62 }),
        Flat("popup", () => new PopupPage()),
        Flat("buttons", () => new ButtonsPage()),
        Flat("signs", () => new SignsPage()),
        Flat("coins", () => new CoinsPage()),
        Flat("slides", () => new SlidesPage()),
        Flat("guide", () => new GuidePage()),
        Flat("letters", () => new LettersPage()),
        Flat("texts", () => new TextsPage()),
        Flat("icons", () => new AtlasPage("icons", 10)),
        Flat("upgrade-icons", () => new AtlasPage("tiers_icon")),
        Flat("managers", () => new AtlasPage("manager_avatar")),
        Flat("people", () => new AtlasPage("people", 6)),
        .. GameContext.Windows.Types.Select(
            window => new Exhibit(window.Name, () => OpenedWindow.Open(window), IsFlat: true)),
    ];

    private static Exhibit Flat(string name, Func<Element> create) =>
        new(name, () => new CanvasLayer { Content = { create() } }, IsFlat: true);
}

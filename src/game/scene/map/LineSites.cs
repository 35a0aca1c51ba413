namespace Shaftwell.Scene;

/// <summary>The sites of all lines.</summary>
internal static class LineSites
{
    public static readonly IReadOnlyList<LineSite> All =
    [
        new(SiteLine.Gold)
        {
            Works = () =>
            [
                Places.OreHopper.Put(new Hopper(Palette.Gold)),
                Places.GoldBay.Put(new UnloadBay(Palette.Gold)),
                Places.Helipad.Put(new Helipad(Palette.Gold)),
            ],
        },
        new(SiteLine.MiniMine)
        {
            Lock = new(-4.8f, -46.4f, 0, 1.45f),
            Board = new(1.4f, -49.6f, -8, 1.15f),
            Miners = new(4.6f, -51.2f),
            Portals = [(Places.LeftPortal, 1.7f), (Places.RightPortal, 1.7f)],
            Works = () => [Places.HighHopper.Put(new Hopper(Palette.Gold, isHigh: true))],
        },
        new(SiteLine.Diamond)
        {
            Lock = new(38, -69, 0, 2) { Height = Quarry.Diamond.LayerHeight(0) },
            Board = new(41, -93.5f, -8, 1.15f),
            Miners = new(54.4f, -55.6f),
            EmptyPlots = [Places.DiamondRefinery, Places.DiamondWarehouse],
            WildPlaces = [Wild(-12, -114, 30, 16), Wild(44, -95, 14, 6)],
            Works = () =>
            [
                Places.DiamondHopper.Put(new Hopper(Palette.Diamond)),
                Places.DiamondBay.Put(new UnloadBay(Palette.Diamond)),
            ],
        },
        new(SiteLine.Ruby)
        {
            Lock = new(109.5f, -3.6f, 0, 1.6f),
            Board = new(98.5f, -13, -8, 1.15f),
            Miners = new(99.4f, -9.6f),
            EmptyPlots = [Places.RubyRefinery],
            WildPlaces = [Wild(106, -10, 26, 14), Wild(142, 21, 30, 18)],
            Portals = [(new(107.4f, -18.4f), 2.1f)],
            Works = () =>
            [
                Places.RubyMineDeck.Put(new LandingDeck(Palette.Ruby)),
                Places.RubyRefineryDeck.Put(new LandingDeck(Palette.Ruby)),
                Places.RubyBay.Put(new UnloadBay(Palette.Ruby)),
            ],
        },
        new(SiteLine.Emerald)
        {
            Lock = new(139, -60.4f, 0, 1.6f),
            Board = new(131.6f, -84, -8, 1.15f),
            Miners = new(144.6f, -62.4f),
            EmptyPlots = [Places.EmeraldRefinery, Places.EmeraldWarehouse],
            WildPlaces = [Wild(139, -88, 18, 18), Wild(136, -61, 20, 10), Wild(113, -101, 20, 28)],
            Works = () =>
            [
                Places.Derrick.Put(new Derrick(Palette.Emerald)),
                Places.EmeraldBay.Put(new UnloadBay(Palette.Emerald)),
            ],
        },
    ];

    public static LineSite Of(SiteLine line) => All.First(site => site.Line == line);

    private static Place Wild(float x, float z, float width, float depth) => new(x, z) { Plot = new(width, depth) };
}

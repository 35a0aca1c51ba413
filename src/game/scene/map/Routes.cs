namespace Shaftwell.Scene;

/// <summary>
/// All ways of the island. No two meet on the ground, so a queue never blocks another line. Whoever moves one changes
/// the time between its ends, which the income figures rely on; the land follows by itself.
/// </summary>
public static class Routes
{
    public static readonly Route GoldDumper = new("gold dumper", SiteLine.Gold, Roadway.Dirt,
    [
        new(-38, -44.6f), new(-34, -40), new(-36.5f, -34.8f), new(-44, -33.7f), new(-53, -34.4f),
        new(-60.5f, -34.6f), new(-64, -39), new(-60.5f, -44), new(-50, -44.8f),
    ])
    {
        Speed = 2.4f,
        Load = 1.2f,
        Unload = 35.2f,
    };

    public static readonly Route GoldLorry = new("gold lorry", SiteLine.Gold, Roadway.Asphalt,
    [
        new(-20.5f, -10.5f), new(-21.5f, -1), new(-28, 7), new(-42, 9.2f), new(-56, 8.6f), new(-63.5f, 4.6f),
        new(-65.2f, -2), new(-63.5f, -11), new(-55, -13.9f), new(-44, -13), new(-33.5f, -14), new(-25, -14.7f),
    ])
    {
        Speed = 2,
        Load = 59,
        Unload = 113.2f,
    };

    /// <summary>Loads inside the hill: trolleys are hidden while z is below <see cref="TrolleyPortal"/>.</summary>
    public static readonly Route MineTrolley = new("mine trolley", SiteLine.MiniMine, Roadway.Rails,
    [
        new(-8.5f, -58), new(-10, -51.5f), new(-15.5f, -46.6f), new(-22, -43), new(-28.3f, -38.8f),
        new(-32.4f, -33), new(-32.8f, -27), new(-29.8f, -24.4f), new(-27.6f, -28), new(-26.2f, -33.5f),
        new(-21.2f, -38), new(-14.5f, -41.6f), new(-6.5f, -45.5f), new(-1.6f, -51), new(-1, -58),
        new(2, -75), new(2, -91), new(-2, -93), new(-3, -80), new(-3, -64), new(-5.5f, -62),
        new(-7, -70), new(-7, -88), new(-9.5f, -91), new(-11, -84), new(-11, -70),
    ])
    {
        Height = 3.7f,
        Speed = 1.2f,
        Load = 193.4f,
        Unload = 40.8f,
    };

    public static readonly Route DiamondDumper = new("diamond dumper", SiteLine.Diamond, Roadway.Dirt,
    [
        new(30.5f, -91.6f), new(24, -93), new(18.5f, -99), new(13.6f, -106), new(11.6f, -113),
        new(15.5f, -119.6f), new(23, -118.6f), new(28.5f, -110.5f), new(33.3f, -102), new(35, -95),
    ])
    {
        Speed = 2.6f,
        Load = 75.9f,
        Unload = 34.9f,
    };

    public static readonly Route DiamondLorry = new("diamond lorry", SiteLine.Diamond, Roadway.Asphalt,
    [
        new(-12, -102.5f), new(-17, -96), new(-17.4f, -84), new(-16.8f, -70), new(-16, -57), new(-13, -46.5f),
        new(-9.5f, -39.8f), new(-4, -37.2f), new(4, -39.5f), new(9, -48), new(10, -62), new(10, -82),
        new(7.5f, -95), new(0, -102.4f),
    ])
    {
        Speed = 2,
        Load = 0,
        Unload = 68.6f,
        LeadsFar = true,
    };

    public static readonly Route RubyDrone = new("ruby drone", SiteLine.Ruby, Roadway.Air,
    [
        new(108, -10.5f), new(117, -15.5f), new(129, -13), new(138, -3), new(141, 10), new(148, 14),
        new(156, 7), new(159, -8), new(155, -24), new(145, -34), new(131, -36), new(117, -36),
        new(104, -32), new(98, -22), new(101, -13),
    ])
    {
        Height = 9,
        Speed = 1.2f,
        Load = 0,
        Unload = 49.5f,
    };

    public static readonly Route RubyLorry = new("ruby lorry", SiteLine.Ruby, Roadway.Asphalt,
    [
        new(119.4f, 19.4f), new(111.6f, 25.6f), new(99.1f, 24.4f), new(88, 15.6f), new(77.8f, 1.9f),
        new(62.3f, -5.8f), new(45.1f, -1.7f), new(31.8f, 4.2f), new(19.5f, 0.7f), new(11.1f, -10.6f),
        new(2.6f, -14.9f), new(-3.1f, -11.7f), new(-0.2f, -5.9f), new(6.9f, -5.4f), new(16.5f, 5.3f),
        new(32.2f, 9.8f), new(46.9f, 3.7f), new(61.7f, -0.2f), new(74.2f, 6.1f), new(84, 19.4f),
        new(96.9f, 29.6f), new(112.4f, 32.4f), new(124.2f, 29), new(126.4f, 21.9f),
    ])
    {
        Speed = 2,
        Load = 312.6f,
        Unload = 148.5f,
        LeadsFar = true,
    };

    public static readonly Route EmeraldTanker = new("emerald tanker", SiteLine.Emerald, Roadway.Dirt,
    [
        new(126, -80), new(125.6f, -94), new(126, -108), new(128, -122), new(134, -131), new(144, -132),
        new(151, -124), new(153, -110), new(152, -94), new(152.5f, -78), new(151, -62), new(143, -53.5f),
        new(132, -53.5f), new(126, -62), new(125.4f, -71),
    ])
    {
        Speed = 1.35f,
        Load = 186.4f,
        Unload = 30.1f,
    };

    public static readonly Route EmeraldLorry = new("emerald lorry", SiteLine.Emerald, Roadway.Asphalt,
    [
        new(96.1f, -103.2f), new(96, -93.1f), new(88.5f, -83.4f), new(83.5f, -69.3f), new(74.9f, -55.8f),
        new(62.9f, -45.6f), new(46.7f, -43.8f), new(32.2f, -42.2f), new(18.7f, -35.5f), new(9.8f, -30.7f),
        new(1.1f, -30.4f), new(-2.4f, -24.9f), new(2.9f, -21.2f), new(12.2f, -24.5f), new(21.3f, -30.5f),
        new(33.8f, -36.8f), new(47.3f, -38.2f), new(65.1f, -40.4f), new(79.1f, -52.2f), new(88.5f, -66.7f),
        new(93.5f, -80.6f), new(102, -89.9f), new(106.7f, -100.8f), new(102.5f, -107),
    ])
    {
        Speed = 2,
        Load = 287.5f,
        Unload = 140.7f,
        LeadsFar = true,
    };

    /// <summary>The z below which the railway runs inside the hill.</summary>
    public const float TrolleyPortal = -60;

    public static readonly IReadOnlyList<Route> All =
    [
        GoldDumper, GoldLorry, MineTrolley, DiamondDumper, DiamondLorry, RubyDrone, RubyLorry, EmeraldTanker,
        EmeraldLorry,
    ];

    public static Route Named(string name) =>
        All.FirstOrDefault(route => route.Name == name)
        ?? throw new ArgumentException($"The island has no route \"{name}\".", nameof(name));
}

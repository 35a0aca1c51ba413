namespace Shaftwell.Sound;

/// <summary>The game's sounds by what happens; how each sounds is written in resources/sounds.</summary>
public static class Sounds
{
    public static SoundProfile Click { get; } = Short("click");

    /// <summary>A window closes, or the player goes back.</summary>
    public static SoundProfile Back { get; } = Short("back");

    /// <summary>A window opens.</summary>
    public static SoundProfile Open { get; } = Short("open");

    /// <summary>Something costs more than the player has.</summary>
    public static SoundProfile Denied { get; } = Short("denied");

    /// <summary>Every third letter that the guide says.</summary>
    public static SoundProfile Letter { get; } = Short("tick");

    /// <summary>A message appears.</summary>
    public static SoundProfile Notice { get; } = Short("notice");

    /// <summary>A store has run full. To be heard once for each store, then not for five minutes.</summary>
    public static SoundProfile StoreFull { get; } = Short("full");

    public static SoundProfile Upgrade { get; } = Short("upgrade");

    public static SoundProfile NextTier { get; } = Short("tier");

    public static SoundProfile NewMine { get; } = Short("unlock");

    /// <summary>A coin arrives at its counter; one soon after another sounds higher.</summary>
    public static SoundProfile Coin { get; } = Short("coin");

    public static SoundProfile CoinRain { get; } = Short("coins");

    public static SoundProfile GemWon { get; } = Short("gem");

    public static SoundProfile TokenWon { get; } = Short("token");

    /// <summary>A reward sets off for its counter.</summary>
    public static SoundProfile RewardFlight { get; } = Short("fly");

    /// <summary>A gem or a token lands on its counter.</summary>
    public static SoundProfile RewardLanding { get; } = Short("arrive");

    public static SoundProfile DumperSpeedUp { get; } = Short("dumper");

    public static SoundProfile LorrySpeedUp { get; } = Short("lorry");

    public static SoundProfile DroneSpeedUp { get; } = Short("drone");

    public static SoundProfile TankerSpeedUp { get; } = Short("tanker");

    public static SoundProfile MineTap { get; } = Short("mine");

    public static SoundProfile RefineryTap { get; } = Short("refinery");

    public static SoundProfile WarehouseTap { get; } = Short("warehouse");

    public static SoundProfile ExchangeTap { get; } = Short("exchange");

    /// <summary>Something is tapped that is only there for joy.</summary>
    public static SoundProfile ToyTap { get; } = Short("toy");

    public static SoundProfile MissionDone { get; } = Short("mission");

    public static SoundProfile Claim { get; } = Short("claim");

    public static SoundProfile DailyBonus { get; } = Short("daily");

    /// <summary>A purchase has lifted the income by far.</summary>
    public static SoundProfile Triumph { get; } = Short("triumph");

    /// <summary>The last mission of a rank is done, and its badge falls. It lands with the chord, after 280 ms.</summary>
    public static SoundProfile RankWon { get; } = Short("won");

    public static SoundProfile RankUp { get; } = Short("rank");

    public static SoundProfile ChestShake { get; } = Short("shake");

    public static SoundProfile ChestLid { get; } = Short("lid");

    public static SoundProfile CommonCard { get; } = Short("common");

    public static SoundProfile RareCard { get; } = Short("rare");

    public static SoundProfile EpicCard { get; } = Short("epic");

    /// <summary>Begins 400 ms before the card turns; the chord falls on the turn.</summary>
    public static SoundProfile LegendaryCard { get; } = Short("legendary");

    /// <summary>The excavator's bucket bites.</summary>
    public static SoundProfile Bucket { get; } = new() { ClipList = ["bucket"], AllowOverlay = true, SpatialBlend = 1 };

    /// <summary>A blow of the hammer, where a house is being built.</summary>
    public static SoundProfile Hammer { get; } = new() { ClipList = ["build"], AllowOverlay = true, SpatialBlend = 1 };

    public static SoundProfile Helicopter { get; } = new() { ClipList = ["heli"], Loop = true, SpatialBlend = 1 };

    public static SoundProfile Sea { get; } = new() { ClipList = ["sea"], Loop = true };

    /// <summary>What is heard from afar now and then.</summary>
    public static SoundProfile Afar { get; } = Short("bird", "hammer");

    /// <summary>The island's own music.</summary>
    public static SoundProfile Meadow { get; } = new() { ClipList = ["meadow"], Loop = true };

    /// <summary>The music of snow and Christmas.</summary>
    public static SoundProfile Winter { get; } = new() { ClipList = ["winter"], Loop = true };

    private static SoundProfile Short(params string[] clips) => new() { ClipList = clips, AllowOverlay = true };
}

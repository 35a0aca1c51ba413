/*
 * Checks the stores of the gem lines: how refineries turn ore into gems over time, how mines
 * gather ore, and what survives a restart of the game. Each case gets its own instance and so its
 * own run, already played for six seconds. Build puts a refinery into that run's scene, Listen
 * records its cues as letters, and FullBatch gives the load that the timings are written for.
 * Cases about saving open a second GameRun on the first one's data folder, so the first must have
 * stored its state before that.
 */
using System.Text;
using Shaftwell.Production;

namespace GameTests.Production;

public sealed class GemStoreTests : IDisposable
{
    /// <summary>A frame of which exactly sixteen are a second.</summary>
    private const double Frame = 1 / 16d;

    private readonly GameRun run = new();

    public GemStoreTests() => run.Play(6);

    public void Dispose() => run.Dispose();

    /// <summary>
    /// A character a second: how many parts of the batch's ore are left, how many parts of its gems have come, and what
    /// those who look on are told.
    /// </summary>
    [Theory]
    [InlineData(
        BuildingsGroups.DiamondGroup, 10, 10,
        "98765432100000000000000000",
        "000000000000000123456789XX",
        "B         R         -     ")]
    [InlineData(
        BuildingsGroups.RubyGroup, 1, 3,
        "00000000000000",
        "00000000012333",
        "S             ")]
    [InlineData(
        BuildingsGroups.EmeraldGroup, 1, 4,
        "00000000000000000000",
        "00000000000001123344",
        "B   E V             ")]
    public void BatchGoesThroughTheHallsByTheClock(
        BuildingsGroups line, int oreParts, int gemParts, string ore, string gems, string cues)
    {
        var refinery = Build(line);
        var heard = Listen(refinery);
        var batch = FullBatch(refinery);
        // The gems the whole batch yields, so that both strings count in parts of a finished
        // batch.
        var product = batch / refinery.RawResourcesNeededForOneRefinedResource;
        refinery.AddResource(batch);
        // Stops one frame short of a whole second. Each later window of 16 frames then begins with
        // a whole second, so a cue due exactly on one falls clearly inside a window. Amounts are
        // sampled eight frames into it, at 1.4375 s, 2.4375 s and so on after the delivery.
        run.Play(1 - Frame, Frame);
        var (oreSeen, gemsSeen, cuesSeen) = (new StringBuilder(), new StringBuilder(), new StringBuilder());

        for (var second = 0; second < ore.Length; second++)
        {
            run.Play(0.5, Frame);
            oreSeen.Append(Digit(refinery.Ore / batch * oreParts));
            gemsSeen.Append(Digit(refinery.RefinedResources / product * gemParts));
            run.Play(0.5, Frame);
            // Only the last cue of a window is kept; the first window also holds whatever was
            // heard since the delivery.
            cuesSeen.Append(heard.Length == 0 ? ' ' : heard[^1]);
            heard.Clear();
        }

        Assert.Equal((ore, gems, cues), (oreSeen.ToString(), gemsSeen.ToString(), cuesSeen.ToString()));
        Assert.Equal(0, refinery.Ore);
        // Asking for far more than there is returns just the stock and empties the store, which is
        // why loading cannot start afterwards. The 9 is a number of decimal places, not a
        // tolerance.
        Assert.Equal(product, refinery.RequestResources(1e9, ResourceTypes.RefinedResource), 9);
        Assert.False(refinery.CanStartLoading);
    }

    [Theory]
    [InlineData(BuildingsGroups.DiamondGroup)]
    [InlineData(BuildingsGroups.RubyGroup)]
    [InlineData(BuildingsGroups.EmeraldGroup)]
    public void RefineryWorksAtItsSpeedAndNothingOutlastsARankUp(BuildingsGroups line)
    {
        var refinery = Build(line);
        var units = run.Get<EnvironmentModel>();
        var speed = units.GetAbility(refinery.Line.Refinery.Speed);
        var isInGems = line == BuildingsGroups.DiamondGroup;
        // The diamond speed already counts gems, the other two count ore. With 4 ore to a gem, a
        // speed of 120 would mean 30 gems a minute.
        var perMinute = isInGems ? speed : speed / refinery.RawResourcesNeededForOneRefinedResource;

        void Feed(int seconds)
        {
            for (var second = 0; second < seconds; second++)
            {
                // Tops the store up each second with just what it accepts, so the refinery does
                // not run dry and no load is refused.
                refinery.AddResource(refinery.GetAmountWhichCanBeLoaded(ResourceTypes.RawResource));
                run.Play(1, Frame);
            }
        }

        // The first minute lets gems start coming out; measuring from the beginning would count
        // the delay of the halls as lost speed.
        Feed(60);
        var before = refinery.RefinedResources;
        Feed(280);
        Assert.InRange((refinery.RefinedResources - before) * 60 / 280 / perMinute, 0.97, 1.03);

        refinery.Restart();
        // Long enough for a batch still in the halls to come out, so gems appearing late after the
        // restart would be noticed.
        run.Play(40);
        Assert.Equal((0, 0), (refinery.Ore, refinery.RefinedResources));

        refinery.AddResource(FullBatch(refinery) / 2);
        run.Play(30);
        Assert.True(refinery.RefinedResources > 0);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void FullLoadNeverVanishesForACrumbAndMoreThanThatIsRefused()
    {
        var refinery = Build(BuildingsGroups.RubyGroup);
        // Raised here so that it can be lowered again further down.
        run.Unit(refinery.Line.Refinery.Capacity).Level++;
        var capacity = refinery.OreCapacity;
        // Two millionths too much is refused whole, not cut to fit, and logs an error. Half a
        // millionth too much, below, is taken as rounding and the stock ends at exactly the
        // capacity.
        refinery.AddResource(capacity * (1 + 2e-6));
        Assert.Equal(0, refinery.Ore);
        Assert.StartsWith(
            "RubyFactoryStats::AddResource()::RawResources + amount > Capacity ", Assert.Single(run.Errors));

        refinery.AddResource(capacity * (1 + 5e-7));
        Assert.Equal((capacity, true), (refinery.Ore, refinery.ReachedCapacity));

        // Whoever finds more than fits because a manager has left brings nothing, and takes nothing away.
        run.Unit(refinery.Line.Refinery.Capacity).Level--;
        refinery.AddResource(0);
        // The stock stays at the old, larger capacity while Fill stops at 1, and no second error
        // is logged.
        Assert.Equal((capacity, 1, true), (refinery.Ore, refinery.Fill, refinery.KeepsVehiclesWaiting));
        Assert.Single(run.Errors);
    }

    [Theory]
    [InlineData(BuildingsGroups.DiamondGroup, 7)]
    [InlineData(BuildingsGroups.DiamondGroup, 19)]
    [InlineData(BuildingsGroups.RubyGroup, 12)]
    [InlineData(BuildingsGroups.EmeraldGroup, 16)]
    public void NothingIsLostWithTheGameAndTheWorkGoesOn(BuildingsGroups line, double seconds)
    {
        var refinery = Build(line);
        var delivery = refinery.OreCapacity;
        refinery.AddResource(delivery);
        run.Play(seconds);
        run.Host.Quit();
        var ore = refinery.Ore;
        // All ore that has left the store, counted as gems. This includes what is still in the
        // halls, so it exceeds RefinedResources; the check below makes sure each chosen moment has
        // both ore left and work under way.
        var gems = (delivery - ore) / refinery.RawResourcesNeededForOneRefinedResource;
        Assert.True(ore > 0 && gems > refinery.RefinedResources);

        using var next = new GameRun(run.Host.DataFolder);
        next.Play(6);
        var again = GemRefinery.Of(refinery.Line);
        next.Host.Scene.Add(new("Refinery") { again });
        Assert.Equal((ore, true), (again.Ore, again.HaveSavings));
        // Work that was in the halls comes back as finished gems.
        Assert.Equal(gems, again.RefinedResources, 1e-6);
        next.Play(30);
        Assert.True(again.Ore < ore && again.RefinedResources > gems);
    }

    [Fact]
    public void GemsThatWereSoldLongBeforeAKillAreNotSoldAgain()
    {
        var refinery = Build(BuildingsGroups.EmeraldGroup);
        refinery.AddResource(FullBatch(refinery));
        run.Play(60);
        run.Host.PutAside();
        // Takes the whole stock after the game was put aside. Quit is not called here, so the 31
        // seconds that follow must be enough for the emptied store to reach the data folder.
        Assert.True(refinery.RequestRefinedResources(double.MaxValue) > 0);
        run.Play(31);

        using var next = new GameRun(run.Host.DataFolder);
        var again = GemRefinery.Of(Line.Emerald);
        next.Host.Scene.Add(new("Refinery") { again });
        // HaveSavings shows that the zero was read from saved data and is not merely the state of
        // a new store.
        Assert.Equal((0, true), (again.RefinedResources, again.HaveSavings));
    }

    [Fact]
    public void LinesWithoutStoresOfTheirOwnWorkAndKeepTheirStocksApart()
    {
        Line[] lines = [Line.Ruby, Line.Emerald];
        // Built directly from the general classes instead of through Of, which may give a line a
        // class of its own.
        var mines = lines.Select(static line => new GemMine(line)).ToList();
        var refineries = lines.Select(static line => new GemRefinery(line)).ToList();
        run.Host.Scene.Add(new("Stores") { mines[0], mines[1], refineries[0], refineries[1] });
        run.Play(0.1);
        refineries[0].AddResource(refineries[0].OreCapacity);
        run.Play(20);
        Assert.All(mines, static mine => Assert.True(mine.Ore > 0));
        mines[1].Restart();
        // Only the ruby refinery was fed, so gems in the emerald one would mean that the lines
        // share a stock.
        Assert.Equal((true, false), (refineries[0].RefinedResources > 0, refineries[1].RefinedResources > 0));
        run.Host.Quit();

        using var next = new GameRun(run.Host.DataFolder);
        var (mine, refinery) = (new GemMine(Line.Ruby), new GemRefinery(Line.Ruby));
        next.Host.Scene.Add(new("Stores") { mine, refinery });
        Assert.Equal((mines[0].Ore, refineries[0].Ore), (mine.Ore, refinery.Ore));
        Assert.True(refinery.RefinedResources >= refineries[0].RefinedResources);
    }

    [Fact]
    public void RubiesGatherByThemselvesAndDiamondsWaitForTheBulldozer()
    {
        var ruby = GemMine.Of(Line.Ruby);
        var diamond = new DiamondMineStats();
        run.Host.Scene.Add(new("Mines") { ruby, diamond });
        run.Play(5);
        Assert.Equal(0, diamond.Ore);
        Assert.Equal(5 * ruby.OrePerMinute / 60, ruby.Ore, 0.2);
        Assert.True(ruby.CanStartLoading);

        diamond.OnBulldozerUnloaded(isGiant: false);
        // Clears the heap, so that the next load holds only what gathers in the following three
        // seconds.
        diamond.RequestOre(diamond.Ore);
        run.Play(3);
        diamond.OnBulldozerUnloaded(isGiant: false);
        var heap = diamond.Ore;
        Assert.Equal(3 * diamond.OrePerMinute / 60, heap, 0.2);
        run.Play(3);
        diamond.OnBulldozerUnloaded(isGiant: true);
        // An ordinary load after three more seconds would double the heap; a giant one brings
        // twice as much, making it three times. A heap of 5 becomes 15, unless the capacity is
        // lower.
        Assert.Equal(Math.Min(3 * heap, diamond.OreCapacity), diamond.Ore, 0.2);

        diamond.Restart();
        Assert.Equal(0, diamond.Ore);
    }

    /// <summary>
    /// Rounds to the nearest whole part, so 8.56 gives '9'; ten or more gives 'X' to keep one
    /// character per second.
    /// </summary>
    private static char Digit(double parts) => Math.Round(parts) is var count && count < 10 ? (char)('0' + count) : 'X';

    /// <summary>
    /// The switch binds tighter than the multiplication, so it picks the factor by the refinery's
    /// class. A speed of 3 per second gives 180 for diamonds, 4 for rubies and about 21.4 for
    /// emeralds.
    /// </summary>
    private static double FullBatch(GemRefinery refinery) => refinery.RefinedResourceProductionSpeedPerSecond
        * refinery switch { DiamondFactoryStats => 60, RubyFactoryStats => 1 / 0.75, _ => 1 / 0.14 };

    /// <summary>
    /// The subscriptions stay active and write into the returned builder, so the caller can clear
    /// it and go on listening.
    /// </summary>
    private static StringBuilder Listen(GemRefinery refinery)
    {
        var heard = new StringBuilder();

        switch (refinery)
        {
            case DiamondFactoryStats diamond:
                // The event carries no state, so the letter is read from the flags at that moment;
                // 'B' wins if both are set.
                diamond.AnimationChanged.Add(() => heard.Append(
                    diamond.IsAnimationEnabled ? 'B' : diamond.RollerAnimationIsOn ? 'R' : '-'));
                break;
            case RubyFactoryStats ruby:
                ruby.Spawn.Add(() => heard.Append('S'));
                break;
            case EmeraldFactoryStats emerald:
                emerald.CraneStart.Add(() => heard.Append('B'));
                emerald.CraneStop.Add(() => heard.Append('E'));
                emerald.SpawnVagons.Add(() => heard.Append('V'));
                break;
        }

        return heard;
    }

    private GemRefinery Build(BuildingsGroups line)
    {
        var refinery = GemRefinery.Of(Line.Of(line)!);
        run.Host.Scene.Add(new("Refinery") { refinery });
        // Lets the refinery live through its first frames in the scene before a test listens to it
        // or feeds it.
        run.Play(0.1);
        return refinery;
    }
}

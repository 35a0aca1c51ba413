using System.Text.Json.Serialization;

namespace Shaftwell.Production;

/// <summary>
/// A refinery that makes gems of ore, batch by batch. Whoever shows more of it than its chimneys needs a class of its own,
/// with another <see cref="GemBatch"/>.
/// </summary>
public class GemRefinery(Line line) : RefineryStats(line)
{
    /// <summary>There is room for all gems that one can count.</summary>
    private const double RefinedResourcesCapacity = double.MaxValue;

    /// <summary>The seconds between the first ore and the first batch.</summary>
    private const double StartTime = 1;

    private readonly Queue<Work> works = [];
    private SaveData saveData = new();
    private GemBatch batch = null!;
    private (double Second, Action<Work> Act)[] steps = [];

    /// <summary>When the next batch begins; nobody knows while there is no ore.</summary>
    private double? nextBatch;

    /// <summary>The gems of a batch begin to come.</summary>
    public Event GemsAdded { get; } = new();

    /// <summary>The stock of gems, whenever it changes.</summary>
    public Event<double> RefinedResourcesCountChanged { get; } = new();

    /// <summary>A new rank has begun: nothing of the old one may be left in the halls.</summary>
    public Event Restarted { get; } = new();

    public override double Ore
    {
        get => saveData.RawResources;
        set => saveData.RawResources = value;
    }

    public override double RefinedResources
    {
        get => saveData.RefinedResources;
        protected set
        {
            saveData.RefinedResources = Math.Min(value, RefinedResourcesCapacity);
            RefinedResourcesCountChanged.Raise(RefinedResources);
        }
    }

    public double RefinedResourceProductionSpeedPerSecond => Speed / 60;

    public virtual double RawResourcesNeededForOneRefinedResource =>
        EnvironmentModel.GetAbility(Line.Refinery.OrePerProduct);

    public bool ReachedCapacityOfRefinedResources => RefinedResources >= RefinedResourcesCapacity;

    protected override string SaveFilePrefix => $"{SiteScene}_{Line.Mine.Name}";

    /// <summary>Makes the refinery of a gem line.</summary>
    public static GemRefinery Of(Line line) => line.Goods switch
    {
        ResourceTypes.Diamond => new DiamondFactoryStats(),
        ResourceTypes.Ruby => new RubyFactoryStats(),
        ResourceTypes.Emerald => new EmeraldFactoryStats(),
        _ => new GemRefinery(line),
    };

    public override void AddResource(double amount)
    {
        base.AddResource(amount);
        RefineIfCan();
    }

    public override double RequestRefinedResources(double amount)
    {
        var taken = base.RequestRefinedResources(amount);
        RefineIfCan();
        return taken;
    }

    public override void Update()
    {
        base.Update();
        var now = Host.Current.Clock.Time;

        foreach (var work in works)
        {
            GoOn(work, now);
        }

        // They end in the order in which they began.
        while (works.TryPeek(out var oldest) && oldest.Step == steps.Length)
        {
            works.Dequeue();
        }

        if (nextBatch <= now)
        {
            Begin(nextBatch.Value, now);
        }
    }

    public override void Restart()
    {
        works.Clear();
        nextBatch = null;
        base.Restart();
        Restarted.Raise();
    }

    /// <summary>The usual one: the ore of a second becomes gems some seconds later.</summary>
    protected virtual GemBatch DescribeBatch() => new()
    {
        Ore = 1,
        Credited = new(From: 9, Count: 1, Every: 1),
    };

    /// <summary>How many times its gems a batch brings.</summary>
    protected virtual int RollYield() => 1;

    protected override void InitHandler()
    {
        base.InitHandler();
        batch = DescribeBatch();
        steps = [.. ListSteps().OrderBy(static step => step.Second)];
        RefineIfCan();
    }

    protected override void OnLoadSavings() => Load(ref saveData);

    /// <summary>What is in the halls when the game ends is kept as the gems that it would have become.</summary>
    protected override void OnSave()
    {
        var kept = new SaveData
        {
            RawResources = Ore, RefinedResources = RefinedResources + works.Sum(static work => work.Inside),
        };
        Save(kept);
    }

    private IEnumerable<(double Second, Action<Work> Act)> ListSteps()
    {
        foreach (var (second, act) in batch.Cues)
        {
            yield return (second, work => act(work.Ore));
        }

        foreach (var second in batch.Taken.Seconds)
        {
            yield return (second, CapacityTextAnimation);
        }

        yield return (batch.Credited.From, AddRefinedResources);

        foreach (var second in batch.Credited.Seconds)
        {
            yield return (second, CapacityUnloadTextAnimation);
        }
    }

    /// <summary>Takes one of the portions in which the ore leaves, so that its counter runs down.</summary>
    private void CapacityTextAnimation(Work work) =>
        work.Inside += RequestOre(work.Ore / batch.Taken.Count) / RawResourcesNeededForOneRefinedResource;

    /// <summary>Brings one of the portions in which the gems come, so that their counter climbs.</summary>
    private void CapacityUnloadTextAnimation(Work work)
    {
        var portion = work.Gems / batch.Credited.Count;
        work.Inside -= portion;
        RefinedResources += portion;
    }

    private void AddRefinedResources(Work work)
    {
        work.Gems = work.Inside = work.Ore / RawResourcesNeededForOneRefinedResource * RollYield();
        GemsAdded.Raise();
    }

    private void RefineIfCan()
    {
        if (nextBatch == null && Ore > 0)
        {
            nextBatch = Host.Current.Clock.Time + StartTime;
        }
    }

    // A batch counts from the time at which it was due, or the halls would lose a part of a frame with each.
    private void Begin(double due, double now)
    {
        if (Ore <= 0 || ReachedCapacityOfRefinedResources)
        {
            nextBatch = null;
            return;
        }

        nextBatch = due + Line.Refinery.BatchSeconds;
        var work = new Work(due, Math.Min(Ore, RefinedResourceProductionSpeedPerSecond * batch.Ore));
        works.Enqueue(work);
        GoOn(work, now);
    }

    private void GoOn(Work work, double now)
    {
        while (work.Step < steps.Length && work.Begin + steps[work.Step].Second <= now)
        {
            steps[work.Step++].Act(work);
        }
    }

    public sealed class SaveData
    {
        [JsonRequired]
        public double RawResources { get; set => field = Math.Max(value, 0); }

        [JsonRequired]
        public double RefinedResources { get; set => field = Math.Max(value, 0); }
    }

    /// <summary>A batch on its way through the halls.</summary>
    private sealed class Work(double begin, double ore)
    {
        public double Begin => begin;

        public double Ore => ore;

        public double Gems { get; set; }

        /// <summary>What it holds just now, counted in gems: ore that has left the store, and gems that have not come.</summary>
        public double Inside { get; set; }

        /// <summary>What comes next.</summary>
        public int Step { get; set; }
    }
}

using Engine.Scene;
using Engine.Time;
using Shaftwell.Production;

namespace GameTests.Production;

/// <summary>Carries goods between two buildings by the clock, without driving anywhere.</summary>
public sealed class TimedVehicle : Component
{
    public required LoadingPlace From { get; init; }

    public required LoadingPlace To { get; init; }

    public required Func<double> Capacity { get; init; }

    /// <summary>The seconds from one building to the other.</summary>
    public required Func<double> Travel { get; init; }

    public double Load { get; private set; }

    protected override void Start() => StartRoutine(Drive());

    private IEnumerator<Wait> Drive()
    {
        while (true)
        {
            yield return Wait.Until(() => !From.IsBusy && From.Store.CanStartLoading);
            From.IsBusy = true;
            yield return Wait.Seconds(From.Duration());
            From.IsBusy = false;
            Load += From.Store.RequestResources(Capacity() - Load, From.Goods);
            yield return Wait.Seconds(Travel());

            while (Load > 0)
            {
                yield return Wait.Until(() => !To.IsBusy);
                To.IsBusy = true;
                yield return Wait.Seconds(To.Duration());
                To.IsBusy = false;
                Unload();
            }

            yield return Wait.Seconds(Travel());
        }
    }

    private void Unload()
    {
        var amount = Math.Clamp(To.Store.GetAmountWhichCanBeLoaded(To.Goods), 0, Load);
        Load -= amount;
        To.Store.AddResource(amount, To.Goods);
    }
}

/// <summary>Where one vehicle at a time loads or unloads.</summary>
public sealed class LoadingPlace(SaveableStats store, ResourceTypes goods, Func<double> duration)
{
    public SaveableStats Store { get; } = store;

    public ResourceTypes Goods { get; } = goods;

    /// <summary>The seconds that it takes.</summary>
    public Func<double> Duration { get; } = duration;

    public bool IsBusy { get; set; }
}

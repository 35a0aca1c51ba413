using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Progression;

// The words with which a kind of mission says how it counts.
public sealed partial class Mission
{
    private const double SmallestChange = 1e-6;

    private readonly HashSet<string> reportedKeys = [];
    private TriggerType trigger;
    private Action? leave;

    /// <summary>Follows a figure of the game, read again at each change. A goal once reached stays reached.</summary>
    public void Mirror(Func<double> figure, params ReadOnlySpan<Event> changes)
    {
        Read(figure);

        foreach (var change in changes)
        {
            Follow(change, () => Read(figure));
        }
    }

    /// <inheritdoc cref="Mirror(Func{double}, ReadOnlySpan{Event})"/>
    public void Mirror(Func<double> figure, Event<string> changes)
    {
        Read(figure);
        Follow(changes, _ => Read(figure));
    }

    /// <summary>Counts how often something happens.</summary>
    public void Count(Event occasion) => Follow(occasion, () => Validate(1, append: true));

    /// <summary>Adds what each occasion is worth.</summary>
    public void Count<T>(Event<T> occasion, Func<T, double> worth) => Follow(occasion, value => Add(worth(value)));

    /// <inheritdoc cref="Count{T}"/>
    public void Count<T1, T2>(Event<T1, T2> occasion, Func<T1, T2, double> worth) =>
        Follow(occasion, (first, second) => Add(worth(first, second)));

    /// <summary>Counts what the player does, as far as it is reported under one of the names.</summary>
    public void Report(TriggerType action, params IEnumerable<string> names)
    {
        trigger = action;
        reportedKeys.UnionWith(names);
    }

    /// <summary>Whether it counts an action that is reported under this name.</summary>
    public bool HasTarget(TriggerType action, string key) => trigger == action && reportedKeys.Contains(key);

    /// <summary>Whether upgrades are all it takes.</summary>
    public bool IsForBuying => trigger == TriggerType.Buy;

    /// <inheritdoc cref="MissionKind.IsForIncome"/>
    public bool IsForIncome => Kind.IsForIncome;

    /// <summary>Whether taps are all it takes.</summary>
    public bool IsForHands => trigger == TriggerType.Use;

    /// <summary>Whether it counts purchases of this unit.</summary>
    public bool HasTarget(UnitModel unit) =>
        HasTarget(TriggerType.Buy, $"{unit.Type}") || HasTarget(TriggerType.Buy, $"{unit.Group}");

    /// <summary>How much further a purchase takes it.</summary>
    public double StepOf(Purchase purchase) => Kind.StepOf(this, purchase);

    /// <summary>Whether a purchase is all that it still asks for.</summary>
    public bool IsEndedBy(Purchase purchase) => !IsComplete && StepOf(purchase) >= Target - Amount;

    /// <summary>Sets what the player has done of it, or adds to it, until he claims it; never more than there is to do.</summary>
    public void Validate(double value, bool append)
    {
        if (!(value >= 0) || Claimed || PlayerModel.Level != Level)
        {
            return;
        }

        var amount = Math.Min(append ? Amount + value : value, Target);

        // One that is complete tells so each time.
        if (Math.Abs(Amount - amount) >= SmallestChange || amount >= Target)
        {
            Amount = amount;
            UpdateEvent.Raise();
        }
    }

    /// <summary>Its rank is over: it hears nothing more.</summary>
    internal void Leave()
    {
        leave?.Invoke();
        leave = null;
    }

    private void Read(Func<double> figure)
    {
        if (!IsComplete)
        {
            Validate(figure(), append: false);
        }
    }

    private void Add(double worth)
    {
        if (worth > 0)
        {
            Validate(worth, append: true);
        }
    }

    private void Follow<TListener>(ListenerList<TListener> source, TListener listener)
        where TListener : Delegate
    {
        source.Add(listener);
        leave += () => source.Remove(listener);
    }
}

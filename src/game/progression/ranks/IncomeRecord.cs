using System.Text.Json.Serialization;
using Contexts.Injection;
using Engine;
using Engine.Events;
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>
/// The most that the site has ever earned in a minute, and how long the player had played in his rank until then. Each rank begins
/// anew, but gets there sooner.
/// </summary>
public sealed class IncomeRecord
{
    /// <summary>Practice is no rank: what it earned is no record.</summary>
    private const int FirstRank = 1;

    private Peak toBeat = new();
    private Peak best = new();

    /// <summary>When the rank would have begun, had the player never left the game since.</summary>
    private double start;

    [Inject]
    public SoftCurrencyIncomeModel IncomeModel { get; set; } = null!;

    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    /// <summary>Raised once in a rank, with the old record and the new one.</summary>
    public Event<Peak, Peak> Beaten { get; } = new();

    private static double Now => Host.Current.Clock.Time;

    [PostConstruct]
    public void Watch() => IncomeModel.Update.Add(_ => Judge());

    /// <summary>A new rank has begun, on an empty site.</summary>
    public void Begin()
    {
        if (best.Income > toBeat.Income && PlayerModel.Level > FirstRank)
        {
            toBeat = best;
        }

        (best, start) = (new Peak(), Now);
    }

    public Record GetData() => new(toBeat, best, Now - start);

    public void Restore(Record record) => (toBeat, best, start) = record.Seconds >= 0
        ? (record.ToBeat, record.Best, Now - record.Seconds)
        : throw new InvalidDataException($"No rank has lasted {record.Seconds} seconds.");

    private void Judge()
    {
        var income = IncomeModel.IncomePerMinute;

        if (income <= best.Income)
        {
            return;
        }

        var isBeaten = toBeat.Income > 0 && best.Income <= toBeat.Income && income > toBeat.Income;
        best = new Peak(income, Now - start);

        if (isBeaten)
        {
            Beaten.Raise(toBeat, best);
        }
    }

    /// <param name="Income">Coins a minute.</param>
    /// <param name="Seconds">From the beginning of the rank on, without the time in which the game was closed.</param>
    public readonly record struct Peak([property: JsonRequired] double Income, [property: JsonRequired] double Seconds);

    /// <summary>What is kept of it.</summary>
    public sealed record Record(
        [property: JsonRequired] Peak ToBeat,
        [property: JsonRequired] Peak Best,
        [property: JsonRequired] double Seconds);
}

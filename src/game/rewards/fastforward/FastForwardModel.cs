using Contexts.Injection;
using Wicker.Models;

namespace Shaftwell.Rewards;

/// <summary>Time that the player can skip: he gets at once what his site would earn in it.</summary>
public interface IFastForward
{
    /// <summary>From the smallest to the largest.</summary>
    IReadOnlyList<FastForwardInventoryItem> Options { get; set; }

    /// <summary>Whether the player's rank lets him use them.</summary>
    bool IsFastForwardAvailable { get; }
}

/// <inheritdoc cref="IFastForward"/>
public sealed class FastForwardModel : IFastForward
{
    private const int FirstRank = 2;

    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    public IReadOnlyList<FastForwardInventoryItem> Options { get; set; } = [];

    public bool IsFastForwardAvailable => PlayerModel.Level >= FirstRank;
}

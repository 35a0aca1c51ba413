using Shaftwell.Core;
using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>To whom something is offered.</summary>
public enum TargetPlayer
{
    All = 0,

    /// <summary>Who has paid before.</summary>
    Payer = 1,
    NonPayer = 2,
}

/// <summary>A product that is sold for a while.</summary>
/// <param name="Id">The product's name in the store.</param>
/// <param name="BundleId">By which offers name it.</param>
/// <param name="Enable">Whether it may be offered.</param>
/// <param name="Discount">What one saves, in percent.</param>
public sealed record BundleData(
    string Id,
    string BundleId,
    bool Enable,
    TargetPlayer Target,
    int Discount,
    IReadOnlyList<RewardUnitBase> Rewards)
{
    /// <summary>Whether it is meant for this player.</summary>
    public bool IsForPlayer => Target switch
    {
        TargetPlayer.All => true,
        TargetPlayer.Payer => Payer.HasPaid,
        TargetPlayer.NonPayer => !Payer.HasPaid,
        _ => false,
    };
}

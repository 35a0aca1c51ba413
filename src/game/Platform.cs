using Shaftwell.Services;
using Shaftwell.Shop;

namespace Shaftwell;

/// <summary>
/// Who stands behind the game where it is sold. A program for another place hands its own ones to <see cref="Game.Begin"/>; what
/// the device itself can do is among the options of the host.
/// </summary>
public sealed class Platform
{
    /// <summary>Takes the player's money. The usual one asks for it and charges nothing.</summary>
    public Func<IAppStore> Store { get; init; } = static () => new TestStore();

    /// <summary>Plays the videos that pay. The usual one shows the game's own films.</summary>
    public Func<AdsHandler> Videos { get; init; } = static () => new PellatoAdsHandler();
}

using Contexts.Injection;
using Engine;
using Shaftwell;
using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Models;

namespace Player;

/// <summary>Plays as a person would: looks around now and then, and buys what brings the most for its price.</summary>
public sealed class SimulatedPlayer(Host host, GameRoot game)
{
    private const double SecondsBetweenPurchases = 2.5;

    /// <summary>Who can buy something so many times presses its button for longer.</summary>
    private const double Rich = 100;

    private readonly HeldButton button = new(host, game);
    private Shopper? shopper;
    private double nextLook;

    /// <summary>Whether he goes on pressing a button where coins don't matter.</summary>
    public bool HoldsButtons { get; init; }

    /// <summary>Raised for each purchase of his own choice.</summary>
    public event Action<UnitModel>? Bought;

    /// <summary>To be called once a frame.</summary>
    public void Act()
    {
        using var scope = host.Enter();

        if (!game.Get<AppStateModel>().IsInitialized || host.Clock.Time < nextLook || button.IsHeld)
        {
            return;
        }

        nextLook = host.Clock.Time + SecondsBetweenPurchases;
        shopper ??= game.Get<Injector>().Make<Shopper>();

        if (shopper.Buy() is { } unit)
        {
            Bought?.Invoke(unit);

            if (HoldsButtons && unit.UpgradeCost * Rich < game.Get<IPlayerModel>().Coins)
            {
                button.Hold(unit);
            }
        }
    }
}

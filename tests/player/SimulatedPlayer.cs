using Engine;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Player;

/// <summary>Plays as a person would: looks around now and then, and buys what brings the most for its price.</summary>
public sealed class SimulatedPlayer
{
    private const double SecondsBetweenPurchases = 2.5;

    private readonly Host host;
    private readonly GameRoot game;
    private double nextLook;

    public SimulatedPlayer(Host host, GameRoot game)
    {
        this.host = host;
        this.game = game;
    }

    /// <summary>Raised for each purchase.</summary>
    public event Action<UnitModel>? Bought;

    /// <summary>To be called once a frame.</summary>
    public void Act()
    {
        using var scope = host.Enter();

        if (!IsPlaying || host.Clock.Time < nextLook)
        {
            return;
        }

        nextLook = host.Clock.Time + SecondsBetweenPurchases;

        if (ChooseUpgrade() is { } unit)
        {
            unit.Buy(spendMoney: true);
            Bought?.Invoke(unit);
        }
    }

    private bool IsPlaying => game.Context.Injector.Get<AppStateModel>().IsInitialized;

    private UnitModel? ChooseUpgrade() =>
        game.Context.GetEnvironmentModel().Units
            .Where(unit => unit.Group is UpgradeGroups.GoldMine or UpgradeGroups.GoldRefinery
                or UpgradeGroups.GoldMineWarehouse)
            .Where(unit => unit.CanBuy())
            .MinBy(unit => unit.UpgradeCost);
}

namespace Shaftwell.Rewards;

/// <summary>Knows who decides what a reward really is, and who then gives it. Both go by its exact kind.</summary>
internal sealed class Grants(Injector injector)
{
    private readonly List<IRewardHandler> handlers =
    [
        new FastForwardRewardHandler(),
        new ChestRewardHandler(),
        new ComboRewardHandler(),
        new AnimatedChestRewardHandler(),
        new CurrencyRewardHandler(),
        new CurrencyTetrisBagHandler(),
        new ManagerCardsRewardHandler(),
        new VipUpgradeRewardHandler(),
        new XmasPackRewardHandler(),
    ];

    private readonly IRewardResolver[] resolvers =
    [
        new ManagerCardsRewardResolver(),
        new ComboRewardResolver(),
        new AnimatedChestRewardResolver(),
        new CurrencyRewardTetrisBagResolver(),
    ];

    /// <returns>Whether it was not there yet.</returns>
    public bool Add(IRewardHandler handler)
    {
        if (handlers.Contains(handler))
        {
            return false;
        }

        handlers.Add(handler);
        return true;
    }

    public RewardUnitBase Resolve(RewardUnitBase reward) =>
        Array.Find(resolvers, resolver => resolver.Type == reward.GetType()) is { } match
            ? Inject(match).Execute(reward) ?? reward
            : reward;

    public void Give(RewardUnitBase reward, bool showSfx)
    {
        // All parts of a grant have been decided together; the next grant begins afresh.
        Array.ForEach(resolvers, static resolver => resolver.Release());

        if (handlers.Find(handler => handler.Type == reward.GetType()) is { } match)
        {
            Inject(match).Execute(reward, showSfx);
        }
        else
        {
            Journal.Error($"No handler found for reward type {reward.GetType().Name}");
        }
    }

    /// <summary>Only when there is something to grant: what it takes knows the whole game, and that needs a wallet first.</summary>
    private T Inject<T>(T worker)
        where T : class
    {
        injector.Inject(worker);
        return worker;
    }
}

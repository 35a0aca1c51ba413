using Engine.Scene;
using Shaftwell;
using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>A window for a player who has watched some videos.</summary>
internal static class OpenedBonus
{
    /// <param name="window">The window.</param>
    /// <param name="watch">What he has got for them.</param>
    public static SceneObject Open(Type window, Action<GameRoot> watch)
    {
        var game = OpenedWindow.Start();
        var player = game.Get<IMiningPlayerModel>();
        (player.Level, player.Coins) = (5, 1e6);
        watch(game);
        game.Get<OpenWindowSignal>().Dispatch(WindowExamples.For(window));
        return new SceneObject("Bonus");
    }

    /// <summary>The sale after some videos and purchases.</summary>
    public static SceneObject OpenSale(Type window, int videos, int purchases) => Open(window, game =>
    {
        var sale = game.Get<UpgradesSaleRvBonusService>();
        Repeat(videos, sale.Claim);
        sale.TryConsume(purchases);
    });

    public static SceneObject OpenIncome(int videos) => Open(typeof(IncomeMultiplierView), game =>
        Repeat(videos, game.Get<IncomeMultiplierRVBonusService>().Claim));

    private static void Repeat(int times, Action action)
    {
        for (var i = 0; i < times; i++)
        {
            action();
        }
    }
}

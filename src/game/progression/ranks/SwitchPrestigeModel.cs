using Shaftwell.Production;

namespace Shaftwell.Progression;

/// <summary>What is on the site when a new rank begins, and begins anew with it.</summary>
public static class SwitchPrestigeModel
{
    /// <summary>A part that fails is told in the log: nobody may lose his chest and his missions by it.</summary>
    public static void Restart()
    {
        foreach (var order in Enum.GetValues<RestartOrder>())
        {
            Host.Current.Scene.ListOf<IBaseStats>().Call(order, RestartInOrder, "restart");
        }
    }

    private static void RestartInOrder(IBaseStats part, RestartOrder order)
    {
        if (part.RestartOrder == order)
        {
            part.Restart();
        }
    }
}

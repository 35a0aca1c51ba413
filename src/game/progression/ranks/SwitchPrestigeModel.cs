using Engine;
using Shaftwell.Production;

namespace Shaftwell.Progression;

/// <summary>What is on the site when a new rank begins, and begins anew with it.</summary>
public static class SwitchPrestigeModel
{
    public static void Restart()
    {
        foreach (var part in Host.Current.Scene.ListOf<IBaseStats>().Running().OrderBy(part => part.RestartOrder))
        {
            part.Restart();
        }
    }
}

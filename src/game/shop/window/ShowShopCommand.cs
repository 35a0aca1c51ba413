using Contexts.Commands;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Opens the shop for windows that don't know it.</summary>
public sealed class ShowShopCommand(OpenWindowSignal openWindowSignal, string path) : Command
{
    public override void Execute() =>
        openWindowSignal.Dispatch<ShopView>(QueueOptions.Force, new ShopViewOptions { Path = path });
}

using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Opens the shop for windows that don't know it.</summary>
public sealed class ShowShopCommand : Command
{
    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    [Inject]
    public string Path { get; set; } = "";

    public override void Execute() =>
        OpenWindowSignal.Dispatch<ShopView>(QueueOptions.Force, new ShopViewOptions { Path = Path });
}

using Contexts.Commands;
using Contexts.Injection;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Offers more of a currency to a player who has too little of it.</summary>
public sealed class NotEnoughCommand : Command
{
    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    [Inject]
    public CurrencyType Currency { get; set; }

    public override void Execute()
    {
        var popup = Currency switch
        {
            CurrencyType.Hard => OpenWindowRequest.For<NotEnoughMineCashPopup>(QueueOptions.Force),
            CurrencyType.Prestige => OpenWindowRequest.For<NotEnoughTokensPopup>(QueueOptions.Force),

            // Prices in coins turn red by themselves.
            CurrencyType.Soft => null,
        };

        if (popup != null)
        {
            OpenWindowSignal.Dispatch(popup);
        }
    }
}

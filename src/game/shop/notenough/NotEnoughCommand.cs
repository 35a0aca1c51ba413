using Contexts.Commands;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Offers more of a currency to a player who has too little of it.</summary>
public sealed class NotEnoughCommand(OpenWindowSignal openWindowSignal, CurrencyType currency) : Command
{
    public override void Execute()
    {
        var popup = currency switch
        {
            CurrencyType.Hard => OpenWindowRequest.For<NotEnoughMineCashPopup>(QueueOptions.Force),
            CurrencyType.Prestige => OpenWindowRequest.For<NotEnoughTokensPopup>(QueueOptions.Force),

            // Prices in coins turn red by themselves.
            CurrencyType.Soft => null,
        };

        if (popup != null)
        {
            openWindowSignal.Dispatch(popup);
        }
    }
}

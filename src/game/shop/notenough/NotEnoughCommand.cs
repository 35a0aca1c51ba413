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

    public override void Execute() => OpenWindowSignal.Dispatch(new OpenWindowRequest
    {
        Type = Currency switch
        {
            CurrencyType.Hard => typeof(NotEnoughMineCashPopup),
            CurrencyType.Prestige => typeof(NotEnoughTokensPopup),

            // Prices in coins turn red by themselves.
            CurrencyType.Soft => null,
        },
        QueueOptions = QueueOptions.Force,
    });
}

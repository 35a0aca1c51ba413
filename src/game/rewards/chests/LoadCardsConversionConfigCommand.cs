using Shaftwell.Core;

namespace Shaftwell.Rewards;

public sealed class LoadCardsConversionConfigCommand(CardsConversionModel cardsConversionModel)
    : LoadDocumentCommand<CardsConversionConfig>("cards_conversion")
{
    protected override void Take(CardsConversionConfig document) => cardsConversionModel.Config = document;
}

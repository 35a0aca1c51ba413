using Contexts.Injection;
using Shaftwell.Core;

namespace Shaftwell.Rewards;

public sealed class LoadCardsConversionConfigCommand() : LoadDocumentCommand<CardsConversionConfig>("cards_conversion")
{
    [Inject]
    public CardsConversionModel CardsConversionModel { get; set; } = null!;

    protected override void Take(CardsConversionConfig document) => CardsConversionModel.Config = document;
}

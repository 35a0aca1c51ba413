using Contexts.Commands;
using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>Begins with the offers, and opens them if the configuration wants that.</summary>
public sealed class InitOfferCommand(
    OffersService offersService,
    OfferWindows offerWindows,
    OffersCalendarModel offersCalendarModel,
    RenewableService renewableService,
    ITutorialService tutorialService,
    ShopCatalog shopCatalog,
    CoroutineProvider coroutineProvider,
    SaveService saves)
    : Command
{
    /// <summary>How many frames the store has to tell its prices.</summary>
    private const int Patience = 120;

    public override void Execute()
    {
        saves.Keep("RenewableOffers.data", renewableService.Save, renewableService.Restore).When(renewableService.Update);
        offersService.Init();
        offerWindows.Begin();

        if (offersCalendarModel.IsAutoShowing && !tutorialService.IsRunning)
        {
            coroutineProvider.StartCoroutine(WaitForIAP());
        }
    }

    private IEnumerator<Wait> WaitForIAP()
    {
        for (var frame = 0; frame < Patience && !shopCatalog.IsInit; frame++)
        {
            yield return Wait.EndOfFrame;
        }

        if (shopCatalog.IsInit && !tutorialService.IsRunning)
        {
            offerWindows.OpenOffers();
        }
        else
        {
            Journal.Warning($"{nameof(InitOfferCommand)} {nameof(WaitForIAP)}: "
                + $"TutorialService.IsRunning:{tutorialService.IsRunning}, ShopCatalog.IsInit:{shopCatalog.IsInit}");
        }
    }
}

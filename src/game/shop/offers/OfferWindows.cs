using Shaftwell.Core;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>Opens the windows of offers: when the player wants to see one, and by themselves when he has time.</summary>
public sealed class OfferWindows(
    OffersService offers,
    ShopCatalog shopCatalog,
    Gates gates,
    ITutorialService tutorialService,
    PlayTime playTime,
    CoroutineProvider coroutineProvider,
    OpenWindowSignal openWindowSignal,
    IMiningWindowService windowService)
{
    private const double SecondsBetweenOffers = 240;

    public void Begin() => gates.WhenOpen(OffersService.FirstRank, CheckConditionHandler);

    /// <summary>Opens all that there is now, one after the other. The player has time to play before each of them.</summary>
    public void OpenOffers()
    {
        if (offers.OffersUnlocked)
        {
            coroutineProvider.StartCoroutine(OpenInTurn());
        }
    }

    /// <summary>The player wants to see it.</summary>
    public void OpenOfferPopup(Offer offer)
    {
        if (RequestPopup(offer) is { } request)
        {
            openWindowSignal.Dispatch(request);
        }
    }

    /// <summary>Who has yet to learn something is shown what there is as soon as he has; the others find the buttons.</summary>
    private void CheckConditionHandler()
    {
        if (!offers.OffersUnlocked)
        {
            tutorialService.OnQueueEmptyEvent.Add(CheckTutorialsHandler);
        }
    }

    private void CheckTutorialsHandler()
    {
        if (offers.OffersUnlocked)
        {
            tutorialService.OnQueueEmptyEvent.Remove(CheckTutorialsHandler);
            offers.CheckForNewOffer();
            OpenOffers();
        }
    }

    private IEnumerator<Wait> OpenInTurn()
    {
        yield return Wait.Until(() => playTime.WelcomesOffers);

        if (TryOpen(offers.GetCurrentOffer(), isAutomatic: true))
        {
            // He may look at it for long. His time begins when he is back on his site.
            yield return Wait.Until(() => playTime.WelcomesOffers);
            yield return Wait.Seconds(SecondsBetweenOffers);
            yield return Wait.Until(() => playTime.WelcomesOffers);
        }

        OpenSpecialOfferPopup();
    }

    private void OpenSpecialOfferPopup() => TryOpen(offers.GetSpecialOffer(), isAutomatic: false);

    private bool TryOpen(Offer? offer, bool isAutomatic)
    {
        if (offer == null || RequestPopup(offer, isAutomatic) is not { } request)
        {
            return false;
        }

        windowService.OpenInTurn(request);
        playTime.Begin();
        return true;
    }

    /// <param name="offer">What the window is about.</param>
    /// <param name="isAutomatic">Whether it counts as opened by the game, and not by the player.</param>
    private OpenWindowRequest? RequestPopup(Offer offer, bool isAutomatic = false)
    {
        if (shopCatalog.GetShopItem(offer.Bundle.Id) is not { } item)
        {
            Journal.Error($"Special offer shop item not found! Offer id: {offer.OfferData.Id}");
            return null;
        }

        return OpenWindowRequest.For<SimpleOfferView>(
            QueueOptions.Queued,
            new OfferWindowOptions
            {
                Offer = offer,
                ShopItem = item,
                IsAutomatic = isAutomatic,
                IsWanted = () => offer == offers.GetCurrentOffer() || offer == offers.GetSpecialOffer(),
            },
            new BaseOptions { AllowToDuplicate = true, IsCustomContainer = true });
    }
}

using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>Shows an offer on the screen for as long as the player can have it, and opens it.</summary>
/// <param name="stack">Where it stands with the others.</param>
/// <param name="find">Says what is offered now, if anything is.</param>
public class OfferButtonView(OfferStack stack, Tone tone, Func<OffersService, Offer?> find) : StartedView
{
    private readonly DealButton button = stack.AddOffer(tone);

    [Inject] public OffersService OffersService { get; set; } = null!;
    [Inject] public OfferWindows OfferWindows { get; set; } = null!;
    [Inject] public OfferTimerService OfferTimerService { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(button.Control.Clicked, OpenPopup);
        Follow(OfferTimerService.Ticked, Refresh);
        Refresh();
    }

    private void Refresh()
    {
        var offer = find(OffersService);
        stack.Show(button, offer?.TimeLeft);

        if (offer != null)
        {
            button.Icon = new Sprite("icons", offer.OfferData.SpriteKey);
            button.Note = OfferTimerService.GetOfferTime(offer);
        }
    }

    private void OpenPopup()
    {
        if (find(OffersService) is { } offer)
        {
            OfferWindows.OpenOfferPopup(offer);
        }
    }
}

/// <summary>The same for what each player is offered once.</summary>
public sealed class SpecialOfferButtonView(OfferStack stack)
    : OfferButtonView(stack, Tones.Purple, static service => service.GetSpecialOffer());

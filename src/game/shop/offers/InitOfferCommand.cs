using Contexts.Commands;
using Contexts.Injection;
using Engine.Log;
using Engine.Time;
using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Shop;

/// <summary>Begins with the offers, and opens them if the configuration wants that.</summary>
public sealed class InitOfferCommand : Command
{
    /// <summary>How many frames the store has to tell its prices.</summary>
    private const int Patience = 120;

    [Inject]
    public OffersService OffersService { get; set; } = null!;

    [Inject]
    public OffersCalendarModel OffersCalendarModel { get; set; } = null!;

    [Inject]
    public RenewableService RenewableService { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public ShopCatalog ShopCatalog { get; set; } = null!;

    [Inject]
    public CoroutineProvider CoroutineProvider { get; set; } = null!;

    [Inject]
    public SaveService Saves { get; set; } = null!;

    public override void Execute()
    {
        Saves.Keep("RenewableOffers.data", RenewableService.Save, RenewableService.Restore).When(RenewableService.Update);
        OffersService.Init();

        if (OffersCalendarModel.IsAutoShowing && !TutorialService.IsRunning)
        {
            CoroutineProvider.StartCoroutine(WaitForIAP());
        }
    }

    private IEnumerator<Wait> WaitForIAP()
    {
        for (var frame = 0; frame < Patience && !ShopCatalog.IsInit; frame++)
        {
            yield return Wait.EndOfFrame;
        }

        if (ShopCatalog.IsInit && !TutorialService.IsRunning)
        {
            OffersService.OpenOffers();
        }
        else
        {
            Journal.Warning($"{nameof(InitOfferCommand)} {nameof(WaitForIAP)}: "
                + $"TutorialService.IsRunning:{TutorialService.IsRunning}, ShopCatalog.IsInit:{ShopCatalog.IsInit}");
        }
    }
}

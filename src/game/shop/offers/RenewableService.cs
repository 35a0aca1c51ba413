using System.Text.Json.Serialization;
using Wicker.Models;

namespace Shaftwell.Shop;

/// <summary>Remembers the last offer that the player has bought: most are sold to him once.</summary>
public sealed class RenewableService : Model
{
    private Renewable last = new(default, default, WasBought: false);

    /// <summary>Whether he has bought something while the current offer runs.</summary>
    public bool WasBought =>
        last.WasBought && last.StartDate <= Host.Current.Clock.UtcNow && Host.Current.Clock.UtcNow <= last.EndDate;

    public void Restore(Renewable save) => last = save;

    public Renewable Save() => last;

    /// <summary>Whether he must not be offered it again.</summary>
    public bool NeedToDisable(Offer offer) => WasBought && !offer.Renewable;

    public void Remember(Offer offer)
    {
        last = new Renewable(offer.StartDate, offer.EndDate, WasBought: true);
        Update.Raise("bought");
    }
}

/// <summary>The file "RenewableOffers.data": how long the offer ran that was bought last.</summary>
public sealed record Renewable(
    [property: JsonRequired] DateTime StartDate,
    [property: JsonRequired] DateTime EndDate,
    [property: JsonRequired] bool WasBought);

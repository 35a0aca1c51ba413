namespace Shaftwell.Production;

/// <summary>Tells whoever answers purchases that a unit was bought, in whichever window it was.</summary>
public static class TemporaryEventProvider
{
    private static readonly PerHost<Event<UnitModel>> BuyUnitModelEvent = new(static () => new Event<UnitModel>());

    public static Event<UnitModel> OnBuyUnitModelEvent => BuyUnitModelEvent.Value;
}

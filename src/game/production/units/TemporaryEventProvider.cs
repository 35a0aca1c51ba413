namespace Shaftwell.Production;

/// <summary>Tells scene components, which know no units, that one was bought.</summary>
public static class TemporaryEventProvider
{
    private static readonly PerHost<Event<UnitModel>> BuyUnitModelEvent = new(static () => new Event<UnitModel>());

    public static Event<UnitModel> OnBuyUnitModelEvent => BuyUnitModelEvent.Value;
}

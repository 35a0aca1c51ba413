using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>Makes the values that are read like units but never bought.</summary>
public sealed class ImitativeModelsMakerService(EnvironmentModel environment, ExchangeModel exchange)
{
    /// <summary>To be called when the bought units are registered and the exchange rates known.</summary>
    public List<ImitativeUnitModel> Construct() =>
    [
        .. Line.All.OrderBy(line => line.Rate)
            .Select(line => MakeImitative(ExchangeCoinsTrading, line.Rate, exchange.GetRate(line.Product))),

        // Where no building sells more, vehicles hurry for a second.
        .. Fleet.All.Select(fleet => fleet.Acceleration)
            .Where(type => UnitKind.Find(type) == null)
            .Select(type => MakeConstant(1, 1, type)),
        MakeConstant(Fleet.UnboughtSpeed, 2.5, DiamondMineDumpersSpeed),
    ];

    public ImitativeUnitModel MakeImitative(
        UpgradeTypes imitativeTarget,
        UpgradeTypes imitativeType,
        float abilityMultiplier) =>
        new(environment.GetUnitModel(imitativeTarget), imitativeType, KeyOf(imitativeType), abilityMultiplier);

    public ImitativeUnitModel MakeConstant(
        double constantAbility,
        double constantMaxAbility,
        UpgradeTypes imitativeType) =>
        new(constantAbility, constantMaxAbility, imitativeType, KeyOf(imitativeType));

    private static string KeyOf(UpgradeTypes type) => $"imitative_{type}";
}

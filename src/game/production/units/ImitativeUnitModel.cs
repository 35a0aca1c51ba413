namespace Shaftwell.Production;

/// <summary>
/// A value that is read like a unit but never bought: it follows another unit's ability, or stays as it is. It has no
/// levels, and whoever asks for them has taken the wrong unit.
/// </summary>
public sealed class ImitativeUnitModel : UnitModel
{
    private readonly UnitModel? imitateTarget;
    private readonly float abilityMultiplier = 1;
    private readonly double constantAbility;
    private readonly double constantMaxAbility;

    /// <summary>Follows another unit; without one it stays at 0.</summary>
    public ImitativeUnitModel(
        UnitModel? imitateTarget,
        UpgradeTypes imitativeType,
        string regKey,
        float abilityMultiplier = 1)
    {
        this.imitateTarget = imitateTarget;
        this.abilityMultiplier = abilityMultiplier;
        Type = imitativeType;
        Key = regKey;
        Variation = UnitModelVariations.Imitative;
    }

    /// <summary>Keeps one ability.</summary>
    public ImitativeUnitModel(
        double constantAbility,
        double constantMaxAbility,
        UpgradeTypes imitativeType,
        string regKey)
    {
        this.constantAbility = constantAbility;
        this.constantMaxAbility = constantMaxAbility;
        Type = imitativeType;
        Key = regKey;
        Variation = UnitModelVariations.Constant;
    }

    public override UpgradeTypes Type { get; }

    public override UnitModelVariations Variation { get; }

    public override double LastingAbility =>
        imitateTarget?.LastingAbility * abilityMultiplier * AbilityBoostProvider.Lasting ?? base.LastingAbility;

    public override double MaxAbility
    {
        get
        {
            if (Variation == UnitModelVariations.Constant)
            {
                return Multiplied(constantMaxAbility);
            }

            Journal.Error($"Shouldn't be called in {nameof(ImitativeUnitModel)} of Variation {Variation}");
            return 0;
        }
    }

    public override UnitConfig Config
    {
        get => Refuse<UnitConfig>(null!);
        set => Refuse();
    }

    public override int Level
    {
        get => Refuse(0);
        set => Refuse();
    }

    public override string UpgradeName
    {
        get => Refuse("");
        set => Refuse();
    }

    public override string Description
    {
        get => Refuse("");
        set => Refuse();
    }

    public override string ImageSrc
    {
        get => Refuse("");
        set => Refuse();
    }

    public override int MaxLevel => Refuse(0);

    public override int InitialLevel => Refuse(0);

    public override double UpgradeCost => Refuse(0);

    public override double PrevAbility => Refuse(0);

    public override double NextAbility => Refuse(0);

    public override int NextTier => Refuse(0);

    public override UnitStateModel State => Refuse<UnitStateModel>(null!);

    public override bool IsMax => Refuse(true);

    /// <summary>Whether it grows with another unit.</summary>
    public bool Imitates(UnitModel unit) => unit == imitateTarget;

    public override void SetInitialLevel(int initialLevel) => Refuse();

    public override int StartTier() => Refuse(0);

    public override int LevelInTier(int targetTier) => Refuse(0);

    public override int AmountInTiers(int targetTier) => Refuse(0);

    public override float Progress(int targetTier) => Refuse(0);

    public override bool IsTierFinished(int targetTier) => Refuse(false);

    public override bool CanBuy() => Refuse(false);

    public override bool Buy(bool spendMoney) => Refuse(false);

    public override void PostConstruct()
    {
        FollowManagers();
        imitateTarget?.Update.Add(BaseUpdateHandler);
        AbilityBoostProvider.OnChange.Add(Refresh);
        RecalculateAbilityValues();
    }

    protected override void RecalculateAbilityValues() =>
        Ability = Multiplied(imitateTarget?.Ability * abilityMultiplier ?? constantAbility);

    private static T Refuse<T>(T answer)
    {
        Journal.Error($"Shouldn't be called in {nameof(ImitativeUnitModel)}");
        return answer;
    }

    private static void Refuse() => Refuse(0);

    private void BaseUpdateHandler(string change)
    {
        RecalculateAbilityValues();
        Update.Raise(change);
    }
}

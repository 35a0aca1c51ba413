using Wicker.Models;
using Wicker.Tools;

namespace Shaftwell.Production;

/// <summary>
/// One upgrade of one building part: the speed of an excavator, the size of a lorry, the number of dumpers. Its level
/// decides what it can do; managers and boosters multiply that, and they change the price of the next level.
/// </summary>
public class UnitModel : Model, IBoostable
{
    /// <summary>The unit has another level.</summary>
    public const string NewLevel = "level";

    private static readonly UnitStateModel Unknown = new(0, 0, 0);

    private readonly List<UnitStateModel> states = [];
    private readonly BoostModifierProvider costBoostProvider = new();
    private UnitTiers tiers = new([]);
    private StaffEffects staff = new(UpgradeTypes.None, UpgradeGroups.WithoutGroup);
    private int level;

    [Inject] public IRewardService RewardService { get; set; } = null!;
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public ITriggerService TriggerService { get; set; } = null!;
    [Inject] public UpgradeTriggerSignal UpgradeTriggerSignal { get; set; } = null!;

    /// <summary>The unit's name in configuration and save files.</summary>
    public string Key { get; set; } = "";

    /// <summary>What that name stands for; only what can be bought has one.</summary>
    public UnitKind? Kind { get; set; }

    public virtual UpgradeTypes Type => Kind?.Type ?? UpgradeTypes.None;

    /// <summary>The building that sells it.</summary>
    public UpgradeGroups Group => Kind?.Group ?? UpgradeGroups.WithoutGroup;

    public virtual UnitConfig Config { get; set; } = new();

    public virtual UnitModelVariations Variation => UnitModelVariations.Upgradable;

    public virtual int MaxLevel => states.Count - 1;

    /// <summary>The level of a new game, below which no saved one can fall.</summary>
    public virtual int InitialLevel { get; private set; }

    /// <summary>What the unit does at its level, with managers and boosters.</summary>
    public double Ability { get; protected set; }

    /// <summary>The same without the boosters that run out by themselves.</summary>
    public virtual double LastingAbility => Ability / AbilityBoostProvider.Value * AbilityBoostProvider.Lasting;

    /// <summary>The ability of the level before, 0 at level 0.</summary>
    public virtual double PrevAbility { get; private set; }

    /// <summary>The ability of the next level, 0 at the last one.</summary>
    public virtual double NextAbility { get; private set; }

    public virtual double MaxAbility { get; private set; }

    /// <summary>What the next level costs now, 0 at the last level.</summary>
    public virtual double UpgradeCost { get; private set; }

    /// <summary>Every level, from 0 on.</summary>
    public IReadOnlyList<UnitStateModel> States => states;

    /// <summary>What the configuration says about the current level.</summary>
    public virtual UnitStateModel State => states.ElementAtOrDefault(level) ?? Unknown;

    /// <summary>The tier of the next level, -1 at the last one.</summary>
    public virtual int NextTier => Next?.Tier ?? -1;

    public virtual bool IsMax => Next == null;

    /// <summary>Any level outside the unit's own is ignored.</summary>
    public virtual int Level
    {
        get => level;
        set
        {
            if (value < 0 || value == level || value >= states.Count)
            {
                return;
            }

            level = value;
            Recalculate();
            Update.Raise(NewLevel);
        }
    }

    /// <summary>The text key of the unit's title.</summary>
    public virtual string UpgradeName
    {
        get;
        set => Change(ref field, value, "upgrade_name");
    } = "";

    /// <summary>The text key of what the unit does.</summary>
    public virtual string Description
    {
        get;
        set => Change(ref field, value, "description");
    } = "";

    /// <summary>The name of the unit's icon.</summary>
    public virtual string ImageSrc
    {
        get;
        set => Change(ref field, value, "image_src");
    } = "";

    protected BoostModifierProvider AbilityBoostProvider { get; } = new();

    private UnitStateModel? Previous => states.ElementAtOrDefault(level - 1);

    private UnitStateModel? Next => states.ElementAtOrDefault(level + 1);

    /// <summary>Sets the level of a new game, before the unit is registered.</summary>
    public virtual void SetInitialLevel(int initialLevel)
    {
        level = initialLevel;
        InitialLevel = initialLevel;
    }

    /// <summary>Works out every level once the configuration is set.</summary>
    [PostConstruct]
    public virtual void PostConstruct()
    {
        tiers = new UnitTiers(Config.Tiers);
        FollowManagers();
        states.AddRange(tiers.TierOfEachLevel().Select(StateOf));
        Recalculate();
        AbilityBoostProvider.OnChange.Add(Refresh);
        costBoostProvider.OnChange.Add(Refresh);
    }

    public BoostModifierProvider? GetBoost(BoosterTargets target) => target switch
    {
        BoosterTargets.Value => AbilityBoostProvider,
        BoosterTargets.Price => costBoostProvider,
        _ => null,
    };

    /// <summary>Whether there is a next level and the coins for it. What a tier forbids is up to the seller.</summary>
    public virtual bool CanBuy() => !IsMax && PlayerModel.Coins >= UpgradeCost;

    /// <summary>Raises the level by one and tells missions, tutorials and alerts.</summary>
    /// <param name="spendMoney">Whether the player pays; otherwise the level is a present.</param>
    public virtual bool Buy(bool spendMoney)
    {
        if (spendMoney)
        {
            if (!CanBuy())
            {
                Journal.Error("Cant buy. You should not call Buy() function if !CanBuy()");
                return false;
            }

            RewardService.TryWithdrawCoins(UpgradeCost);
        }

        Level++;
        TriggerService.Track(TriggerType.Buy, Type.ToString());
        TriggerService.Track(TriggerType.Buy, Group.ToString());
        TemporaryEventProvider.OnBuyUnitModelEvent.Raise(this);
        UpgradeTriggerSignal.Dispatch();
        return true;
    }

    /// <summary>The place of the first tier that has levels, -1 without one.</summary>
    public virtual int StartTier() => Config.Tiers.FindIndex(static levels => levels > 0);

    /// <summary>How many levels the unit is above the beginning of a tier.</summary>
    /// <param name="targetTier">The tier; a negative one means the current one.</param>
    public virtual int LevelInTier(int targetTier) =>
        Level - tiers.StartOf(targetTier < 0 ? State.Tier : targetTier);

    /// <summary>How many levels the player has bought.</summary>
    public int Bought => Math.Max(0, Level - InitialLevel);

    /// <summary>In how many tiers the player has bought the last level.</summary>
    public int TiersCompleted => Enumerable.Range(InitialLevel + 1, Bought)
        .Count(bought => bought == MaxLevel || states[bought + 1].Tier != states[bought].Tier);

    /// <summary>The last level of a tier, or of the current one if there is no such tier.</summary>
    public virtual int AmountInTiers(int targetTier) => tiers.StartOf(TierOrCurrent(targetTier) + 1) - 1;

    /// <summary>How much of a tier is bought, from 0 to 1.</summary>
    public virtual float Progress(int targetTier)
    {
        var tier = TierOrCurrent(targetTier);
        var steps = tiers.LevelsOf(tier) - 1;

        // A tier with a single level is bought with that.
        return steps > 0 ? (float)(Level - tiers.StartOf(tier)) / steps : IsTierFinished(tier) ? 1 : 0;
    }

    /// <summary>Whether the unit has reached the last level of a tier.</summary>
    /// <param name="targetTier">The tier; one below 1 means the current one.</param>
    public virtual bool IsTierFinished(int targetTier)
    {
        var tier = targetTier < 1 ? State.Tier : targetTier;
        var levels = tiers.LevelsOf(tier);
        return levels >= 1 && LevelInTier(tier) >= levels - 1;
    }

    /// <summary>Whether nothing of a tier is left to buy, or there never was anything.</summary>
    public bool IsPast(int tier) => State.Tier > tier || IsTierFinished(tier);

    /// <summary>How many levels the player can still buy before he has finished a tier.</summary>
    public int LevelsLeftIn(int targetTier) =>
        IsMax || IsTierFinished(targetTier) ? 0 : AmountInTiers(targetTier) - Level;

    /// <summary>What those levels cost together.</summary>
    public double PriceOfLevelsLeftIn(int targetTier) => PriceOf(LevelsLeftIn(targetTier));

    /// <summary>What the next so many levels cost together, with today's discounts.</summary>
    public double PriceOf(int levels) => Discounted(states.Skip(Level + 1).Take(levels).Sum(static state => state.Price));

    /// <summary>What it will be able to do when it has risen by so many levels.</summary>
    public double AbilityAfter(int levels) => Multiplied(states[Math.Min(Level + levels, MaxLevel)].Ability);

    /// <summary>How many times as good it is as it was with another ability; seconds get fewer. What could do nothing then has no such figure: 1.</summary>
    public double TimesSince(double before) => before > 0 && Ability > 0 ? Math.Max(Ability / before, before / Ability) : 1;

    protected virtual void RecalculateAbilityValues()
    {
        Ability = Multiplied(State.Ability);
        PrevAbility = Multiplied(Previous?.Ability ?? 0);
        NextAbility = Multiplied(Next?.Ability ?? 0);
        MaxAbility = Multiplied(states[^1].Ability);
    }

    protected void FollowManagers()
    {
        staff = new StaffEffects(Type, Group);
        StaffHeadOffice.Instance.UpdateSkillEvent.Add(UpdateStaffSkill);
    }

    /// <summary>An ability with what managers and boosters make of it.</summary>
    protected double Multiplied(double ability) => ability * Factor(staff.OnAbility, AbilityBoostProvider);

    /// <summary>Announces a change that no level made.</summary>
    protected void Refresh()
    {
        Recalculate();
        Update.Raise("");
    }

    /// <summary>Without the crumbs of calculating: 30 % more than 160 are 208, and no sign may read 207.</summary>
    private static double Factor(double staffEffect, BoostModifierProvider boosters) => Math.Round(staffEffect * boosters.Value, 5);

    private double Discounted(double price) => price * Factor(staff.OnPrice, costBoostProvider);

    private void RecalculateCostValue() => UpgradeCost = Discounted(Next?.Price ?? 0);

    private void Recalculate()
    {
        RecalculateAbilityValues();
        RecalculateCostValue();
    }

    private UnitStateModel StateOf(int tier, int stateLevel) => new(
        tier,
        StringHelper.RoundIdle(Extract.Get(Config.Price, stateLevel), 2, 1),
        Extract.Get(Config.Ability, stateLevel));

    private int TierOrCurrent(int tier) => tier >= 1 && tier <= tiers.Count ? tier : State.Tier;

    private void Change(ref string field, string value, string name)
    {
        if (field != value)
        {
            field = value;
            Update.Raise(name);
        }
    }

    private void UpdateStaffSkill(UpgradeTypes skill)
    {
        if (staff.RecalculateStaffSkillEffect(skill))
        {
            Refresh();
        }
    }
}

namespace Shaftwell.Production;

/// <summary>
/// A manager. His first card hires him, further cards raise his level, and while he is assigned to his building he
/// multiplies the value of one kind of unit.
/// </summary>
public sealed class PersonModel
{
    public int Id { get; set; }

    public Event Update { get; } = new();

    /// <summary>The name of his portrait.</summary>
    public string SpriteKey { get; set; } = "";

    /// <summary>The text key of his name.</summary>
    public string Name { get; set; } = "";

    /// <summary>Whether his skill lowers a price or a duration, and is shown with a minus.</summary>
    public bool IsDecreaseSkillEffect { get; set; }

    public StaffSkill Skill { get; set; } = new();

    /// <summary>0 until he is hired.</summary>
    public int Level { get; set; }

    /// <summary>The player's rank from which chests hold his cards.</summary>
    public int RankRequired { get; set; }

    /// <summary>The cards in hand towards the next level.</summary>
    public int CardsCurrent { get; set; }

    /// <summary>Whether he works, and his skill counts.</summary>
    public bool Assign { get; set; }

    public Rarity Rarity { get; set; }

    /// <summary>The factor at each level, from 0 on.</summary>
    public float[] SkillEffect { get; set; } = [];

    /// <summary>The cards from each level to the next; the last entry only marks the end.</summary>
    public int[] CardsPerLevel { get; set; } = [];

    /// <summary>The cards that the next level takes.</summary>
    public int CardsLevelMax => CardsPerLevel.ElementAtOrDefault(Level);

    /// <summary>How many of his cards chests can still hold: those that are neither used up nor in hand.</summary>
    public int CardsBankLeft => CardsPerLevel.SkipLast(1).Sum() - CardsPerLevel.Take(Level).Sum() - CardsCurrent;

    public int MaxLevel => Math.Max(CardsPerLevel.Length - 1, 0);

    public bool IsLocked => Level <= 0 && CardsCurrent < 1;

    public bool IsUnlocked => Level > 0;

    public bool IsMaxLevel => Level >= MaxLevel;

    /// <summary>Whether he has a next level, and the cards for it.</summary>
    public bool IsReadyForUpgrade => !IsMaxLevel && CardsCurrent >= CardsLevelMax;

    public bool IsCardsLeft => CardsBankLeft > 0;

    /// <summary>By how much he changes a value, whether he raises or lowers it.</summary>
    public float Help => MathF.Abs(GetCurrentSkillEffect(true) - 1);

    /// <summary>Hires him if he is not hired yet.</summary>
    public void LevelUpStaff()
    {
        if (Level == 0)
        {
            Level = 1;
        }
    }

    public void BuyUpgrade()
    {
        CardsCurrent -= CardsLevelMax;
        Level++;
    }

    public void AssignStaff(bool isAssign) => Assign = isAssign;

    /// <summary>His effect one level below.</summary>
    /// <param name="isPercentage">Whether to answer with the factor itself, not with the change in percent.</param>
    public float GetPreviousSkillEffect(bool isPercentage) => EffectAt(Level - 1, isPercentage);

    /// <inheritdoc cref="GetPreviousSkillEffect"/>
    /// <summary>His effect now.</summary>
    public float GetCurrentSkillEffect(bool isPercentage) => EffectAt(Level, isPercentage);

    /// <inheritdoc cref="GetPreviousSkillEffect"/>
    /// <summary>His effect one level above.</summary>
    public float GetNextSkillEffect(bool isPercentage) => EffectAt(Level + 1, isPercentage);

    /// <summary>A factor as a change in percent: 1.1 is 10, 0.9 is -10.</summary>
    public int ConvertSkillEffectToValue(float skillEffect) => (int)MathF.Round((skillEffect - 1) * 100);

    private float EffectAt(int level, bool isPercentage) =>
        isPercentage ? SkillEffect[level] : ConvertSkillEffectToValue(SkillEffect[level]);
}

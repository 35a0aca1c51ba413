using Contexts.Injection;

namespace Wicker.Models;

/// <inheritdoc cref="IPlayerModel"/>
public class PlayerModel : Model, IPlayerModel
{
    private const double StartCoins = 5000;

    /// <summary>Smaller changes are noise of the calculation; income is paid in lumps.</summary>
    protected const double SmallestChange = 0.1f;

    private int level;
    private int experience;
    private double coins = StartCoins;
    private LevelRange? levelRange;

    [Inject] public LevelProvider LevelProvider { get; set; } = null!;

    public DoubleEvent ChangeEvent { get; } = new();

    public int Level
    {
        get => level;
        set
        {
            if (level == value)
            {
                return;
            }

            level = value;
            levelRange = LevelProvider.GetLevelRange(value);
            Experience = ExpLow;
            Update.Raise(nameof(Level));
        }
    }

    public int Experience
    {
        get => experience;
        set
        {
            if (experience == value)
            {
                return;
            }

            experience = value;
            Update.Raise(nameof(Progress));
            Update.Raise(nameof(Experience));
        }
    }

    public double Coins
    {
        get => coins;
        set
        {
            var delta = value - coins;

            if (Math.Abs(delta) < SmallestChange)
            {
                return;
            }

            coins = Math.Max(value, 0);
            Update.Raise(nameof(Coins));
            ChangeEvent.Raise(nameof(Coins), delta);
        }
    }

    /// <summary>A level beyond the table counts as complete, and so does one that asks for nothing.</summary>
    public float Progress => levelRange is { IsEmpty: false } range ? range.GetPercent(experience) : 1;

    public int ExpLow => levelRange?.LowerExp ?? 0;

    public int ExpHi => levelRange?.UpperExp ?? 0;

    public void SetProgress(float progress) => Experience = levelRange?.GetExp(progress) ?? experience;

    public virtual void Restore(IPlayerModel? restoreData)
    {
        if (restoreData == null)
        {
            return;
        }

        level = restoreData.Level;
        experience = restoreData.Experience;
        coins = restoreData.Coins;
        levelRange = LevelProvider.GetLevelRange(level);
        Update.Raise(Restored);
    }

    public bool TrySpend(int amount)
    {
        if (coins < amount)
        {
            return false;
        }

        Coins = coins - amount;
        return true;
    }

    public bool TryLevelUp()
    {
        if (Progress < 1)
        {
            return false;
        }

        LevelUp();
        return true;
    }

    public void LevelUp() => Level++;

    public void CoinsUp() => Coins += 100;

    [PostConstruct]
    public void FollowLevels() => LevelProvider.Update.Add(LevelProviderHandler);

    public void LevelProviderHandler(string name) => levelRange = LevelProvider.GetLevelRange(level);
}

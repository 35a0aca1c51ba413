using Wicker.Models;

namespace Shaftwell.Production;

/// <inheritdoc cref="IMiningPlayerModel"/>
public sealed class MiningPlayerModel : PlayerModel, IMiningPlayerModel
{
    /// <summary>What a new player has before he learns what gems are for.</summary>
    public const double FirstGems = 15;

    public double Hard
    {
        get;
        set => Change(ref field, value, nameof(Hard));
    }

    public double PrestigeCurrency
    {
        get;
        set => Change(ref field, value, nameof(PrestigeCurrency));
    }

    public bool EnableADS { get; set; } = true;

    public void DisableADS()
    {
        EnableADS = false;
        Update.Raise("ads");
    }

    public PlayerSave GetSave() => new()
    {
        Level = Level,
        Exp = Experience,
        Soft = Coins,
        Hard = Hard,
        PrestigeCurrency = PrestigeCurrency,
    };

    public void RestoreSave(PlayerSave save)
    {
        if (save is { Level: < 0 } or { Exp: < 0 } or { Soft: < 0 } or { Hard: < 0 } or { PrestigeCurrency: < 0 })
        {
            throw new InvalidDataException("Nobody owns less than nothing.");
        }

        // A new level sets the experience to its beginning.
        Level = save.Level;
        Experience = save.Exp;
        Hard = save.Hard;
        Coins = save.Soft;
        PrestigeCurrency = save.PrestigeCurrency;
    }

    /// <summary>Does nothing: this player comes back through <see cref="RestoreSave"/>.</summary>
    public override void Restore(IPlayerModel? restoreData)
    {
    }

    [PostConstruct]
    public void WelcomeNewPlayer()
    {
        if (Level < 1)
        {
            Hard = FirstGems;
        }
    }

    private void Change(ref double currency, double value, string name)
    {
        if (Math.Abs(value - currency) < SmallestChange)
        {
            return;
        }

        currency = Math.Max(value, 0);
        Update.Raise(name);
    }
}

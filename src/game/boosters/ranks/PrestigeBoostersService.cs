using Shaftwell.Core;
using Shaftwell.Progression;

namespace Shaftwell.Boosters;

/// <summary>Gives the player what his ranks bring him for good.</summary>
public sealed class PrestigeBoostersService(IBoostersService boostersService, Gates gates) : IRankBoosts
{
    private readonly List<PrestigeBooster> register = [];

    /// <summary>All that there are, in the order in which the player sees them.</summary>
    public IReadOnlyList<PrestigeBooster> Register => register;

    public void AddToRegister(PrestigeBooster booster)
    {
        booster.Last = register.FindLast(booster.AddsTo);
        register.Add(booster);
    }

    public void Initialize()
    {
        foreach (var booster in register)
        {
            boostersService.ValidateBooster(booster);
            gates.WhenOpen(new Gate(booster.UnlockAtLevel), () => RunBoosterIfNeed(booster));
        }
    }

    public int GetUnlockedAmount() => register.Count(static booster => booster.IsRunning);

    public IRankBoost? Find(int rank) => register.Find(booster => booster.UnlockAtLevel == rank);

    /// <summary>It may have run already when the game was closed.</summary>
    private void RunBoosterIfNeed(PrestigeBooster booster)
    {
        if (!booster.IsRunning)
        {
            boostersService.Activate(booster);
        }
    }
}

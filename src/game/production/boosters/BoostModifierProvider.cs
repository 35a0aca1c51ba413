namespace Shaftwell.Production;

/// <summary>The factor by which all running boosters together change one number of a model.</summary>
public sealed class BoostModifierProvider
{
    /// <summary>Of the boosters that run out by themselves.</summary>
    private float passing = 1;
    private float lasting = 1;

    /// <summary>Tells the model to compute its number again.</summary>
    public Event OnChange { get; } = new();

    /// <summary>1 while no booster runs.</summary>
    public float Value => lasting * passing;

    /// <summary>The same without the boosters that run out by themselves.</summary>
    public float Lasting => lasting;

    /// <param name="modifier">What to multiply by.</param>
    /// <param name="isPassing">Whether its booster runs out by itself.</param>
    public void ApplyModifier(float modifier, bool isPassing = false) => ChangeModifier(1, modifier, isPassing);

    public void CancelModifier(float modifier, bool notify, bool isPassing = false)
    {
        Replace(modifier, 1, isPassing);

        if (notify)
        {
            OnChange.Raise();
        }
    }

    public void ChangeModifier(float previousModifier, float newModifier, bool isPassing = false)
    {
        Replace(previousModifier, newModifier, isPassing);
        OnChange.Raise();
    }

    private void Replace(float previous, float next, bool isPassing)
    {
        ref var factor = ref isPassing ? ref passing : ref lasting;
        factor = factor / previous * next;
    }
}

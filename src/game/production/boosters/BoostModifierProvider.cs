using Engine.Events;

namespace Shaftwell.Production;

/// <summary>The factor by which all running boosters together change one number of a model.</summary>
public sealed class BoostModifierProvider
{
    private float passing = 1;

    /// <summary>Tells the model to compute its number again.</summary>
    public Event OnChange { get; } = new();

    /// <summary>1 while no booster runs.</summary>
    public float Value { get; private set; } = 1;

    /// <summary>The same without the boosters that run out by themselves.</summary>
    public float Lasting => Value / passing;

    /// <param name="modifier">What to multiply by.</param>
    /// <param name="isPassing">Whether its booster runs out by itself.</param>
    public void ApplyModifier(float modifier, bool isPassing = false)
    {
        Value *= modifier;
        passing *= isPassing ? modifier : 1;
        OnChange.Raise();
    }

    public void CancelModifier(float modifier, bool notify, bool isPassing = false)
    {
        Value /= modifier;
        passing /= isPassing ? modifier : 1;

        if (notify)
        {
            OnChange.Raise();
        }
    }

    public void ChangeModifier(float previousModifier, float newModifier, bool isPassing = false)
    {
        Value = Value / previousModifier * newModifier;
        passing = isPassing ? passing / previousModifier * newModifier : passing;
        OnChange.Raise();
    }
}

using Engine.Events;

namespace Shaftwell.Production;

/// <summary>The factor by which all running boosters together change one number of a model.</summary>
public sealed class BoostModifierProvider
{
    /// <summary>Tells the model to compute its number again.</summary>
    public Event OnChange { get; } = new();

    /// <summary>1 while no booster runs.</summary>
    public float Value { get; private set; } = 1;

    public void ApplyModifier(float modifier)
    {
        Value *= modifier;
        OnChange.Raise();
    }

    public void CancelModifier(float modifier, bool notify)
    {
        Value /= modifier;

        if (notify)
        {
            OnChange.Raise();
        }
    }

    public void ChangeModifier(float previousModifier, float newModifier)
    {
        Value = Value / previousModifier * newModifier;
        OnChange.Raise();
    }
}

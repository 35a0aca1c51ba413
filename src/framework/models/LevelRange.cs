using System.Diagnostics.CodeAnalysis;

namespace Wicker.Models;

/// <summary>The experience that belongs to one level.</summary>
public sealed class LevelRange(int level, int startExp, int finishExp)
{
    private readonly int length = finishExp - startExp;

    public int Level { get; } = level;

    public int LowerExp { get; } = startExp;

    public int UpperExp { get; } = finishExp;

    /// <summary>Whether the level is reached and left at once.</summary>
    public bool IsEmpty => length == 0;

    /// <summary>How much of the range the experience has covered. A range without length has no answer (NaN).</summary>
    public float GetPercent(int exp)
    {
        if (exp < LowerExp)
        {
            return 0;
        }

        return exp > UpperExp ? 1 : (float)(exp - LowerExp) / length;
    }

    /// <summary>Whether a level lies beyond the table.</summary>
    public static bool IsMax([NotNullWhen(false)] LevelRange? range) => range == null;

    public int GetExp(float percent) => percent switch
    {
        < 0 => LowerExp,
        > 1 => UpperExp,
        _ => (int)(LowerExp + length * percent),
    };
}

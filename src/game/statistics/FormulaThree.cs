namespace Shaftwell.Statistics;

/// <summary>Watches one loading place: more or bigger vehicles are needed when two leave it full in a row.</summary>
public sealed class FormulaThree
{
    private const int MaxTimes = 2;

    private int times;

    /// <summary>Whether vehicles are wanting. Once so, it stays so until one is bought or enlarged.</summary>
    public bool IsAlert => times >= MaxTimes;

    /// <summary>A full vehicle left.</summary>
    public void Entire() => times++;

    /// <summary>A vehicle left that had room.</summary>
    public void Partial()
    {
        if (!IsAlert)
        {
            Reset();
        }
    }

    public void Reset() => times = 0;
}

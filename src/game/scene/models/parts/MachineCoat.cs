namespace Shaftwell.Scene;

/// <summary>
/// How far a piece of a machine has come. It gets higher and a crown in turn, and keeps the colour of its machine, but has other edges each time.
/// </summary>
/// <param name="Ink">That colour.</param>
/// <param name="Turn">From 1.</param>
internal readonly record struct MachineCoat(Ink Ink, int Turn)
{
    /// <summary>Still higher ones would hide what is behind the machine.</summary>
    private const int MostStoreys = 2;

    /// <summary>From 0.</summary>
    public int Storeys => Math.Min(Turn / 2, MostStoreys);

    /// <summary>Whether something stands on top of it.</summary>
    public bool IsCrowned => Turn % 2 == 1;

    /// <summary>The colour of its edges.</summary>
    public Ink Trim => Paint.White.Enriched(Turn - 1);
}

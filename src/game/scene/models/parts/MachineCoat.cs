namespace Shaftwell.Scene;

/// <summary>How far a piece of a machine has come. It gets higher and keeps the colour of its machine, but its edges are richer each time.</summary>
/// <param name="Ink">That colour.</param>
/// <param name="Turn">From 1.</param>
internal readonly record struct MachineCoat(Ink Ink, int Turn)
{
    /// <summary>Still higher ones would hide what is behind the machine.</summary>
    private const int MostStoreys = 2;

    /// <summary>From 0.</summary>
    public int Storeys => Math.Min(Turn - 1, MostStoreys);

    /// <summary>The colour of its edges.</summary>
    public Ink Trim => Paint.White.Enriched(Turn - 1);
}

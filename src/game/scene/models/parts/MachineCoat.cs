namespace Shaftwell.Scene;

/// <summary>How far a piece of a machine has come. It gets higher and keeps the colour of its machine while its edges become golden; then it follows them.</summary>
/// <param name="Plain">That colour.</param>
/// <param name="Turn">From 1.</param>
internal readonly record struct MachineCoat(Ink Plain, int Turn)
{
    /// <summary>Still higher ones would hide what is behind the machine.</summary>
    private const int MostStoreys = 2;

    /// <summary>From 0.</summary>
    public int Storeys => Math.Min(Turn - 1, MostStoreys);

    /// <summary>The colour of its edges.</summary>
    public Ink Trim => Plain.Enriched(Turn);

    /// <summary>The colour of all else.</summary>
    public Ink Ink => Plain.Enriched(Turn, piece: 1);
}

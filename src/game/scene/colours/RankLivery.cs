using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// The colour that the machines of a rank wear. Miners begin anew with each rank, and the site is to look like a new one.
/// </summary>
public static class RankLivery
{
    /// <summary>None of them is the colour of a better vehicle. They come back in this order.</summary>
    private static readonly Colour[] Colours = [Paint.Livery.Colour, 0x3FA4F0, 0x8FCC3A, 0xF2659E];

    private static readonly PerHost<int> Worn = new(static () => 0);

    /// <summary>How many ranks there were before the one whose colour the site wears.</summary>
    public static int RanksBefore => Math.Max(0, Worn.Value - 1);

    /// <summary>Dresses the site within this call.</summary>
    public static void Wear(int rank)
    {
        Worn.Value = rank;
        var (wanted, usual) = (Colours[rank % Colours.Length], Paint.Livery.Colour);
        Livery.Now = new Colour(wanted.Red / usual.Red, wanted.Green / usual.Green, wanted.Blue / usual.Blue);
    }
}

namespace Shaftwell.Scene;

/// <summary>How a thing on a vehicle is painted when it has come so often: part by part, and when all are done, the first gets the next colour.</summary>
/// <param name="Round">From 1.</param>
/// <param name="Ink">Its first colour.</param>
/// <param name="Second">Takes turns with that.</param>
internal readonly record struct VehicleCoat(int Round, Ink Ink, Ink Second)
{
    /// <summary>From then on it becomes golden.</summary>
    private const int CoatsBeforeGold = 3;

    /// <summary>
    /// Each vehicle of a fleet keeps two of them for all of its parts, and so it looks like one machine, and like no other. With each rank they
    /// move on.
    /// </summary>
    private static readonly Ink[] Colours =
        [Paint.Helmet, Palette.Gold.Noble, Palette.Gold.Warm, Palette.Gold.Cool, Paint.Sky];

    /// <param name="round">From 1.</param>
    /// <param name="vehicle">Its place in its fleet, from 0.</param>
    public static VehicleCoat Of(int round, int vehicle)
    {
        var first = RankLivery.RanksBefore + vehicle;
        return new(round, Colours[first % Colours.Length], Colours[(first + 2) % Colours.Length]);
    }

    /// <summary>Those parts that have come already, with their colours.</summary>
    /// <param name="count">How many there are in the end.</param>
    public IEnumerable<(int Part, Ink Ink)> Parts(int count)
    {
        for (var part = 0; part < Math.Min(Round, count); part++)
        {
            var coats = (Round + count - 1 - part) / count;
            yield return (part, coats % 2 == 0 ? Second : coats > CoatsBeforeGold ? Paint.Gold : Ink);
        }
    }
}

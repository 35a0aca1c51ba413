namespace Shaftwell.Scene;

/// <summary>What a part of a vehicle looks like when it has come so often.</summary>
/// <param name="Round">From 1.</param>
/// <param name="Ink">Of most of it.</param>
internal readonly record struct VehicleCoat(int Round, Ink Ink)
{
    /// <summary>So often all parts come before the vehicle is as large as it can be.</summary>
    private const int Rounds = 12;

    private const int MostStoreys = 3;

    /// <summary>So many of them fit around a bed.</summary>
    public const int Bands = 3;

    /// <summary>
    /// Each vehicle of a fleet keeps one of them for all of its parts, and so it looks like one machine, and like no other. With each rank they
    /// move on.
    /// </summary>
    private static readonly Ink[] Colours =
        [Paint.Helmet, Palette.Gold.Noble, Palette.Gold.Warm, Palette.Gold.Cool, Paint.Sky];

    /// <summary>From 0 to 1. It takes the same step whenever the rounds have doubled: most players see only the first ones.</summary>
    public float Growth => MathF.Min(MathF.Log(Round) / MathF.Log(Rounds), 1);

    /// <summary>Which gear it brings, from 1; 0 is none.</summary>
    public int Gear => Round == 1 ? 0 : 1 + ((Round - 2) % VehicleGear.Count);

    /// <summary>How much of that: it comes back larger.</summary>
    public int Storeys => Math.Min(1 + ((Round - 2) / VehicleGear.Count), MostStoreys);

    /// <summary>The colour of its edges.</summary>
    public Ink Trim => Storeys > 1 ? Paint.Gold : Paint.White;

    /// <summary>What a band around its bed is painted with, if there is one already.</summary>
    /// <param name="band">From the top, from 0.</param>
    public Ink? InkOfBand(int band) => ((Round + Bands - 1 - band) / Bands) switch
    {
        0 => null,
        var coats => coats % 2 == 0 ? Paint.White : coats > MostStoreys ? Paint.Gold : Ink,
    };

    /// <param name="round">From 1.</param>
    /// <param name="vehicle">Its place in its fleet, from 0.</param>
    public static VehicleCoat Of(int round, int vehicle) =>
        new(round, Colours[(RankLivery.RanksBefore + vehicle) % Colours.Length]);
}

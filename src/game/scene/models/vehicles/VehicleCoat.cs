namespace Shaftwell.Scene;

/// <summary>What a part of a vehicle looks like when it has come so often.</summary>
/// <param name="Round">From 1.</param>
/// <param name="Ink">Of most of it.</param>
internal readonly record struct VehicleCoat(int Round, Ink Ink)
{
    /// <summary>So often all parts come before the best vehicle is complete. The last time they are of gold.</summary>
    public const int Rounds = 30;

    private const int MostStoreys = 3;

    /// <summary>They come in this order. Each rank begins with another one, which suits its <see cref="RankLivery"/>.</summary>
    private static readonly Ink[] Colours =
        [Paint.Helmet, Palette.Gold.Noble, 0x8FE3EE, 0xE2453C, 0xF7EFD8, Palette.Gold.Cool, 0xF58AB4];

    /// <summary>From 0 to 1. It takes the same step whenever the rounds have doubled: most players see only the first ones.</summary>
    public float Growth => MathF.Log(Round) / MathF.Log(Rounds);

    /// <summary>Which gear it brings, from 1; 0 is none.</summary>
    public int Gear => Round == 1 ? 0 : 1 + ((Round - 2) % VehicleGear.Count);

    /// <summary>How much of that: it comes back larger, or there is more of it.</summary>
    public int Storeys => Math.Min(1 + ((Round - 2) / VehicleGear.Count), MostStoreys);

    /// <summary>The colour of its edges.</summary>
    public Ink Trim => Storeys > 1 ? Paint.Gold : Paint.White;

    public static VehicleCoat Of(int round) =>
        new(round, round == Rounds ? Paint.Gold : Colours[(RankLivery.RanksBefore + round - 1) % Colours.Length]);
}

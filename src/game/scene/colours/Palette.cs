namespace Shaftwell.Scene;

/// <summary>
/// The character of a production line: the same models in other colours. Each line has its own in its file of <c>lines</c>.
/// </summary>
public sealed partial record Palette
{
    /// <summary>Roofs and machines of the second tier.</summary>
    public Ink Warm { get; private init; } = 0xEE6542;

    /// <summary>Roofs and machines of the third tier.</summary>
    public Ink Cool { get; private init; } = 0x22A69A;

    /// <summary>Roofs and machines of the fourth tier.</summary>
    public Ink Noble { get; private init; } = 0x6852BF;

    /// <summary>Machines of the first tier, doors, tanks and everything that should catch the eye.</summary>
    public Ink Bright { get; private init; } = Paint.Livery;

    /// <summary>Lorries of the first level.</summary>
    public Ink FirstTruck { get; private init; } = Paint.Red;

    /// <summary>Lorries of the second level.</summary>
    public Ink SecondTruck { get; private init; } = Paint.Sky;

    /// <summary>What marks the line at the exchange, on its padlock and its landing decks.</summary>
    public Ink Sign { get; private init; } = 0xEE6542;

    /// <summary>What rises from its roads.</summary>
    public Colour Dust { get; private init; } = 0xEBCF9F;

    public Ink Brick { get; private init; } = 0xD9744E;

    /// <summary>The rock that holds the treasure.</summary>
    public Ink Ore { get; private init; } = 0x9A6650;

    /// <summary>What the line digs for.</summary>
    public Ink Treasure { get; private init; } = Paint.Gold;

    /// <summary>The colour of roofs and machines of a tier, from 1.</summary>
    internal Ink OfTier(int tier) => tier switch { 1 => Bright, 2 => Warm, 3 => Cool, _ => Noble };

    /// <summary>The colour of what the player adds to a machine of that tier. Where the first machines are pale, it is that of the next ones.</summary>
    internal Ink OfGear(int tier) => OfTier(tier == 1 && Bright != Paint.Livery ? 2 : tier);

    /// <summary>
    /// The same for whatever the player adds to it. In each rank that has the colours of another line, so that nobody builds the same twice.
    /// </summary>
    internal Palette OfRank
    {
        get
        {
            ReadOnlySpan<Palette> all = [Gold, Diamond, Ruby, Emerald];
            var lender = all[RankLivery.RanksBefore % all.Length];
            return this with { Warm = lender.Warm, Cool = lender.Cool, Noble = lender.Noble };
        }
    }

    public Ink Wall { get; private init; } = 0xFBE8C8;

    public Ink Plinth { get; private init; } = 0xD6C09F;

    public Ink PlinthSide { get; private init; } = 0xE3C69C;
}

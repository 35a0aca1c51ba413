using Engine;
using Engine.Meshes;
using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>The character of a production line: the same models in other colours.</summary>
public sealed class Palette
{
    public static readonly Palette Gold = new();

    /// <summary>Gold as well, but with a padlock of its own colour.</summary>
    public static readonly Palette MiniMine = new() { Sign = 0xFFB627 };

    public static readonly Palette Diamond = new()
    {
        Warm = 0x4BB4EE,
        Cool = 0x2E8FD8,
        Noble = 0x3C55B8,
        Bright = 0xE9F1FB,
        Dust = 0xECEBF8,
        Brick = 0x7E8DB8,
        Ore = 0x8683B4,
        Treasure = new Ink(0x8BE9FF, Surface.Gem),
        Sign = 0x2E8FD8,
        FirstTruck = 0x4BB4EE,
        SecondTruck = 0x9AA6E4,
        Wall = 0xF3F4F8,
        Plinth = 0xD0D7E4,
        PlinthSide = 0xB4BFD8,
    };

    public static readonly Palette Ruby = new()
    {
        Warm = 0xE8604C,
        Cool = 0xC9324E,
        Noble = 0x7A3563,
        Bright = 0xF6E9D8,
        Dust = 0xF2C9A4,
        Brick = 0x9E4A4E,
        Ore = 0xA8505A,
        Treasure = new Ink(0xFF4F74, Surface.Gem),
        Sign = 0xC9324E,
        FirstTruck = 0xE8604C,
        SecondTruck = 0xF2A24E,
        Wall = 0xFBE6D2,
        Plinth = 0xDDC1AD,
        PlinthSide = 0xC49A8A,
    };

    public static readonly Palette Emerald = new()
    {
        Warm = 0x86B83E,
        Cool = 0x2F9A62,
        Noble = 0x1F7A78,
        Bright = 0xD8E8A8,
        Brick = 0x8A7A4E,
        Ore = 0x7E8A6A,
        Treasure = new Ink(0x3FE08A, Surface.Gem),
        Sign = 0x2E8F5E,
        FirstTruck = 0x86B83E,
        SecondTruck = 0xE3C84C,
        Wall = 0xF4F0D2,
        Plinth = 0xCFCCA5,
        PlinthSide = 0xB0AE84,
    };

    public static Palette Of(SiteLine line) => line switch
    {
        SiteLine.MiniMine => MiniMine,
        SiteLine.Diamond => Diamond,
        SiteLine.Ruby => Ruby,
        SiteLine.Emerald => Emerald,
        _ => Gold,
    };

    /// <summary>Roofs and machines of the second tier.</summary>
    public Ink Warm { get; private init; } = 0xEE6542;

    /// <summary>Roofs and machines of the third tier.</summary>
    public Ink Cool { get; private init; } = 0x22A69A;

    /// <summary>Roofs and machines of the fourth tier.</summary>
    public Ink Noble { get; private init; } = 0x6B55C4;

    /// <summary>Doors, tanks and everything that should catch the eye.</summary>
    public Ink Bright { get; private init; } = 0xFFB627;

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

    public Ink Wall { get; private init; } = 0xFBE8C8;

    public Ink Plinth { get; private init; } = 0xD6C09F;

    public Ink PlinthSide { get; private init; } = 0xE3C69C;
}

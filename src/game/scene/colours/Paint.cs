using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>The colours of all lines; <see cref="Palette"/> has those that each line chooses.</summary>
public static class Paint
{
    public static readonly Ink White = 0xFFF8EA;
    public static readonly Ink Red = 0xE2453C;
    public static readonly Ink Sky = 0x4FB0E6;
    public static readonly Ink Snow = 0xF8FBFF;
    public static readonly Ink Wood = 0xC48A50;
    public static readonly Ink DarkWood = 0x96623C;
    public static readonly Ink Straw = 0xD8A24C;
    public static readonly Ink Skin = 0xF6C79E;
    public static readonly Ink Helmet = 0xFFB627;
    public static readonly Ink Charcoal = 0x463F58;
    public static readonly Ink Tyre = 0x3D374B;
    public static readonly Ink Steel = 0xA9AEC2;
    public static readonly Ink Silver = 0xC2CFE6;
    public static readonly Ink DarkSteel = 0x737891;
    public static readonly Ink Asphalt = new(0x857B92, Surface.Road);
    public static readonly Ink Glass = new(0x7FD0EA, Surface.Glass);
    public static readonly Ink Gold = new(0xFFC02A, Surface.Gold);
    public static readonly Ink Gem = new(0xA050F0, Surface.Gem);
    public static readonly Ink Livery = new(0xFFB627, Surface.Livery);
    public static readonly Ink Lamp = new(0xFFF0B0, Surface.Glow, 0.9f);
    public static readonly Ink Molten = new(0xFFA51E, Surface.Glow, 1.1f);

    /// <summary>The red mesas are made of these two, in bands.</summary>
    public static readonly Ink RedStone = new(0xB4505A, Surface.Earth);
    public static readonly Ink OrangeStone = new(0xD4735F, Surface.Earth);
}

namespace Shaftwell.Ui;

/// <summary>What each kind of box is made of.</summary>
public static class Boxes
{
    /// <summary>Holds numbers over the scene.</summary>
    public static readonly BoxLook Plate = new()
    {
        Radius = 34,
        Shadow = new Shadow(Inks.Ink.WithAlpha(0.35f), 7, 7),
        Edge = 4,
        Face = new Fade(Dark(0x31427E), Dark(0x222D5C)),
        RimWidth = 3,
        Rim = new Fade(((Colour)0x8FB0FF).WithAlpha(0.05f), ((Colour)0x8FB0FF).WithAlpha(0.5f)),
        Depth = 0.35f,
    };

    /// <summary>The steel around a window.</summary>
    public static readonly BoxLook Frame = new()
    {
        Radius = 56,
        Shadow = new Shadow(((Colour)0x0B1030).WithAlpha(0.55f), 16, 16),
        Edge = 6,
        Lip = 10,
        LipColour = Tones.Navy.Lip,
        Face = new Fade(0x5B8CF2, 0x3A62C8, 0x3257BC),
        RimWidth = 5,
        Rim = new Fade(Steel(0.9f), Steel(0.12f), Steel(0.25f)),
    };

    /// <summary>The paper in a window.</summary>
    public static readonly BoxLook Sheet = new()
    {
        Radius = 36,
        Edge = 4,
        EdgeColour = 0x1F3480,
        Face = new Fade(0xFFF8E8, 0xFBE6C2),
        RimWidth = 4,
        Rim = new Fade(Inks.Line, Colour.White.WithAlpha(0.5f)),
    };

    /// <summary>A plate for a text that everybody is to see first.</summary>
    public static readonly BoxLook GoldenPlate = Plate with
    {
        Radius = BoxLook.Round, Face = new Fade(Tones.Yellow.Light, Tones.Yellow.Base), Rim = Fade.Light(0.8f, 0, 0.2f),
    };

    /// <summary>Lies on the paper.</summary>
    public static readonly BoxLook Card = PlainCard(0xFFFFFF, 0xFFFDF7, 0xE0BE88);

    /// <summary>A card of which everything has been bought.</summary>
    public static readonly BoxLook GoldenCard = PlainCard(0xFFF9D8, 0xFFEFB0, 0xE2AF3E);

    /// <summary>A card that is not open yet.</summary>
    public static readonly BoxLook LockedCard = PlainCard(0xEFE6DC, 0xE9DDCB, 0xCDB591);

    /// <summary>A card that brings something new.</summary>
    public static readonly BoxLook GreenCard = PlainCard(0xEFFBDD, 0xDDF5BC, 0x9CC465);

    /// <summary>A card that warns.</summary>
    public static readonly BoxLook RedCard = PlainCard(0xFFF3EC, 0xFFE0D2, 0xE2572F);

    /// <summary>A card of someone special.</summary>
    public static readonly BoxLook PurpleCard = PlainCard(0xF3E4FF, 0xE2C8FF, 0x9A63DC);

    /// <summary>The groove in which a bar grows.</summary>
    public static readonly BoxLook Groove = new()
    {
        Radius = BoxLook.Round,
        Edge = 4,
        Face = new Fade(0x141B3A, 0x2A3668),
    };

    /// <summary>Lights up a groove with what is in it.</summary>
    public static readonly BoxLook Light = new() { Radius = BoxLook.Round, Face = new Fade(Colour.White, Colour.White) };

    /// <summary>What grows in a groove.</summary>
    public static BoxLook Filling(Tone tone) => new()
    {
        Radius = BoxLook.Round,
        Face = new Fade(tone.Light, tone.Base),
        Streak = 0.6f,
    };

    /// <summary>What is tapped on.</summary>
    public static BoxLook Button(Tone tone, float lip = 12, float radius = 28) => new()
    {
        Radius = radius,
        Shadow = new Shadow(Inks.Ink.WithAlpha(0.32f), 10, 8),
        Edge = 5,
        Lip = lip,
        LipColour = tone.Lip,
        Face = new Fade(tone.Light, tone.Base),
        Gloss = 0.42f,
        RimWidth = 4,
        Rim = Fade.Light(0.75f, 0, 0.12f),
    };

    /// <summary>The same button with a light around it.</summary>
    public static BoxLook Glowing(BoxLook button) =>
        button with { Shadow = new Shadow(((Colour)0xFFE96A).WithAlpha(0.95f), 0, 17) };

    /// <summary>The same button while it is held down.</summary>
    public static BoxLook Pressed(BoxLook button) => button with
    {
        Sunk = button.Lip - 3,
        Shadow = new Shadow(button.Shadow.Colour, 6, 4),
        Face = new Fade(Colour.Mix(button.Face.Top, Inks.Ink, 0.1f), Colour.Mix(button.Face.Bottom, Inks.Ink, 0.1f)),
        Gloss = 0.2f,
    };

    /// <summary>The same button while it cannot be used.</summary>
    public static BoxLook Disabled(BoxLook button) => button with
    {
        Shadow = default,
        LipColour = Tones.Grey.Lip,
        Face = new Fade(Tones.Grey.Light, Tones.Grey.Base),
        Gloss = 0,
        Rim = Fade.Light(0.5f, 0, 0.12f),
    };

    /// <summary>Holds an icon or a picture.</summary>
    public static BoxLook Tile(Tone tone, float radius = 30) => new()
    {
        Radius = radius,
        Edge = 4,
        Face = new Fade(tone.Light, tone.Base),
        Glow = 0.6f,
        RimWidth = 3.5f,
        Rim = Fade.Light(0.75f, 0.1f),
    };

    private static BoxLook PlainCard(Colour top, Colour bottom, Colour lip) => new()
    {
        Radius = 34,
        Shadow = new Shadow(((Colour)0x8A5A20).WithAlpha(0.25f), 5, 5),
        Lip = 7,
        LipColour = lip,
        Face = new Fade(top, bottom),
        RimWidth = 3,
        Rim = Fade.Light(1, 0.2f),
    };

    private static Colour Dark(Colour colour) => colour.WithAlpha(0.93f);

    private static Colour Steel(float alpha) => ((Colour)0xBFD8FF).WithAlpha(alpha);
}

namespace Shaftwell.Ui;

/// <summary>What a colour says. Of the green buttons in a group there is one: the one that we want pressed.</summary>
public static class Tones
{
    /// <summary>Spend, go on.</summary>
    public static readonly Tone Green = new(0xA4EC4C, 0x45BC2A, 0x1F7F2A);

    /// <summary>Titles, rewards, tiers.</summary>
    public static readonly Tone Yellow = new(0xFFE25A, 0xFFA91A, 0xC66400);

    /// <summary>Neutral; also what is rare.</summary>
    public static readonly Tone Blue = new(0x6FCBFF, 0x2386EC, 0x1450A6);

    /// <summary>Videos and boosters; also what is epic.</summary>
    public static readonly Tone Purple = new(0xD08BFF, 0x8A43E8, 0x4F22A6);

    /// <summary>Close, news, discounts.</summary>
    public static readonly Tone Red = new(0xFF8468, 0xEA3540, 0x98152F);

    /// <summary>What cannot be used.</summary>
    public static readonly Tone Grey = new(0xD5DBE8, 0xAAB4C9, 0x76819C);

    /// <summary>The round buttons of the HUD.</summary>
    public static readonly Tone Navy = new(0x5A86EE, 0x2F51B4, 0x1D2F78);

    public static readonly Tone White = new(0xFFFFFF, 0xF3F0F8, 0xCBBFD0);

    /// <summary>Tokens.</summary>
    public static readonly Tone Teal = new(0x7CF0D6, 0x14B8A2, 0x0A6F78);

    public static readonly Tone Common = new(0xC9D6EC, 0x8195BD, 0x4C5E86);

    public static readonly Tone Legendary = new(0xFFF08A, 0xFFA31A, 0xC66400);

    /// <summary>What is plain but welcome.</summary>
    public static readonly Tone Wood = new(0xE9B47A, 0xB06C38, 0x70401F);

    // The paler ones behind icons.
    public static readonly Tone Sky = new(0xDDF3FF, 0x9AD4FA, 0x4F8FC0);
    public static readonly Tone Sand = new(0xFFE9CC, 0xF6C07C, 0xB9803C);
    public static readonly Tone Leaf = new(0xE6FBD0, 0xA9E27A, 0x5F9A38);
    public static readonly Tone Lilac = new(0xF1DEFF, 0xC49BF2, 0x7E55B4);
    public static readonly Tone Rose = new(0xFFE3DE, 0xF7A598, 0xB8584A);
    public static readonly Tone Stone = new(0xE2E0EA, 0xB9B7CA, 0x7C7A90);
}

namespace Render.Card;

/// <summary>What a texture holds and how it is read.</summary>
internal sealed class TextureKind
{
    public static readonly TextureKind Colour = new()
    {
        Format = GlName.Rgba8, Channels = GlName.Rgba, Numbers = GlName.UnsignedByte, IsSmooth = true,
    };

    /// <summary>A pattern that goes on without seams.</summary>
    public static readonly TextureKind Pattern = new()
    {
        Format = GlName.Rgba8, Channels = GlName.Rgba, Numbers = GlName.UnsignedByte, IsSmooth = true,
        Repeats = true, HasSmallerCopies = true,
    };

    /// <summary>What the game paints itself; it is also read smeared.</summary>
    public static readonly TextureKind Painting = new()
    {
        Format = GlName.Rgba8, Channels = GlName.Bgra, Numbers = GlName.UnsignedByte, IsSmooth = true,
        HasSmallerCopies = true,
    };

    public static readonly TextureKind Heights = new()
    {
        Format = GlName.RedGreen16Float, Channels = GlName.RedGreen, Numbers = GlName.Float, IsSmooth = true,
    };

    public static readonly TextureKind Depth = new()
    {
        Format = GlName.Depth24, Channels = GlName.DepthComponent, Numbers = GlName.UnsignedInt,
    };

    /// <summary>The same for what is kept in large numbers.</summary>
    public static readonly TextureKind CoarseDepth = new()
    {
        Format = GlName.Depth16, Channels = GlName.DepthComponent, Numbers = GlName.UnsignedInt,
    };

    /// <summary>Reading it tells how much of a depth lies in front, instead of the depth itself.</summary>
    public static readonly TextureKind Shadow = new()
    {
        Format = GlName.Depth16, Channels = GlName.DepthComponent, Numbers = GlName.UnsignedInt, IsSmooth = true,
        ComparesDepth = true,
    };

    public required uint Format { get; init; }

    public required uint Channels { get; init; }

    public required uint Numbers { get; init; }

    public bool IsSmooth { get; private init; }

    public bool Repeats { get; private init; }

    public bool HasSmallerCopies { get; private init; }

    public bool ComparesDepth { get; private init; }
}

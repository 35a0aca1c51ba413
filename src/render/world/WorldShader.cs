using System.Globalization;
using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Makes the shaders that know the frame, and says in which slot each finds what it reads.</summary>
internal static class WorldShader
{
    // Slot 0 is none of them: a texture that is filled between two models takes it.
    public const int Heights = 1;
    public const int Pattern = 2;
    public const int StandingShadows = 3;
    public const int MovingShadows = 4;

    /// <summary>A picture of the world that is already painted.</summary>
    public const int Picture = 5;

    /// <summary>How deep everything in that lies.</summary>
    public const int Depths = 6;

    public const int FirstFree = 7;

    /// <summary>Shaders call each surface by its name, in capitals, and know how high the sea is.</summary>
    private static readonly string[] Names =
    [
        .. Enum.GetValues<Surface>().Select(static surface => $"{surface.ToString().ToUpperInvariant()} {(int)surface}"),
        string.Create(CultureInfo.InvariantCulture, $"SEA_LEVEL {Sea.Level:0.0##}"),
        string.Create(CultureInfo.InvariantCulture, $"SEA_BED {Sea.Bed:0.0##}"),
    ];

    public static Shader Make(string corners, string pixels, params ReadOnlySpan<string> traits)
    {
        var shader = new Shader(corners, pixels, [.. Names, .. traits]);
        shader.SetBlock("Frame", FrameBlock.Slot);
        shader.SetTexture("heights", Heights);
        shader.SetTexture("pattern", Pattern);
        shader.SetTexture("standing", StandingShadows);
        shader.SetTexture("moving", MovingShadows);
        shader.SetTexture("picture", Picture);
        shader.SetTexture("depths", Depths);
        return shader;
    }
}

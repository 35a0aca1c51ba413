using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Makes the shaders that know the frame and the maps of light, and says where each map is read.</summary>
internal static class WorldShader
{
    public const int Heights = 0;
    public const int Pattern = 1;
    public const int StandingShadows = 2;
    public const int MovingShadows = 3;
    public const int FirstFree = 4;

    /// <summary>Shaders call each surface by its name, in capitals.</summary>
    private static readonly string[] Surfaces =
        [.. Enum.GetValues<Surface>().Select(static surface => $"{surface.ToString().ToUpperInvariant()} {(int)surface}")];

    public static Shader Make(string corners, string pixels, params ReadOnlySpan<string> traits)
    {
        var shader = new Shader(corners, pixels, [.. Surfaces, .. traits]);
        shader.SetBlock("Frame", FrameBlock.Slot);
        shader.SetTexture("heights", Heights);
        shader.SetTexture("pattern", Pattern);
        shader.SetTexture("standing", StandingShadows);
        shader.SetTexture("moving", MovingShadows);
        return shader;
    }
}

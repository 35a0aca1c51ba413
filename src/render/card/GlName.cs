/*
 * Gives the constants that are passed to the calls in Gl, with the values that the OpenGL standard
 * fixes. Most are uint as the calls take them; texture settings such as filters and wrapping are
 * int, because TexParameteri takes its value as one.
 */
namespace Render.Card;

/// <summary>The numbers by which OpenGL calls things.</summary>
internal static class GlName
{
    // Features.
    public const uint Blend = 0x0BE2;
    public const uint CullFace = 0x0B44;
    /// <summary>
    /// Keeps what lies beyond the near or far plane by clamping its depth instead of cutting it
    /// off.
    /// </summary>
    public const uint DepthClamp = 0x864F;
    public const uint DepthTest = 0x0B71;
    public const uint PolygonOffsetFill = 0x8037;
    public const uint ScissorTest = 0x0C11;

    // What is cleared or copied.
    public const uint ColorBuffer = 0x4000;
    /// <summary>
    /// This and ColorBuffer are bits that can be joined for one call: 0x4000 | 0x0100 is 0x4100.
    /// </summary>
    public const uint DepthBuffer = 0x0100;

    // Comparisons and blending.
    public const uint LessOrEqual = 0x0203;
    public const uint Zero = 0;
    public const uint One = 1;
    /// <summary>
    /// With One for the source, this lays colours with premultiplied alpha over what is there.
    /// </summary>
    public const uint OneMinusSourceAlpha = 0x0303;
    public const uint DestinationColor = 0x0306;

    // Buffers.
    public const uint ArrayBuffer = 0x8892;
    public const uint ElementArrayBuffer = 0x8893;
    public const uint UniformBuffer = 0x8A11;
    public const uint StaticDraw = 0x88E4;
    public const uint StreamDraw = 0x88E0;

    // Shapes and numbers.
    public const uint Triangles = 0x0004;
    public const uint Byte = 0x1400;
    public const uint UnsignedByte = 0x1401;
    public const uint UnsignedInt = 0x1405;
    public const uint Float = 0x1406;

    // Textures.
    public const uint Texture2D = 0x0DE1;
    /// <summary>
    /// Further units follow by counting up: unit 2 is 0x84C2.
    /// </summary>
    public const uint Texture0 = 0x84C0;
    public const uint MagnifyFilter = 0x2800;
    public const uint MinifyFilter = 0x2801;
    public const uint WrapAcross = 0x2802;
    public const uint WrapDown = 0x2803;
    public const uint CompareMode = 0x884C;
    public const uint CompareFunction = 0x884D;
    public const int CompareToReference = 0x884E;
    public const int Nearest = 0x2600;
    public const int Linear = 0x2601;
    public const int LinearMipmapLinear = 0x2703;
    public const int Repeat = 0x2901;
    public const int ClampToEdge = 0x812F;
    /// <summary>
    /// Counted in pixels, not bytes; 0 means that rows are as long as the picture is wide.
    /// </summary>
    public const uint UnpackRowLength = 0x0CF2;

    // Pixels.
    public const uint RedGreen = 0x8227;
    public const uint Rgba = 0x1908;
    public const uint Bgra = 0x80E1;
    public const uint DepthComponent = 0x1902;
    public const uint Rgba8 = 0x8058;
    public const uint RedGreen16Float = 0x822F;
    public const uint Depth16 = 0x81A5;
    public const uint Depth24 = 0x81A6;

    // Framebuffers.
    public const uint Framebuffer = 0x8D40;
    /// <summary>
    /// Reading and drawing have bindings of their own, so a copy can go from one framebuffer to
    /// another; Framebuffer sets both.
    /// </summary>
    public const uint ReadFramebuffer = 0x8CA8;
    public const uint DrawFramebuffer = 0x8CA9;
    public const uint Renderbuffer = 0x8D41;
    public const uint ColorAttachment = 0x8CE0;
    public const uint DepthAttachment = 0x8D00;
    public const uint None = 0;

    // Shaders.
    public const uint VertexShader = 0x8B31;
    public const uint FragmentShader = 0x8B30;
    public const uint CompileStatus = 0x8B81;
    /// <summary>
    /// Asked of a program, while CompileStatus is asked of a single shader.
    /// </summary>
    public const uint LinkStatus = 0x8B82;

    /// <summary>
    /// Passed to GetString for the name by which Driver recognises software drawing.
    /// </summary>
    public const uint Renderer = 0x1F01;
}

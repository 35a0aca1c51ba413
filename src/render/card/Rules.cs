using System.Numerics;

namespace Render.Card;

/// <summary>How what is drawn next joins what is there.</summary>
internal static unsafe class Rules
{
    /// <summary>Things of the world: the nearer hides the farther, and backs are not drawn.</summary>
    /// <param name="pushBack">Whether it lies a little deeper than it is, so that nothing shades itself.</param>
    public static void Solid(bool pushBack = false)
    {
        Gl.Enable(GlName.DepthTest);

        // What flies nearer to the sun than all that its map of shadows covers still throws one.
        Gl.Enable(GlName.DepthClamp);
        Gl.Enable(GlName.CullFace);
        Gl.Disable(GlName.Blend);
        Gl.Disable(GlName.ScissorTest);

        if (pushBack)
        {
            Gl.Enable(GlName.PolygonOffsetFill);
            Gl.PolygonOffset(1.5f, 2);
        }
        else
        {
            Gl.Disable(GlName.PolygonOffsetFill);
        }
    }

    /// <summary>Pictures that lie upon each other in the order in which they are drawn.</summary>
    public static void Flat(Joining joining)
    {
        Gl.Disable(GlName.DepthTest);
        Gl.Disable(GlName.CullFace);
        Gl.Disable(GlName.ScissorTest);
        Gl.Disable(GlName.PolygonOffsetFill);

        if (joining == Joining.Replace)
        {
            Gl.Disable(GlName.Blend);
            return;
        }

        Gl.Enable(GlName.Blend);
        Gl.BlendFunc(
            joining == Joining.Darken ? GlName.DestinationColor : GlName.One,
            joining switch
            {
                Joining.Darken => GlName.Zero,
                Joining.Add => GlName.One,
                _ => GlName.OneMinusSourceAlpha,
            });
    }

    /// <summary>Draws nothing outside of a box, in pixels from the lower left corner.</summary>
    public static void Clip(int left, int bottom, int width, int height)
    {
        Gl.Enable(GlName.ScissorTest);
        Gl.Scissor(left, bottom, width, height);
    }

    /// <summary>Forgets what was drawn in the present target.</summary>
    public static void Clear(Vector4 colour)
    {
        Gl.ClearColor(colour.X, colour.Y, colour.Z, colour.W);
        Gl.Clear(GlName.ColorBuffer | GlName.DepthBuffer);
    }
}

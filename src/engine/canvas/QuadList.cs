/*
 * Turns the tree of elements into a flat list of quads, hindmost first. Fill starts anew for a
 * frame and walks each layer; Walk goes down through the children, and each element's Draw calls
 * back into Add or AddPart. Clip, alpha, isAppearing and gap describe the place the walk has
 * reached, so whoever changes them for a subtree has to put them right afterwards. Quads of a
 * subtree lie together at the end of the list, which lets them be taken out again if it must not
 * be seen in pieces.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>Gathers the quads of one frame while the canvas is walked through.</summary>
internal sealed partial class QuadList(ScreenCanvas canvas, PaintingRoom room)
{
    /// <summary>
    /// At or below this an element and its subtree are skipped, so their looks are not asked for
    /// either. Times 255 it is about half a step of an 8-bit colour.
    /// </summary>
    private const float LeastAlpha = 0.002f;

    private readonly List<Quad> quads = [];
    /// <summary>
    /// In screen pixels; it only shrinks on the way down.
    /// </summary>
    private SKRectI clip;
    private float alpha;

    /// <summary>Whether it walks through something that must appear as a whole, and has not yet.</summary>
    private bool isAppearing;

    public PaintingRoom Room => room;

    public float Scale { get; private set; }

    /// <summary>
    /// Looks straight into the list's storage, so it holds only until the list changes, at the
    /// latest in the next Fill.
    /// </summary>
    public ReadOnlySpan<Quad> Quads => CollectionsMarshal.AsSpan(quads);

    public void Fill(SKSizeI screen)
    {
        quads.Clear();
        Scale = canvas.Scale;

        for (var i = 0; i < canvas.Layers.Count; i++)
        {
            var layer = canvas.Layers[i];
            // A layer starts with the whole screen, free of its parents' masks, but still fades
            // with them.
            clip = new SKRectI(0, 0, screen.Width, screen.Height);
            alpha = AlphaAbove(layer);
            Walk(layer);
        }
    }

    /// <summary>Shows pixels in a part of an element's own space.</summary>
    public void Add(Graphic graphic, PaintedLook look, Vector2 corner, Vector2 size)
    {
        look.LastFrame = room.Frame;
        var painting = look.Painting;
        // Counted at the scale of the painting, which may differ from that of this frame;
        // PixelsToScreen evens that out.
        var width = Painting.Pixels(size.X, painting.Scale);
        var height = Painting.Pixels(size.Y, painting.Scale);
        // The top left corner is the upper one on the canvas, where y points up, while pixels
        // count downwards.
        var toScreen = PixelsToScreen(graphic.WorldMatrix, corner + new Vector2(0, size.Y), size, width, height);
        var margin = painting.Margin;
        var top = -margin.Top;
        var bottom = height + margin.Bottom;
        var ends = painting.Ends;

        // One quad will do if nothing has to be stretched.
        if (ends == 0 || width == painting.Width)
        {
            var all = new SKRect(-margin.Left, top, width + margin.Right, bottom);
            Add(graphic, look, 0, look.Pixels.Size.Width, all, toScreen);
            return;
        }

        // The middle shows only its inner pixels, so that smoothing never mixes in the ends.
        var left = margin.Left + ends;
        // With a left margin of 4 and ends of 10, columns 0 to 14 land unstretched at -4 to 10. In
        // a box 100 wide the middle is stretched from 10 to 90, and the rest follows from there.
        var right = left + Painting.Middle;
        Add(graphic, look, 0, left, new SKRect(-margin.Left, top, ends, bottom), toScreen);
        Add(graphic, look, left + 1, right - 1, new SKRect(ends, top, width - ends, bottom), toScreen);
        Add(graphic, look, right, look.Pixels.Size.Width,
            new SKRect(width - ends, top, width + margin.Right, bottom), toScreen);
    }

    /// <summary>Shows only a part of the pixels, just where it lies in the whole.</summary>
    /// <param name="part">Seen from the top left corner of the element's box, y pointing down.</param>
    public void AddPart(Graphic graphic, PaintedLook look, Vector2 corner, Vector2 size, SKRect part)
    {
        look.LastFrame = room.Frame;
        var (painting, margin) = (look.Painting, look.Painting.Margin);
        var toScreen = PixelsToScreen(
            graphic.WorldMatrix, corner + new Vector2(0, size.Y), size, painting.Width, painting.Height);
        // Rounded to whole pixels and cut to what was painted, margins included. At scale 2 a left
        // edge of 10.3 becomes 21.
        var place = new SKRect(
            MathF.Max(-margin.Left, MathF.Round(part.Left * painting.Scale)),
            MathF.Max(-margin.Top, MathF.Round(part.Top * painting.Scale)),
            MathF.Min(painting.Width + margin.Right, MathF.Round(part.Right * painting.Scale)),
            MathF.Min(painting.Height + margin.Bottom, MathF.Round(part.Bottom * painting.Scale)));

        if (place.Width > 0 && place.Height > 0)
        {
            var source = place;
            // The bitmap begins at the outer corner of the margin, not at that of the box: with a
            // margin of 4, place 21 is column 25.
            source.Offset(margin.Left, margin.Top);
            Add(new Quad(look.Pixels, source, InPixels(place) * toScreen, Faded(graphic.ShownTint), clip, graphic.Blend));
        }
    }

    /// <summary>Fills a box with one colour.</summary>
    public void Add(Element element, Colour colour, Blend blend, Vector2 corner, Vector2 size)
    {
        var width = Painting.Pixels(size.X, Scale);
        var height = Painting.Pixels(size.Y, Scale);
        var toScreen = PixelsToScreen(element.WorldMatrix, corner + new Vector2(0, size.Y), size, width, height);
        Add(new Quad(null, default, Matrix3x2.CreateScale(width, height) * toScreen, Faded(colour), clip, blend));
    }

    /// <summary>Shows an element and all below it.</summary>
    public void Walk(Element element)
    {
        // What is too faint is not kept as a last sight. So the alpha stored there is above zero,
        // and Repeat can divide by it.
        if (element.LastSight is { } last && alpha * element.Alpha > LeastAlpha)
        {
            WalkWhole(element, last);
        }
        else
        {
            WalkPieces(element);
        }
    }

    private void WalkPieces(Element element)
    {
        var around = (alpha, clip, isAppearing);
        var (begin, gapAround) = (quads.Count, gap);
        var mustBeWhole = element is { AppearsWhole: true, HasAppeared: false };
        // Counts only the gaps below this element; those found before are joined in again by Note.
        gap = Gap.None;
        isAppearing |= mustBeWhole;
        alpha *= element.Alpha;
        var isSeen = alpha > LeastAlpha;

        if (isSeen)
        {
            Draw(element);
        }

        (alpha, clip, isAppearing) = around;
        // Only something missing altogether holds it back; an old look does not.
        element.IsIncomplete = mustBeWhole && gap == Gap.Empty;
        Note(gapAround);

        // What was made late in this frame starts in the next one, and may only then get most of what is to be seen.
        if (element.IsIncomplete || (mustBeWhole && Host.Current.Scene.ExpectsStartBelow(element)))
        {
            // The gap stays noted, so an element around it that must appear whole waits too.
            quads.RemoveRange(begin, quads.Count - begin);
        }
        else
        {
            element.HasAppeared |= isSeen;
        }
    }

    private void Draw(Element element)
    {
        // Drawn before its own clip applies, so that its margins may reach beyond the box, and
        // before its children, which lie in front.
        element.Draw(this);

        if (element.ClipsChildren)
        {
            clip = SKRectI.Intersect(clip, BoundsOf(element));
        }

        for (var i = 0; i < element.Children.Count; i++)
        {
            // Layers are left out since Fill walks them on their own; otherwise they would be seen
            // twice.
            if (element.Children[i] is Element { Active: true } child and not CanvasLayer)
            {
                Walk(child);
            }
        }
    }

    /// <summary>
    /// Leaves out the layer's own alpha, which WalkPieces multiplies in. Parents of 0.5 and 0.8
    /// give 0.4.
    /// </summary>
    private static float AlphaAbove(Element layer)
    {
        var alpha = 1f;

        for (var above = layer.Parent as Element; above != null; above = above.Parent as Element)
        {
            alpha *= above.Alpha;
        }

        return alpha;
    }

    private void Add(Graphic graphic, PaintedLook look, int from, int to, SKRect place, in Matrix3x2 toScreen)
    {
        var source = new SKRect(from, 0, to, look.Pixels.Size.Height);
        Add(new Quad(look.Pixels, source, InPixels(place) * toScreen, Faded(graphic.ShownTint), clip, graphic.Blend));
    }

    /// <summary>
    /// Drops what could not be seen: outside the clip, or faded to nothing.
    /// </summary>
    private void Add(in Quad quad)
    {
        if (!clip.IsEmpty && quad.Tint.Alpha > 0 && clip.IntersectsWith(quad.Bounds))
        {
            quads.Add(quad);
        }
    }

    /// <summary>
    /// The left matrix applies first: the unit square is sized, then moved to its place.
    /// </summary>
    private static Matrix3x2 InPixels(SKRect place) =>
        Matrix3x2.CreateScale(place.Width, place.Height) * Matrix3x2.CreateTranslation(place.Left, place.Top);

    private Colour Faded(Colour colour) => colour with { Alpha = colour.Alpha * alpha };

    /// <summary>
    /// From the pixels of a box, counted from its top left corner, to those of the screen. What is neither turned nor
    /// scaled lies on whole pixels and stays sharp.
    /// </summary>
    private Matrix3x2 PixelsToScreen(in Matrix4x4 world, Vector2 topLeft, Vector2 size, int width, int height)
    {
        var corner = canvas.ToScreen(Vector2.Transform(topLeft, world));

        // The width differs if the look was painted for another scale; then it must be stretched
        // below.
        if (IsUpright(world) && width == Painting.Pixels(size.X, Scale))
        {
            return Matrix3x2.CreateTranslation(MathF.Round(corner.X), MathF.Round(corner.Y));
        }

        // Each is the step on the screen for one pixel of the box. A size of 100 at scale 0.5 and
        // 50 pixels wide gives a step of 1, turned as the element is.
        var right = new Vector2(world.M11, -world.M12) * (size.X * Scale / width);
        var down = new Vector2(-world.M21, world.M22) * (size.Y * Scale / height);
        return new Matrix3x2(right.X, right.Y, down.X, down.Y, corner.X, corner.Y);
    }

    private SKRectI BoundsOf(Element element)
    {
        var low = canvas.ToScreen(Vector2.Transform(element.LowerLeft, element.WorldMatrix));
        // Screen y grows downwards, so the upper corner has the smaller y; hence the least and
        // greatest of both are taken.
        var high = canvas.ToScreen(Vector2.Transform(element.LowerLeft + element.ActualSize, element.WorldMatrix));
        return new SKRectI(
            (int)MathF.Round(MathF.Min(low.X, high.X)),
            (int)MathF.Round(MathF.Min(low.Y, high.Y)),
            (int)MathF.Round(MathF.Max(low.X, high.X)),
            (int)MathF.Round(MathF.Max(low.Y, high.Y)));
    }

    /// <summary>
    /// Allows for rounding in the matrix: over 1000 pixels the tolerance makes a tenth of a pixel.
    /// </summary>
    private static bool IsUpright(in Matrix4x4 world) =>
        MathF.Abs(world.M11 - 1) < 1e-4f && MathF.Abs(world.M22 - 1) < 1e-4f
        && MathF.Abs(world.M12) < 1e-4f && MathF.Abs(world.M21) < 1e-4f;
}

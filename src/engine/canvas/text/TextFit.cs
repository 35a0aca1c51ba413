using System.Numerics;

namespace Engine.Canvas;

/// <summary>How the words of a text fill their room: as large as it allows. Finding that out leaves no garbage.</summary>
/// <param name="Shrink">What is left of the style's size.</param>
/// <param name="Limit">How wide a line may get before it is broken, as a part of the letters' size.</param>
/// <param name="LineCount">How many lines that makes.</param>
/// <param name="Width">That of the widest line, as a part of the letters' size.</param>
internal readonly record struct TextFit(float Shrink, float Limit, int LineCount, float Width)
{
    /// <summary>Rounding must not make a text too wide for the room that was made for it.</summary>
    private const float Tolerance = 0.01f;

    /// <summary>A single line shrinks this far before it is broken into two.</summary>
    private const float LeastShrink = 0.75f;

    /// <summary>A second line must make the letters so much larger, or the text stays on one.</summary>
    private const float WorthOfSecondLine = 1.25f;

    private const float LeastSize = 0.3f;
    private const float SizeStep = 0.04f;

    public Vector2 SizeIn(TextStyle style) => new Vector2(Width, LineCount * style.LineHeight) * style.Size * Shrink;

    public static TextFit Find(Words words, TextStyle style, bool isSentence, Vector2 room)
    {
        var width = (room.X > 0 ? room.X : float.PositiveInfinity) / style.Size + Tolerance;
        var height = (room.Y > 0 ? room.Y : float.PositiveInfinity) / (style.Size * style.LineHeight) + Tolerance;
        var whole = Break(words, float.PositiveInfinity);
        whole = whole with { Shrink = MathF.Min(1, width / whole.Width) };

        if (whole.Shrink >= (isSentence ? 1 : LeastShrink) && whole.LineCount * whole.Shrink <= MathF.Max(1, height))
        {
            return whole.Balance(words);
        }

        var broken = Break(words, width);

        while (!(broken.LineCount * broken.Shrink <= height && broken.Width * broken.Shrink <= width)
            && broken.Shrink > LeastSize)
        {
            var shrink = broken.Shrink - SizeStep;
            broken = Break(words, width / shrink) with { Shrink = shrink };
        }

        var isOneLine = !isSentence && whole.Shrink <= height && broken.Shrink < whole.Shrink * WorthOfSecondLine;
        return (isOneLine ? whole : broken).Balance(words);
    }

    private static TextFit Break(Words words, float limit)
    {
        var fit = new TextFit(1, limit, 0, 0);

        for (var begin = 0; begin < words.All.Length;)
        {
            var end = words.EndOfLine(begin, limit);
            fit = fit with { LineCount = fit.LineCount + 1, Width = MathF.Max(fit.Width, words.WidthOf(begin..end)) };
            begin = end;
        }

        return fit;
    }

    /// <summary>Makes the lines about equally long, so that no word is left alone on the last one.</summary>
    private TextFit Balance(Words words)
    {
        if (LineCount is < 2 or > 4)
        {
            return this;
        }

        var enough = Width;
        var tooNarrow = 0f;

        for (var i = 0; i < 8; i++)
        {
            var middle = (enough + tooNarrow) / 2;
            var tried = Break(words, middle);

            if (tried.LineCount > LineCount || tried.Width > middle + Tolerance)
            {
                tooNarrow = middle;
            }
            else
            {
                enough = middle;
            }
        }

        return Break(words, enough + Tolerance) with { Shrink = Shrink };
    }
}

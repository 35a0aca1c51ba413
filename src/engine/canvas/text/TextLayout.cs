using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Canvas;

/// <summary>Words in lines, as large as the room allows. Equal ones look the same.</summary>
internal sealed class TextLayout : IEquatable<TextLayout>
{
    /// <summary>Rounding must not make a text too wide for the room that was made for it.</summary>
    private const float Tolerance = 0.01f;

    /// <summary>A single line shrinks this far before it is broken into two.</summary>
    private const float LeastShrink = 0.75f;

    /// <summary>A second line must make the letters so much larger, or the text stays on one.</summary>
    private const float WorthOfSecondLine = 1.25f;

    private const float LeastSize = 0.3f;
    private const float SizeStep = 0.04f;

    private readonly string text;
    private readonly List<Word> words;
    private readonly List<int> lineEnds = [];

    public TextLayout(string text, List<Word> words, TextStyle style, Placing align, bool isSentence, Vector2 room)
    {
        this.text = text;
        this.words = words;
        Style = style;
        Align = align;
        Fit(isSentence, room);
        Balance();
        Size = new Vector2(WidestLine(), LineCount * style.LineHeight) * LetterSize;
    }

    public TextStyle Style { get; }

    public Placing Align { get; }

    /// <summary>What is left of the style's size.</summary>
    public float Shrink { get; private set; } = 1;

    public float LetterSize => Style.Size * Shrink;

    public int LineCount => lineEnds.Count;

    public Vector2 Size { get; }

    public int CountLetters() => words.Sum(word => word.Letters.Sum(CountOf) + (word.Space > 0 ? 1 : 0));

    public static int CountOf(Letters letters) => Math.Max(1, letters.Glyphs.Length);

    public ReadOnlySpan<Word> Line(int index)
    {
        var begin = index == 0 ? 0 : lineEnds[index - 1];
        return CollectionsMarshal.AsSpan(words)[begin..lineEnds[index]];
    }

    /// <summary>Where a line begins, as a part of the letters' size.</summary>
    public float BeginOf(int index)
    {
        var free = Size.X / LetterSize - WidthOf(Line(index));
        return Align switch { Placing.Start => 0, Placing.End => free, _ => free / 2 };
    }

    /// <summary>How far a line reaches with its first letters, as a part of their size.</summary>
    /// <param name="index">The line.</param>
    /// <param name="count">How many letters it has left to show; the following lines get what remains.</param>
    public float EndOf(int index, ref int count)
    {
        var x = BeginOf(index);

        foreach (var word in Line(index))
        {
            foreach (var letters in word.Letters)
            {
                if (count < CountOf(letters))
                {
                    x += count > 0 ? letters.Places[count].X : 0;
                    count = 0;
                    return x;
                }

                count -= CountOf(letters);
                x += letters.Width;
            }

            if (word.Space > 0)
            {
                count = Math.Max(0, count - 1);
                x += word.Space;
            }
        }

        return x;
    }

    /// <summary>The width of a line, as a part of the letters' size.</summary>
    public static float WidthOf(ReadOnlySpan<Word> line)
    {
        var width = 0f;

        for (var i = 0; i < line.Length; i++)
        {
            width += line[i].Width + (i < line.Length - 1 ? line[i].Space : 0);
        }

        return width;
    }

    public bool Equals(TextLayout? other) =>
        other != null && text == other.text && Align == other.Align && Shrink == other.Shrink
        && lineEnds.SequenceEqual(other.lineEnds) && Style == other.Style;

    public override bool Equals(object? other) => Equals(other as TextLayout);

    public override int GetHashCode() => HashCode.Combine(text, Shrink, LineCount);

    private void Fit(bool isSentence, Vector2 room)
    {
        var width = (room.X > 0 ? room.X : float.PositiveInfinity) / Style.Size + Tolerance;
        var height = (room.Y > 0 ? room.Y : float.PositiveInfinity) / (Style.Size * Style.LineHeight) + Tolerance;
        Break(float.PositiveInfinity);
        var inOneGo = MathF.Min(1, width / WidestLine());

        if (inOneGo >= (isSentence ? 1 : LeastShrink) && LineCount * inOneGo <= MathF.Max(1, height))
        {
            Shrink = inOneGo;
            return;
        }

        for (Shrink = 1; Shrink > LeastSize; Shrink -= SizeStep)
        {
            Break(width / Shrink);

            if (LineCount * Shrink <= height && WidestLine() * Shrink <= width)
            {
                break;
            }
        }

        if (!isSentence && inOneGo <= height && Shrink < inOneGo * WorthOfSecondLine)
        {
            Break(float.PositiveInfinity);
            Shrink = inOneGo;
        }
    }

    /// <summary>Makes the lines about equally long, so that no word is left alone on the last one.</summary>
    private void Balance()
    {
        var lines = LineCount;

        if (lines is < 2 or > 4)
        {
            return;
        }

        var enough = WidestLine();
        var tooNarrow = 0f;

        for (var i = 0; i < 8; i++)
        {
            var middle = (enough + tooNarrow) / 2;
            Break(middle);

            if (LineCount > lines || WidestLine() > middle + Tolerance)
            {
                tooNarrow = middle;
            }
            else
            {
                enough = middle;
            }
        }

        Break(enough + Tolerance);
    }

    private void Break(float width)
    {
        lineEnds.Clear();
        var used = 0f;

        for (var i = 0; i < words.Count; i++)
        {
            if (used > 0 && used + words[i].Width > width)
            {
                lineEnds.Add(i);
                used = 0;
            }

            used += words[i].Width + words[i].Space;

            if (words[i].EndsLine)
            {
                lineEnds.Add(i + 1);
                used = 0;
            }
        }
    }

    private float WidestLine()
    {
        var widest = 0f;

        for (var i = 0; i < LineCount; i++)
        {
            widest = MathF.Max(widest, WidthOf(Line(i)));
        }

        return widest;
    }
}

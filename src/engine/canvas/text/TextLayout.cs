using System.Numerics;

namespace Engine.Canvas;

/// <summary>Words in lines, ready to be painted. Equal ones look the same.</summary>
internal sealed class TextLayout : IEquatable<TextLayout>
{
    private readonly string text;
    private readonly TextFit fit;
    private readonly int[] lineEnds;

    /// <param name="text">What is written.</param>
    /// <param name="words">Its words, which must not change any more.</param>
    /// <param name="style">How the letters look.</param>
    /// <param name="align">Where shorter lines lie.</param>
    /// <param name="fit">How the words fill their room.</param>
    public TextLayout(string text, Words words, TextStyle style, Placing align, TextFit fit)
    {
        (this.text, this.fit, Words, Style, Align) = (text, fit, words, style, align);
        lineEnds = new int[fit.LineCount];

        for (var i = 0; i < LineCount; i++)
        {
            lineEnds[i] = words.EndOfLine(FirstWordOf(i), fit.Limit);
        }
    }

    public Words Words { get; }

    public TextStyle Style { get; }

    public Placing Align { get; }

    public float LetterSize => Style.Size * fit.Shrink;

    public int LineCount => lineEnds.Length;

    public Vector2 Size => fit.SizeIn(Style);

    public ReadOnlySpan<Word> Line(int index) => Words.All[FirstWordOf(index)..lineEnds[index]];

    /// <summary>Where a line begins, as a part of the letters' size.</summary>
    public float BeginOf(int index)
    {
        var free = fit.Width - Words.WidthOf(FirstWordOf(index)..lineEnds[index]);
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
            foreach (var part in Words.LettersOf(word))
            {
                if (count < part.Count)
                {
                    x += count > 0 ? Words.PlacesOf(part)[count].X : 0;
                    count = 0;
                    return x;
                }

                count -= part.Count;
                x += part.Width;
            }

            if (word.Space > 0)
            {
                count = Math.Max(0, count - 1);
                x += word.Space;
            }
        }

        return x;
    }

    public bool Equals(TextLayout? other) =>
        other != null && text == other.text && Align == other.Align && fit.Shrink == other.fit.Shrink
        && lineEnds.AsSpan().SequenceEqual(other.lineEnds) && Style == other.Style;

    public override bool Equals(object? other) => Equals(other as TextLayout);

    public override int GetHashCode() => HashCode.Combine(text, fit.Shrink, LineCount);

    private int FirstWordOf(int line) => line == 0 ? 0 : lineEnds[line - 1];
}

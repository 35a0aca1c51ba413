using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// Shows a text that is never cut: if its room is too narrow it first shrinks a little, then goes on in a second line.
/// Tags in it change size and colour or show sprites.
/// </summary>
public class Label : Graphic
{
    private readonly Words words = new();
    private string text = "";
    private bool hasWords;
    private TextLayout? layout;

    public Label() => TakesTaps = false;

    public Label(string text)
        : this() => this.text = text;

    public string Text
    {
        get => text;
        set => Rewrite(ref text, value);
    }

    public TextStyle Style
    {
        get;
        set => Rewrite(ref field, value);
    } = new();

    /// <summary>Where the lines lie in a wider box.</summary>
    public Placing Align
    {
        get;
        set => Rewrite(ref field, value);
    } = Placing.Middle;

    /// <summary>Whether it goes on in new lines before it shrinks.</summary>
    public bool IsSentence
    {
        get;
        set => Rewrite(ref field, value);
    }

    /// <summary>How many letters are seen, for a text that appears as if it were typed.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    /// <summary>How much of their size its letters keep in the room that it has.</summary>
    public float Shrink => Fit(ActualSize).Shrink;

    public int LetterCount => Written().CountLetters();

    protected override Vector2 LookSize => layout?.Size ?? Vector2.Zero;

    protected override Vector2 LookCorner
    {
        get
        {
            var free = ActualSize - LookSize;
            return new Vector2(Align switch { Placing.Start => 0, Placing.End => free.X, _ => free.X / 2 }, free.Y / 2);
        }
    }

    internal override void Draw(QuadList quads)
    {
        if (Look == null && text.Length > 0)
        {
            layout = new TextLayout(text, new Words(Written()), Style, Align, Fit(ActualSize));
            Look = new TextLook(layout, Host.Current.Canvas.Sprites);
        }

        base.Draw(quads);
    }

    /// <summary>The whole text is painted once; while it appears, less of each line is shown.</summary>
    internal override void Show(QuadList quads, PaintedLook look, Vector2 corner, Vector2 size)
    {
        if (VisibleLetters == int.MaxValue)
        {
            base.Show(quads, look, corner, size);
            return;
        }

        // Of the words before, nothing is seen any more.
        var left = IsPainted ? VisibleLetters : 0;
        var unit = layout!.LetterSize;
        var edge = look.Painting.Look.Overflow;

        for (var i = 0; i < layout.LineCount && left > 0; i++)
        {
            var height = unit * layout.Style.LineHeight;
            var above = i == 0 ? edge.Top : 0;
            var below = i == layout.LineCount - 1 ? edge.Bottom : 0;
            var end = layout.EndOf(i, ref left) * unit;
            quads.AddPart(this, look, corner, size, new SKRect(
                -edge.Left, (i * height) - above, left > 0 ? size.X + edge.Right : end, ((i + 1) * height) + below));
        }
    }

    protected override Vector2 MeasureContent(Vector2 room) =>
        text.Length == 0 ? Vector2.Zero : Fit(room).SizeIn(Style);

    protected override void SizeChanged() => Look = null;

    private void Rewrite<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
        {
            return;
        }

        field = value;
        hasWords = false;
        Look = null;
        ContentChanged();
    }

    private TextFit Fit(Vector2 room) => TextFit.Find(Written(), Style, IsSentence, room);

    private Words Written()
    {
        if (!hasWords)
        {
            Host.Current.Canvas.Words.Make(text, Style, words);
            hasWords = true;
        }

        return words;
    }
}

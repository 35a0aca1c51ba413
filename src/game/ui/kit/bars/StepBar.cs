/*
 * Shows progress through named steps as a gliding bar with a round mark for each step. Texts
 * builds the marks, all of them open, and Reached then moves the bar and tells each mark whether
 * it is reached. So Texts has to be set before Reached, and Reached again after new Texts. The
 * marks read the tone and the choice of checks from their bar when they refresh, so both should be
 * set before Reached.
 */
namespace Shaftwell.Ui;

/// <summary>A bar with round marks on it, for what is reached step by step. The last mark sits at its end.</summary>
public sealed class StepBar : Element
{
    private const float MarkSize = 118;
    private const double GlideDuration = 0.5;
    private const double Delay = 0.15;

    private static readonly TextStyle ReachedLetters = Letters.Button with { Size = 44 };
    private static readonly TextStyle OpenLetters = new() { Size = 40, Colour = Inks.Text };

    private readonly ProgressbarSliced bar = new()
    {
        Anchor = Anchor.Across, Inset = new Edges(0, 0, MarkSize / 2, 0), GlideDuration = GlideDuration,
    };

    private readonly List<Mark> marks = [];
    /// <summary>
    /// Has the same inset as the bar, so that a share of its width is the same spot on both. The
    /// half mark left free at the right is where the last mark sticks out.
    /// </summary>
    private readonly Element places = new() { Anchor = Anchor.Fill, Inset = new Edges(0, 0, MarkSize / 2, 0) };

    public StepBar()
    {
        Height = MarkSize;
        Add(bar);
        Add(places);
    }

    public Tone Tone
    {
        get => bar.Tone;
        init => bar.Tone = value;
    }

    public float Thickness
    {
        init => bar.Height = value;
    }

    /// <summary>Whether a check takes the place of a reached mark's text.</summary>
    public bool HasChecks { get; init; }

    /// <summary>What stands on the marks, which begins it anew.</summary>
    public IReadOnlyList<string> Texts
    {
        set
        {
            places.DestroyChildren();
            marks.Clear();

            for (var i = 0; i < value.Count; i++)
            {
                // Three texts stand at 1/3, 2/3 and 1: none at the very start, the last at the
                // end.
                var mark = new Mark(this, value[i]) { Anchor = Anchor.At((i + 1f) / value.Count, 0.5f) };
                marks.Add(mark);
                places.Add(mark);
            }
        }
    }

    /// <summary>How many marks are reached. The bar glides there.</summary>
    public int Reached
    {
        set
        {
            // With 2 of 3 reached the bar ends at 2/3, under the middle of the second mark.
            // Without marks it is empty, which also avoids dividing by zero. The bar clamps a
            // number beyond the last mark.
            bar.Value = marks.Count > 0 ? (float)value / marks.Count : 0;

            for (var i = 0; i < marks.Count; i++)
            {
                marks[i].IsReached = i < value;
            }
        }
    }

    private sealed class Mark : Graphic
    {
        private readonly StepBar owner;
        private readonly Label label;
        private readonly Image check = new() { Sprite = Icons.Check, Size = new Vector2(76), Active = false };
        private bool isReached;

        public Mark(StepBar owner, string text)
        {
            this.owner = owner;
            Size = new Vector2(MarkSize);
            Pivot = new Vector2(0.5f);
            label = new Label(text) { Size = new Vector2(MarkSize - 8, 60) };
            Add(label);
            Add(check);
            Refresh();
        }

        public bool IsReached
        {
            set
            {
                // A mark that stays as it is must not jump again, so going from 2 to 3 moves only
                // the third.
                if (isReached == value)
                {
                    return;
                }

                isReached = value;
                Refresh();

                if (value)
                {
                    this.Jump(1.2f, Delay);
                }
            }
        }

        private void Refresh()
        {
            Look = Boxes.Button(isReached ? owner.Tone : Tones.White, 8, BoxLook.Round);
            // Check and text share one place, so just one of them is active.
            check.Active = isReached && owner.HasChecks;
            label.Active = !check.Active;
            label.Style = isReached ? ReachedLetters : OpenLetters;
        }
    }
}

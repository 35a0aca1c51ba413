using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// The line below the bar of a row: what the next step does, how long the player waits for it, and the prize of a mission
/// that it ends.
/// </summary>
internal sealed class RowFoot : Row
{
    /// <summary>It is always one line, or prices would move below the finger.</summary>
    private const float LineHeight = 42;

    private readonly Label wait = new() { Style = Letters.Value, Height = LineHeight };

    private readonly Label goal = new()
    {
        Style = Letters.Value with { Colour = Inks.Text }, Align = Placing.End, Height = LineHeight,
    };

    public RowFoot()
    {
        Along = Placing.End;
        Spacing = 16;
        Height = LineHeight;
        Add(Note);
        Add(wait);
        Add(goal);
    }

    public Label Note { get; } = new() { Align = Placing.Start, Share = 1, Height = LineHeight };

    public string Wait
    {
        set
        {
            wait.Text = value;
            Fit();
        }
    }

    public string Goal
    {
        set
        {
            goal.Text = value;
            Fit();
        }
    }

    /// <summary>There is room for two things that can be read.</summary>
    private void Fit() => Note.Active = wait.Text == "" || goal.Text == "";
}

using System.Numerics;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// The line below the bar of a row: what the next step does, or else leads to, how long the player waits for it, and the prize of a mission
/// that it ends. News takes their place for a moment.
/// </summary>
internal sealed class RowFoot : Row
{
    /// <summary>It is always one line, or prices would move below the finger.</summary>
    private const float LineHeight = 42;

    private const double SecondsToRead = 2.5;
    private const double SpringSeconds = 0.25;

    private static readonly TextStyle Remark = new() { Size = 34 };
    private static readonly TextStyle Prospect = Letters.Value with { Colour = Inks.Text };
    private static readonly BoxLook Plate = Boxes.Plate with { Radius = BoxLook.Round };

    private readonly Label wait = new() { Style = Letters.Value, Height = LineHeight };

    private readonly Label goal = new() { Style = Prospect, Align = Placing.End, Height = LineHeight };
    private readonly Label promise = new() { Style = Prospect, Align = Placing.Start, Share = 1, Height = LineHeight, Active = false };
    private readonly Chip news = new() { Style = Remark, Box = Plate, Height = LineHeight, Active = false };

    public RowFoot()
    {
        Along = Placing.End;
        Spacing = 16;
        Height = LineHeight;
        Add(Note);
        Add(promise);
        Add(wait);
        Add(goal);
        Add(news);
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

    public string Promise
    {
        set
        {
            promise.Text = value;
            Fit();
        }
    }

    public void Tell(Reason said)
    {
        news.StopAnimations();
        (news.Text, news.Icon) = (said.Text, said.Picture);

        if (!news.Active)
        {
            (news.Active, news.Scale) = (true, Vector3.Zero);
        }

        news.AnimateScale(1).Over(SpringSeconds).With(Ease.OutBack);
        Fit();
        news.Sequence().Wait(SecondsToRead).Then(EndNews);
    }

    public void EndNews()
    {
        news.Active = false;
        Fit();
    }

    /// <summary>There is room for two things that can be read.</summary>
    private void Fit()
    {
        wait.Active = goal.Active = !news.Active;
        var hasRoom = !news.Active && (wait.Text == "" || goal.Text == "");
        promise.Active = hasRoom && promise.Text != "";
        Note.Active = hasRoom && !promise.Active;
    }
}

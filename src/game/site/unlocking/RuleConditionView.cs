using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>A condition of a purchase: what it asks for, how far the player is, and a tick or a cross.</summary>
public sealed class RuleConditionView : Card
{
    private readonly Image icon = new() { Size = new Vector2(92) };
    private readonly Label rule = new() { Align = Placing.Start };
    private readonly ProgressbarSliced way = new() { Height = 28, Tone = Tones.Green };
    private readonly Image mark = new() { Size = new Vector2(76) };
    private readonly SWUIButton button = new();

    public RuleConditionView()
    {
        Across = Placing.Middle;
        Add(icon);
        Add(new Column { Share = 1, Spacing = 8, Content = { rule, way } });
        Add(mark);
        Add(button);
    }

    /// <summary>The player wants to do something about it.</summary>
    public Event Tapped => button.Clicked;

    /// <summary>Whether it is fulfilled.</summary>
    public bool Approve { get; private set; }

    public void Draw(ConditionRule condition)
    {
        icon.Sprite = condition.Icon;
        way.Value = condition.Progress();
        Draw(condition.Guard(), condition.Description(), condition.Target());
    }

    /// <param name="approve">Whether it is fulfilled.</param>
    /// <param name="description">The key of its text.</param>
    /// <param name="targets">What stands in the gaps of the text.</param>
    public void Draw(bool approve, string description, IReadOnlyList<string> targets)
    {
        Approve = approve;
        Box = approve ? Boxes.GreenCard : Boxes.RedCard;
        way.Active = !approve;
        button.Enabled = !approve;
        mark.Sprite = approve ? Icons.Check : Icons.Cross;
        rule.Style = Letters.Name with { Colour = approve ? Inks.Better : Inks.Missing };
        rule.Text = Fill(Localization.GetTranslation(description), targets);
    }

    private static string Fill(string text, IReadOnlyList<string> targets)
    {
        try
        {
            return targets.Count == 0 ? text : string.Format(text, [.. targets]);
        }
        catch (FormatException exception)
        {
            Journal.Error($"{nameof(RuleConditionView)}: {exception.Message}");
            return text;
        }
    }
}

using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Time;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>The strip between what can be bought now and what comes with the next tier.</summary>
public sealed class UiTierHeaderSlot : HazardStripes
{
    private const float PlateWidth = 330;
    private const float ReasonWidth = 620;
    private const double SecondsToRead = 2.5;

    private readonly Label title = new() { Style = Letters.Bright, Anchor = Anchor.Fill, Inset = new Edges(24, 4) };
    private readonly Graphic plate = new()
    {
        Look = Boxes.Plate with { Radius = 24, Shadow = default }, Size = new Vector2(PlateWidth, 64), TakesTaps = false,
    };

    private readonly Chip condition = new()
    {
        Anchor = Anchor.Right, Offset = new Vector2(-24, 0), Height = 48, Active = false,
    };

    private string name = "";
    private Routine? explaining;

    public UiTierHeaderSlot()
    {
        Height = 72;
        plate.Add(title);
        Add(plate);
        Add(condition);
    }

    public int TierLevelText
    {
        set => Write(name = Localization.GetTranslation("upgrade_build_tier_text", value), PlateWidth);
    }

    /// <summary>What the tier needs besides the upgrades of this one: a rank, or else coins.</summary>
    public Reason? Condition
    {
        get;
        set
        {
            field = value;
            ShowCondition(true);
        }
    }

    /// <summary>Answers a tap on what is still locked.</summary>
    /// <param name="reason">Stands there for a moment, if there is something to say.</param>
    public void Refuse(string? reason)
    {
        plate.Shake();

        if (reason != null)
        {
            explaining?.Stop();
            explaining = Host.Current.Routines.Start(Explain(reason), this);
        }
    }

    private IEnumerator<Wait> Explain(string reason)
    {
        ShowCondition(false);
        Write(reason, ReasonWidth);
        yield return Wait.Seconds(SecondsToRead);
        Write(name, PlateWidth);
        ShowCondition(true);
    }

    private void ShowCondition(bool isSeen)
    {
        (condition.Text, condition.Icon) = (Condition?.Text ?? "", Condition?.Picture);
        condition.Active = isSeen && Condition != null;
    }

    private void Write(string text, float width)
    {
        title.Text = "<sprite=11> " + text;
        plate.Width = width;
    }
}

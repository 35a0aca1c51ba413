using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>The strip between what can be bought now and what comes with the next tier. Once nothing else is missing, it sells that tier.</summary>
public sealed class UiTierHeaderSlot : HazardStripes
{
    private const float PlateWidth = 330;
    private const float ReasonWidth = 620;
    private const double SecondsToRead = 2.5;

    private static readonly BoxLook Plate = Boxes.Plate with { Radius = 24, Shadow = default };
    private static readonly BoxLook Offer = Boxes.Button(Tones.Yellow, 8, 24);

    private readonly Label title = new() { Style = Letters.Bright, Anchor = Anchor.Fill, Inset = new Edges(24, 4) };
    private readonly Graphic plate = new()
    {
        Look = Plate, Size = new Vector2(PlateWidth, 64), TakesTaps = false,
    };

    private readonly Chip condition = new()
    {
        Anchor = Anchor.Right, Offset = new Vector2(-24, 0), Height = 48, Active = false,
    };

    private int tier;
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
        set
        {
            tier = value;
            WriteName();
        }
    }

    /// <summary>Whether a tap on it builds the tier.</summary>
    public bool IsForSale
    {
        get;
        set
        {
            field = value;
            plate.Look = value ? Offer : Plate;
            WriteName();
        }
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
        WriteName();
        ShowCondition(true);
    }

    private void ShowCondition(bool isSeen)
    {
        (condition.Text, condition.Icon) = (Condition?.Text ?? "", Condition?.Picture);
        condition.Active = isSeen && Condition != null;
    }

    private void WriteName() => Write(Localization.GetTranslation("upgrade_build_tier_text", tier), PlateWidth);

    private void Write(string text, float width)
    {
        title.Text = IsForSale ? text : "<sprite=11> " + text;
        plate.Width = width;
    }
}

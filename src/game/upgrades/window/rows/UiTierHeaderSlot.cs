using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>The strip between what can be bought now and what comes with the next tier. Once nothing else is missing, it sells that tier.</summary>
public sealed class UiTierHeaderSlot : HazardStripes
{
    private const float Swell = 1.4f;
    private const double SwellSeconds = 0.15;

    private static readonly BoxLook Plate = Boxes.Plate with { Radius = 24, Shadow = default };
    private static readonly BoxLook Offer = Boxes.Button(Tones.Yellow, 8, 24);

    private readonly Label title = new() { Style = Letters.Bright, Anchor = Anchor.Fill, Inset = new Edges(24, 4) };
    private readonly Graphic plate = new() { Look = Plate, Size = new Vector2(330, 64), TakesTaps = false };

    private readonly Chip condition = new()
    {
        Anchor = Anchor.Right, Offset = new Vector2(-24, 0), Height = 48, Active = false,
    };

    private int tier;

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
    public Reason Condition
    {
        set => (condition.Text, condition.Icon, condition.Active) = (value.Text, value.Picture, true);
    }

    /// <summary>Answers a tap on what is still locked.</summary>
    public void Refuse()
    {
        plate.Shake();
        condition.Jump(Swell, SwellSeconds);
    }

    private void WriteName() => title.Text =
        (IsForSale ? "" : "<sprite=11> ") + Localization.GetTranslation("upgrade_build_tier_text", tier);
}

using System.Numerics;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// The price of the next step, and what that brings. It buys, and goes on buying while it is held; what is heard depends on
/// whether that works.
/// </summary>
public sealed class UpgradePrice : PriceButton
{
    private const double CallDuration = 0.16;

    private static readonly BoxLook News = Boxes.Plate with { Radius = BoxLook.Round };
    private static readonly BoxLook Paper = Boxes.Card with { Radius = BoxLook.Round };
    private static readonly TextStyle Remark = Letters.Value with { Size = 30 };

    /// <summary>On the upper edge: whoever points at the price hides what is below.</summary>
    private readonly Chip chip = new()
    {
        IsInLayout = false, Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(0, 9), Height = 46,
    };

    public UpgradePrice()
        : base(new SWUIButton { ClickSound = null })
    {
        EnableHoldRepetitiveTap = true;
        Add(chip);
        Show();
    }

    /// <summary>Why the next step is worth its price, if there is something to say.</summary>
    public Reason? Reason
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Whether nothing else helps as much.</summary>
    public bool IsAdvised
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Whether a mission wants just this.</summary>
    public bool IsAskedFor
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Whether the next step brings coins.</summary>
    public bool BringsCoins => Reason is { IsIncome: true };

    /// <summary>Whether it brings coins or leads to some, or a mission wants it.</summary>
    public bool IsHelpful => BringsCoins || IsAdvised || IsAskedFor;

    /// <summary>Answers a finger that holds it but buys no further, where that is.</summary>
    public void EndHold() => chip.Jump(1.35f, CallDuration).BackAndForth(2);

    /// <summary>What helps speaks up, and the rest is a remark.</summary>
    private void Show()
    {
        Appeal = IsAdvised ? Appeal.Best : IsHelpful ? Appeal.Bright : Appeal.Calm;
        chip.Active = Reason != null;
        chip.Text = Reason?.Text ?? "";
        chip.Icon = Reason?.Picture;
        chip.Style = IsHelpful ? Letters.MoreIncome : Remark;
        chip.Box = IsHelpful ? News : Paper;
    }
}

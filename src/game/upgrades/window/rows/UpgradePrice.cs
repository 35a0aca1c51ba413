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
    private static readonly TextStyle Later = Letters.Value with { Size = 30 };

    /// <summary>On the upper edge: whoever points at the price hides what is below.</summary>
    private readonly Chip coins = new()
    {
        IsInLayout = false, Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(0, 9), Height = 46,
    };

    private string promised = "";
    private bool areCoinsForLater;
    private string first = "";

    public UpgradePrice()
        : base(new SWUIButton { ClickSound = null })
    {
        EnableHoldRepetitiveTap = true;
        Add(coins);
        Promise("");
    }

    /// <summary>Whether the next step brings coins.</summary>
    public bool BringsCoins => promised != "" && !areCoinsForLater;

    /// <summary>Whether it brings coins or leads to some, or a mission wants it.</summary>
    public bool IsHelpful => BringsCoins || IsAdvised || IsAskedFor;

    /// <summary>Whether a mission wants it.</summary>
    public bool IsAskedFor { get; set; }

    /// <summary>Whether nothing else helps as much.</summary>
    public bool IsAdvised
    {
        get;
        set
        {
            field = value;
            ShowAppeal();
        }
    }

    /// <summary>Shows how many coins a minute the next step brings, if any.</summary>
    /// <param name="gain">Such as "+70/min".</param>
    public void Promise(string gain)
    {
        (promised, areCoinsForLater, first) = (gain, false, "");
        coins.Icon = gain == "" ? null : Icons.Coin;
        ShowCoins();
        ShowAppeal();
    }

    /// <summary>Shows what the next step is good for, though it brings nothing by itself.</summary>
    /// <param name="prospect">What it leads to, if that has a name.</param>
    /// <param name="picture">Stands before it.</param>
    public void PromiseLater(string prospect, Sprite picture)
    {
        Promise(prospect);
        areCoinsForLater = true;
        coins.Icon = picture;
    }

    /// <summary>Shows why it brings nothing now: something else comes first. The player knows that before he pays.</summary>
    /// <param name="first">The name of what holds up the coins; nothing if there is no such thing.</param>
    public void PromiseAfter(string first)
    {
        Promise("");
        this.first = first;
        ShowCoins();
    }

    /// <summary>Answers a finger that holds it but buys no further, where that is.</summary>
    public void EndHold() => coins.Jump(1.35f, CallDuration).BackAndForth(2);

    /// <summary>What comes first is said quietly, until he has paid all the same.</summary>
    private void ShowCoins()
    {
        var isPromise = promised != "";
        coins.Active = isPromise || (IsUsable && first != "");
        coins.Text = isPromise ? promised : Localization.GetTranslation("upgrade_first_text", first);
        coins.Style = isPromise ? Letters.MoreIncome : Later;
        coins.Box = isPromise ? News : Paper;
    }

    private void ShowAppeal() => Appeal = IsAdvised ? Appeal.Best : IsHelpful ? Appeal.Bright : Appeal.Calm;
}

using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Production;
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
    private static readonly BoxLook Known = Boxes.QuietPlate with { Radius = BoxLook.Round };
    private static readonly TextStyle Nothing = Letters.MoreIncome with { Colour = Colour.White };

    /// <summary>On the upper edge: whoever points at the price hides what is below.</summary>
    private readonly Chip coins = new()
    {
        IsInLayout = false, Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(0, 9), Height = 46,
    };

    private string promised = "";
    private bool areCoinsForLater;

    public UpgradePrice()
        : base(new SWUIButton { ClickSound = null })
    {
        EnableHoldRepetitiveTap = true;
        Add(coins);
        Promise("");
    }

    /// <summary>Whether the next step brings coins.</summary>
    public bool BringsCoins => promised != "" && !areCoinsForLater && Active;

    /// <summary>Whether it brings coins, or leads to some.</summary>
    public bool IsHelpful => BringsCoins || IsAdvised;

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

    /// <summary>Whether it says that the next step brings no coins.</summary>
    public bool IsInVain
    {
        get;
        set
        {
            field = value;
            ShowCoins();
        }
    }

    /// <summary>Shows how many coins a minute the next step brings, if any.</summary>
    /// <param name="gain">Such as "+70/min".</param>
    public void Promise(string gain)
    {
        (promised, areCoinsForLater) = (gain, false);
        coins.Icon = gain == "" ? null : Icons.Coin;
        ShowCoins();
        ShowAppeal();
    }

    /// <summary>Shows what the next step is good for, though it brings nothing by itself.</summary>
    /// <param name="missing">What has to be bought as well.</param>
    /// <param name="prospect">What comes then.</param>
    public void PromiseLater(Sprite? missing, string prospect)
    {
        Promise(prospect);
        areCoinsForLater = true;
        coins.Icon = missing;
    }

    /// <summary>Answers a finger that holds it but buys no further, where that is.</summary>
    public void EndHold() => coins.Jump(1.35f, CallDuration).BackAndForth(2);

    /// <summary>The player knows before he pays that a price brings nothing. It says so quietly, until he has paid it.</summary>
    private void ShowCoins()
    {
        var isPromise = promised != "";
        coins.Active = isPromise || IsUsable;
        coins.Text = isPromise ? promised : AbilityText.NoIncome;
        coins.Style = isPromise ? Letters.MoreIncome : Nothing;
        coins.Box = isPromise || IsInVain ? News : Known;
    }

    private void ShowAppeal() => Appeal = IsAdvised ? Appeal.Best : BringsCoins ? Appeal.Bright : Appeal.Calm;
}

using System.Globalization;
using Shaftwell.Production;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>Sells a mine: tells what it still needs, or its price.</summary>
public class MineUnlockerPopupView : BaseWindow, IBaseOptionWindow, IWindow
{
    private const int Rules = 2;

    private readonly RuleConditionView[] rules = [.. Enumerable.Range(0, Rules).Select(_ => new RuleConditionView())];
    private readonly Image lockPicture = new()
    {
        Anchor = Anchor.BottomLeft, Pivot = Vector2.Zero, Offset = new Vector2(20, 14), Size = new Vector2(220, 290),
    };

    private readonly Label lockText = new() { Style = Letters.Name, Share = 1, Align = Placing.Start };
    private readonly RankBadge lockBadge = new() { Size = new Vector2(116) };
    private readonly Label prestigeRequirement = new() { Style = Letters.Button with { Size = 60 } };
    private readonly Label buyText = new() { Share = 1, Align = Placing.Start };
    private readonly Label costText = new();

    private readonly Photo photo = new() { Height = 450 };

    /// <summary>What the player gets, on the picture of it.</summary>
    private readonly Chip worth = new()
    {
        Anchor = Anchor.BottomRight, Pivot = new Vector2(1, 0), Offset = new Vector2(-24, 24), Height = 104,
        Style = Letters.Income with { Size = 68 },
    };

    private readonly Building? mine;
    private readonly WindowFrame frame;
    private readonly Column conditions;
    private readonly Card lockCard;
    private readonly Row price;
    private BuildingModel building = null!;

    /// <summary>Whether the player has bought it. He lacks no coins then, however few are left.</summary>
    private bool isPaid;

    /// <param name="mine">The mine. Without one the window is told by whoever opens it; the first one if nobody does.</param>
    protected MineUnlockerPopupView(Building? mine = null)
    {
        this.mine = mine;
        lockCard = new Card { Across = Placing.Middle, Box = Boxes.LockedCard, Content = { lockBadge, lockText } };
        price = new Row
        {
            Padding = new Edges(44, 20), Along = Placing.Middle, Across = Placing.Middle, Content = { costText },
        };
        UnlockButton.Content.Add(new Row
        {
            Share = 1, Padding = new Edges(66, 0, 14, 0), Across = Placing.Middle, Content = { buyText, price },
        });
        UnlockButton.Content.Add(prestigeRequirement);
        photo.Content.Add(lockPicture);
        photo.Content.Add(worth);
        photo.Add(new TutorialItemTagView("mine_picture"));
        conditions = new Column { Spacing = 14, Content = { new TutorialItemTagView("mine_conditions") } };

        foreach (var rule in rules)
        {
            conditions.Add(rule);
        }

        frame = new WindowFrame
        {
            View = this,
            IsPopup = true,
            Content =
            {
                photo,
                conditions,
                lockCard,
                new Row { Along = Placing.Middle, Padding = new Edges(0, 16, 0, 8), Content = { UnlockButton } },
            },
        };
        frame.Close.Add(new TutorialItemTagView("close_btn"));
    }

    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public GameFlowModel GameFlowModel { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public Savings Savings { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public ShowBuildingSignal ShowBuildingSignal { get; set; } = null!;

    /// <summary>Buys the mine.</summary>
    public CandyButton UnlockButton { get; } = new() { Size = new Vector2(810, 190) };

    public WindowOptions? Options { get; set; }

    private Building Mine => mine ?? (Options as MineForSale)?.Mine ?? Line.Gold.MiniMine!;

    /// <summary>Asks for the window that sells a mine.</summary>
    public static OpenWindowRequest Request(BuildingModel building, QueueOptions queue = QueueOptions.None) => new()
    {
        Type = building.PopupType,
        QueueOptions = queue,
        Options = new BaseOptions { WindowOptions = new MineForSale(building.Mine) },
    };

    public static Element Create() => new MineUnlockerPopupView().Element;

    protected override void Wake()
    {
        base.Wake();
        UnlockButton.Control.Clicked.Add(BuyMine);
    }

    protected override void Start()
    {
        building = GameFlowModel.GetBuilding(Mine.Group)!;
        building.Know();
        frame.Title = Mine.Look.Title;
        photo.Sprite = new Sprite("places", "rank_unlock_" + Mine.Offer!.Name);
        (worth.Icon, worth.Text) = MineWorth.Of(building, Income);
        OnRefreshCostText();
        OnRefreshUIRule();
        ShowFirstStep();
        OnRefreshUIButton();
        Follow(Player.Update, nameof(Player.Coins), () =>
        {
            if (!isPaid)
            {
                OnRefreshUIButton();
            }
        });
    }

    private void OnRefreshCostText()
    {
        var isRankReached = building.ValidLevel();
        lockCard.Active = !isRankReached;
        lockBadge.Rank = building.RequirementLevel;
        lockText.Text = Translate(
            "mine_lock_prestige_text",
            building.RequirementLevel.ToString(CultureInfo.InvariantCulture));
        price.Parent!.Active = isRankReached;
        costText.Text = Localization.Coins(building.Cost);
    }

    private void OnRefreshUIRule()
    {
        var isRankReached = building.ValidLevel();
        prestigeRequirement.Active = !isRankReached;
        prestigeRequirement.Text = "<sprite=11> " + Translate("mine_lock_button");

        for (var i = 0; i < rules.Length; i++)
        {
            rules[i].Active = isRankReached;

            if (isRankReached)
            {
                var condition = building.Conditions[i];
                rules[i].Draw(condition);
                rules[i].Tapped.Add(() => LeadTo(condition.Place));
            }
        }
    }

    /// <summary>Nobody shall pay for a mine and wonder where its coins are.</summary>
    private void ShowFirstStep()
    {
        if (building.State == ItemState.UNLOCKED && MineWorth.AfterFirstStep(building, Income, Advice) is var (step, coins))
        {
            var card = new FirstStepCard(step);
            card.Tapped.Add(() => LeadTo(step.Group));
            conditions.Add(card);
            (worth.Icon, worth.Text) = (Icons.Coin, coins);
        }
    }

    private void OnRefreshUIButton()
    {
        var (canBuy, isReady) = (building.CanBuy(), building.State == ItemState.UNLOCKED);
        UnlockButton.IsUsable = canBuy;
        price.Box = canBuy ? Boxes.Plate : null;
        buyText.Text = isReady && !canBuy ? Savings.TellLack(building.Cost) : Translate("mine_buy_button");
        lockPicture.Sprite = new Sprite("pictures", (isReady ? "open-" : "lock-") + Mine.Offer!.Padlock);

        if (canBuy)
        {
            (buyText.Style, costText.Style) = (Letters.Button with { Size = 64 }, Letters.Button with { Size = 60 });
        }
        else
        {
            var faint = Letters.Button with { Size = 60, Edge = 0, Foot = null, Colour = Inks.Disabled };
            (buyText.Style, prestigeRequirement.Style) = (faint, faint);
            costText.Style = isReady ? faint with { Colour = Inks.Missing } : faint;
        }
    }

    private void LeadTo(UpgradeGroups place)
    {
        // As when he buys: no window leaves while it appears.
        if (IsWindowInitialized)
        {
            Hide();
            ShowBuildingSignal.Dispatch(place);
        }
    }

    private void BuyMine()
    {
        // While it still appears it could not leave.
        if (IsWindowInitialized)
        {
            UnlockButton.Control.Clicked.Remove(BuyMine);
            isPaid = true;
            building.Buy();
            Hide();
        }
    }
}

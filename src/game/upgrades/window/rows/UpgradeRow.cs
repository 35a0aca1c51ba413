using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Upgrades;

/// <summary>A card that sells something step by step: what it is, how far it has come, and the button that buys.</summary>
public sealed class UpgradeRow : Card
{
    private const double JumpDuration = 0.09;
    private const double CallDuration = 0.16;

    /// <summary>Below the bar there is always one line, or prices would move below the finger.</summary>
    private const float FootHeight = 42;

    private static readonly Vector2 ButtonSize = new(256, 108);

    /// <summary>As high as the bar, in whose place it stands.</summary>
    private static readonly TextStyle Said = Letters.Sentence with { Size = 34, LineHeight = 1 };

    private readonly IconTile icon = new();
    private readonly Label name = new() { Align = Placing.Start, Share = 1 };
    private readonly Label level = new() { Style = Letters.Value, Align = Placing.End };
    private readonly Label description = new() { Align = Placing.Start, Height = Said.Size };
    private readonly Label note = new() { Style = Letters.Value, Align = Placing.Start, Share = 1, Height = FootHeight };
    private readonly Label gain = new() { Style = Letters.Value with { Colour = Inks.Better }, Height = FootHeight, Active = false };
    private readonly Label wait = new() { Style = Letters.Value, Height = FootHeight };

    /// <summary>Says beside a green price what its colour means.</summary>
    private readonly Label verdict = new(Localization.GetTranslation("upgrade_worth_it"))
    {
        Style = Letters.Value with { Colour = Inks.Better }, Height = FootHeight, Active = false,
    };

    private readonly Row complete = new()
    {
        Size = ButtonSize, Along = Placing.Middle, Spacing = 10,
        Content = { new Image { Sprite = Icons.Check, Size = new Vector2(70) } },
    };

    private readonly Label completeText = new() { Style = Letters.Button with { Size = 54, Foot = Inks.Cream } };
    private readonly UpgradeDiscountView discount;
    private Sparks? sparks;
    private RowFinale? finale;

    public UpgradeRow()
    {
        ChangesWhole = true;
        Padding = new Edges(22, 12, 22, 19);
        complete.Add(completeText);
        Add(icon);
        Add(new Column
        {
            Share = 1,
            Spacing = 4,
            Content =
            {
                new Row { Spacing = 14, Content = { name, level } },
                Progressbar,
                description,
                new Row { Along = Placing.End, Spacing = 16, Height = FootHeight, Content = { note, gain, verdict, wait } },
            },
        });
        Add(Button);
        Add(complete);
        Add(discount = new UpgradeDiscountView(Button, height: -2) { IsBelow = true });
        ShowState();
    }

    public ProgressbarSliced Progressbar { get; } = new();

    public UpgradePrice Button { get; } = new() { Size = ButtonSize };

    public Sprite? Icon
    {
        get => icon.Icon;
        set => icon.Icon = value;
    }

    public Tone Tone
    {
        set => icon.Tone = value;
    }

    public string Title
    {
        get => name.Text;
        set => name.Text = value;
    }

    /// <summary>A number beside the title.</summary>
    public string Level
    {
        set => level.Text = value;
    }

    /// <summary>Stands in the place of the bar while there is nothing to measure.</summary>
    public string Description
    {
        set => description.Text = value;
    }

    /// <summary>What the next step does.</summary>
    public string Note
    {
        get => note.Text;
        set => note.Text = value;
    }

    /// <summary>The coins a minute that come with the next step, if its price says something else.</summary>
    public double Gain
    {
        set
        {
            gain.Active = value >= 1;
            gain.Text = $"{Icons.InText(Icons.Coin)} {AbilityText.OfIncome(value)}";
        }
    }

    /// <summary>How long the player still saves for it.</summary>
    public string Wait
    {
        set => wait.Text = value;
    }

    /// <summary>Whether its price calls the player, and he can pay.</summary>
    public bool IsWorthIt
    {
        set => verdict.Active = value;
    }

    /// <summary>What it sells the next level of. That is nothing while it says why not.</summary>
    public UnitModel? Offer
    {
        get;
        private set
        {
            if (field != value)
            {
                field = value;
                discount.IsForSale = value != null;
                OfferChanged.Raise();
            }
        }
    }

    /// <summary>It offers something else.</summary>
    public Event OfferChanged { get; } = new();

    /// <summary>He has bought the next step, and the row has answered.</summary>
    public Event Sold { get; } = new();

    /// <summary>Whether a mission has sent the player for it, and not the coins that it brings. A star marks it then.</summary>
    public bool IsErrand
    {
        get;
        set
        {
            field = value;
            ShowMark();
        }
    }

    /// <summary>Whether nothing else helps as much: it bears the arrow that hops over its building.</summary>
    public bool IsAdvised
    {
        get => Button.IsAdvised;
        set
        {
            Button.IsAdvised = value;
            ShowMark();
        }
    }

    public RowState State
    {
        get;
        private set
        {
            if (field != value)
            {
                field = value;
                ShowState();
            }
        }
    }

    /// <summary>Lets it sell whatever a slot offers.</summary>
    /// <param name="slot">Says what it is.</param>
    internal void OfferFrom(Component slot)
    {
        Add(slot);

        // They answer what it offers, and so they come later.
        Add(new RowWorth(this));
        Add(new RowSavings(this));
        Add(new RowSale(this));
    }

    /// <summary>Sells the next level of a unit.</summary>
    /// <param name="unit">The unit.</param>
    /// <param name="isNew">Whether the player has nothing of it yet.</param>
    public void Sell(UnitModel unit, bool isNew = false)
    {
        State = isNew ? RowState.New : RowState.Owned;
        Offer = unit;
        ShowPrice(unit.UpgradeCost);
    }

    /// <summary>Shows what the next level costs. How much of that the player has is up to <see cref="RowSavings"/>.</summary>
    public void ShowPrice(double price)
    {
        Button.Icon = Icons.Coin;
        Button.Text = StringHelper.ToIdleFormat(price, toNearest: true);
        Button.IsUsable = true;
    }

    /// <summary>Shows why there is nothing to buy now.</summary>
    public void Refuse(string reason)
    {
        State = RowState.Locked;
        Offer = null;
        Button.Icon = Icons.Lock;
        Button.Text = reason;
        Button.IsUsable = false;
    }

    /// <summary>Shows that there is nothing left to buy, and so nothing to promise.</summary>
    public void Finish(string text)
    {
        Offer = null;
        State = RowState.Complete;
        completeText.Text = text;
    }

    /// <summary>Answers a purchase, once it is paid. There are the more stars the more coins it brings.</summary>
    public void Celebrate(Feast feast)
    {
        // It gives way below the finger: were it larger, it would cover the level.
        Button.Jump(1 - (0.04f * feast.Times()), JumpDuration);
        icon.Jump(1.22f, JumpDuration);
        level.Jump(1.3f, JumpDuration);
        Progressbar.Flash();

        ThrowStars(feast);

        // One sound for all of it.
        feast.SoundOr(Sounds.Upgrade).Play();
        HapticFeedback.TriggerLightImpact();
        Sold.Raise();
    }

    /// <summary>The player has bought all that there was. That shines, but is no greater feast than what the last level has brought.</summary>
    public void Crown()
    {
        finale ??= new RowFinale(this);
        finale.Begin();
        icon.Jump(1.25f, 2 * JumpDuration);
    }

    /// <summary>Calls the player who was sent here.</summary>
    public void PointOut()
    {
        Button.Jump(1.1f, CallDuration).BackAndForth(2);
        icon.Jump(1.25f, CallDuration).BackAndForth(4);
        Progressbar.Flash();
    }

    /// <summary>They fly out from below the finger.</summary>
    private void ThrowStars(Feast feast)
    {
        if (sparks == null)
        {
            Add(sparks = new Sparks(WindowStage.WindowOrder) { Anchor = Anchor.Right, Offset = new Vector2(-Padding.Right - (ButtonSize.X / 2), 0) });
        }

        sparks.Burst(feast);
    }

    private void ShowState()
    {
        var (isLocked, isComplete) = (State == RowState.Locked, State == RowState.Complete);
        Box = State switch
        {
            RowState.Complete => Boxes.GoldenCard,
            RowState.Locked => Boxes.LockedCard,
            _ => Boxes.Card,
        };
        icon.IsLocked = isLocked;
        ShowMark();
        name.Style = isLocked ? Letters.Name with { Colour = Inks.Faint } : Letters.Name;
        description.Style = isLocked ? Said with { Colour = Inks.Faint } : Said;
        note.Active = State == RowState.Owned;
        Progressbar.Active = State == RowState.Owned || isComplete;
        Progressbar.Tone = isComplete ? Tones.Yellow : Tones.Blue;
        description.Active = !Progressbar.Active;
        Button.LetsTapsThrough = isLocked;
        complete.Active = isComplete;
        Button.Active = !isComplete;
    }

    private void ShowMark() => icon.Mark =
        State == RowState.Locked ? Icons.Lock
        : IsErrand ? Icons.Star
        : IsAdvised ? Icons.ArrowUp
        : State == RowState.New ? Icons.Plus
        : null;
}

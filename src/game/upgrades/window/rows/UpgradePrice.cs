using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// The price of the next step, and what that brings. It buys, and goes on buying while it is held; what is heard depends on
/// whether that works.
/// </summary>
public sealed class UpgradePrice : PriceButton
{
    private const float CallScale = 1.12f;
    private const double CallDuration = 0.12;
    private const float SavingsAlpha = 0.8f;
    private const double LightDuration = 0.6;

    /// <summary>The filling has round ends, which need so much room.</summary>
    private const float LeastWidth = 48;

    /// <summary>Half the way to the next price: a finger between two of them means one.</summary>
    private static readonly Edges Reach = new(20, 36);

    /// <summary>A held price shrinks a little with each purchase, and must not lose a finger that lies on its edge.</summary>
    private static readonly Edges HeldReach = new(40, 56);

    /// <summary>
    /// At first the player sees what each step improves. It gets faster little by little, since after a night he can pay a thousand of them.
    /// </summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Rhythm = new()
    {
        StartFromSecond = 0.35, DelayMinSec = 0.5, DelayMaxSec = 0.02, SpeedUpDurationSec = 4.5, ClicksWhenLetGo = false,
    };

    private static readonly BoxLook News = Boxes.Plate with { Radius = BoxLook.Round };
    private static readonly BoxLook Paper = Boxes.Card with { Radius = BoxLook.Round };
    private static readonly TextStyle Remark = Letters.Value with { Size = 30 };

    private static readonly BoxLook Coins = new() { Radius = LeastWidth / 2, Face = new Fade(Tones.Yellow.Light, Tones.Yellow.Base) };

    /// <summary>On the upper edge: whoever points at the price hides what is below.</summary>
    private readonly Chip chip = new() { Anchor = Anchor.Top, Pivot = new Vector2(0.5f) };

    /// <summary>Holds the chip by its middle. It is no wider than the price, or the chip would cover what stands beside that.</summary>
    private readonly Element edge = new() { IsInLayout = false, Anchor = Anchor.AcrossTop };

    /// <summary>Lies below the words, and fills the face from the left.</summary>
    private readonly Graphic filling = new()
    {
        IsInLayout = false, Anchor = Anchor.AlongLeft, Inset = new Edges(0, 4, 0, 16), Offset = new Vector2(6, 0),
        Active = false,
    };

    private readonly Objection objection;

    public UpgradePrice()
    {
        Control.ClickSound = null;
        Control.HoldRepetitiveConfigs = Rhythm;
        EnableHoldRepetitiveTap = true;
        Control.OnPointerDown.Add(_ => Control.HitArea.Padding = HeldReach);
        Control.OnPointerUp.Add(_ => Control.HitArea.Padding = Reach);
        Add(filling);
        filling.SiblingIndex = 0;
        edge.Add(chip);
        edge.Add(objection = new Objection(chip) { Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(0, 14) });
        Add(edge);
        Show();
    }

    /// <summary>Which part of the price the player has. Until that is all of it, the grey face fills up.</summary>
    public double Saved
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            IsAffordable = value >= 1;
            field = value;
            ShowSavings();
        }
    } = 1;

    /// <summary>How far a finger has overcome the price's resistance. Its face fills up with that.</summary>
    public double Effort
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                ShowSavings();
            }
        }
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

    /// <summary>How much joy the coins deserve that the next step brings; none if they are no fair deal.</summary>
    public Feast? Joy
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

    /// <summary>Whether the next step brings enough coins for its price (<see cref="Prospects.IsFair"/>).</summary>
    public bool IsFair => Joy != null;

    /// <summary>Whether it calls the player: the next step is a fair deal, or nothing else helps as much.</summary>
    public bool Shines => IsFair || IsAdvised;

    private float FullWidth => Size.X - 12;

    /// <summary>Tells that the player can pay at last: it lights up, and the best one calls him.</summary>
    public void Answer()
    {
        objection.Stop();
        (filling.Active, filling.Alpha, filling.Width, filling.Look) = (true, 1, FullWidth, Coins);
        filling.AnimateAlpha(0).Over(LightDuration).Then(ShowSavings);

        if (IsAdvised)
        {
            this.Jump(CallScale, CallDuration);
            Sounds.RewardLanding.Play();
        }
    }

    /// <summary>Sells nothing more to the finger that holds it, and says why not.</summary>
    public void SayNo(Reason? why)
    {
        Control.LetGo();
        this.Shake();

        if (why != null)
        {
            objection.Say(why);
        }
    }

    protected override void SizeChanged()
    {
        base.SizeChanged();
        Control.HitArea.Padding = Reach;
    }

    /// <summary>Fills it only as far as the player's coins go, or his patience if he can pay.</summary>
    private void ShowSavings()
    {
        var share = Saved < 1 ? Saved : Effort;
        filling.StopAnimations();
        filling.Look = Coins;
        filling.Active = Saved < 1 || Effort > 0;
        filling.Alpha = SavingsAlpha;
        filling.Width = MathF.Max(LeastWidth, MathF.Round(FullWidth * (float)share));
    }

    /// <summary>What helps much shines, and what brings coins speaks up. The rest is a remark.</summary>
    private void Show()
    {
        var isGreat = IsAdvised && IsFair;
        Appeal = IsAdvised ? Appeal.Best : Shines ? Appeal.Bright : Appeal.Calm;
        chip.ShowIfAny(Reason?.Text ?? "");
        chip.Icon = Reason?.Picture;
        (chip.Style, chip.Box, chip.Height) = isGreat ? (Letters.GreatIncome, Boxes.GoldenPlate, 54)
            : IsFair ? (Letters.MoreIncome, News, 46)
            : (Remark, Paper, 46);
        chip.Offset = new Vector2(0, chip.Height > 46 ? 14 : 9);
    }
}

using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

public sealed class StaffUpgradeOptions : WindowOptions
{
    public PersonModel? Person { get; init; }
}

/// <summary>A manager's own window: it trains him for tokens, and sends him to work or home.</summary>
public sealed class StaffUpgradeView : BaseOptionsWindow<StaffUpgradeOptions>, IWindow
{
    private static readonly SWUIButtonHoldRepetitiveConfigs Rhythm = new()
    {
        StartFromSecond = 0.6, DelayMinSec = 0.8, DelayMaxSec = 0.3, SpeedUpDurationSec = 5, ClicksWhenLetGo = false,
    };

    private const double SecondsOfLight = 0.8;
    private const double SecondsOfLegend = 2.4;

    private readonly StaffSheet sheet = new();

    /// <summary>Both are seen around the window, where nothing has to be read.</summary>
    private readonly Rays rays = new(0xFFE27A) { Alpha = 0 };
    private readonly Confetti paper = new(90, speed: 3000);
    private readonly WindowFrame frame;
    private PersonModel staff = new();

    private StaffUpgradeView()
    {
        UpgradeButton.Add(new TutorialItemTagView("upgrade_manager_btn"));
        sheet.Add(new TutorialItemTagView("manager_sheet"));
        frame = new WindowFrame
        {
            View = this,
            IsPopup = true,
            Offset = new Vector2(0, 50),
            Behind = { rays, paper },
            Content =
            {
                sheet,
                new Row { Spacing = 26, Padding = new Edges(0, 12, 0, 0), Content = { AssignButton, UpgradeButton } },
            },
        };
    }

    [Inject] public IStaffCollectionModel StaffCollectionModel { get; set; } = null!;
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public ManagersUpgradeService ManagersUpgradeService { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IManagerWorth Worth { get; set; } = null!;
    [Inject] public Training Training { get; set; } = null!;

    public CandyButton AssignButton { get; } = new()
    {
        Tone = Tones.Blue, Size = new Vector2(330, 184), Style = Letters.Button with { Size = 58 },
    };

    /// <summary>Held, it trains him on, but slowly: tokens are rare.</summary>
    public PriceButton UpgradeButton { get; } = new()
    {
        Control = { HoldRepetitiveConfigs = Rhythm, EnableHoldRepetitiveTap = true },
        Icon = null, Size = new Vector2(0, 184), Share = 1, Style = Letters.Button with { Size = 58 }, IsMain = true,
    };

    private double CurrentUpgradeCost => ManagersUpgradeService.GetUpgradeCost(staff.Rarity, staff.Level);

    public static Element Create() => new StaffUpgradeView().frame;

    protected override void Start()
    {
        if (StaffCollectionModel.StaffList.Find(person => person.Id == GivenOptions?.Person?.Id) is not { } person)
        {
            Journal.Error("Nobody was named to be shown.");
            return;
        }

        staff = person;
        CounterBar.IsBeforePopup = true;
        UpgradeButton.Control.Clicked.Add(UpgradeStaff);
        AssignButton.Control.Clicked.Add(ChangeWork);
        Follow(PlayerModel.Update, _ => SetButtonsActive());
        Follow(Income.Update, _ => Promise());
        InitStaff();
    }

    protected override void Destroyed() => CounterBar.IsBeforePopup = false;

    private void Promise() =>
        sheet.Promise(AbilityText.OfIncome(Worth.GainOf(staff)), TrainingUse.Of(staff, Income));

    private void InitStaff()
    {
        frame.Title = Translate("ManagerName/" + staff.Name);
        sheet.Show(staff);
        Promise();
        InitAssignButton();
        SetButtonsActive();
    }

    private void InitAssignButton()
    {
        AssignButton.Text = Translate(staff.Assign ? "Assign_manager_buttion_1" : "Assign_manager_buttion_2");
        AssignButton.IsUsable = staff.IsUnlocked;
    }

    private void SetButtonsActive()
    {
        UpgradeButton.IsUsable = staff.IsReadyForUpgrade;
        UpgradeButton.IsAffordable = staff.IsMaxLevel || PlayerModel.PrestigeCurrency >= CurrentUpgradeCost;
        UpgradeButton.Text = Translate(staff.IsMaxLevel ? "Upgrade_manager_max_level" : "Upgrade_manager_button");
        UpgradeButton.Note = staff.IsMaxLevel ? "" : StringHelper.Fill("<sprite=3> {0}", CurrentUpgradeCost);
    }

    private void UpgradeStaff()
    {
        if (!staff.IsReadyForUpgrade)
        {
            Journal.Error("staff.CardsCurrent is less than staff cards needed. You must disable the button");
            return;
        }

        var before = Income.CountTotal();

        if (!Training.TryRaise(staff))
        {
            return;
        }

        // Whoever sat about may have found work by that.
        var gain = Math.Max(0, Income.CountTotal() - before);
        Sounds.Claim.Play();
        InitStaff();
        Celebrate(bringsCoins: gain >= 1);
        Host.Current.Scene.First<IncomeSum>()?.Add(gain, sheet.Foot);

        if (!ManagersUpgradeService.CanRise(staff))
        {
            UpgradeButton.Control.LetGo();
        }
    }

    /// <summary>Cards of legendary managers are so rare that the whole screen rejoices with each of their levels.</summary>
    private void Celebrate(bool bringsCoins)
    {
        var isLegend = staff.Rarity == Rarity.Legendary;
        sheet.Celebrate(isLegend ? Feast.Huge : Feast.Large, tellsSkill: !bringsCoins);
        rays.AnimateAlpha(0).From(1).After(isLegend ? SecondsOfLegend : SecondsOfLight).Over(0.5);

        if (isLegend)
        {
            paper.Burst();
        }
    }

    /// <summary>Sends him to work, or home.</summary>
    private void ChangeWork()
    {
        // Before that it could not be closed.
        if (!IsWindowInitialized)
        {
            return;
        }

        AssignButton.Control.Clicked.Remove(ChangeWork);
        Training.ChangeWork(staff);
        Hide();
    }
}

using Shaftwell.Core;
using Shaftwell.Services;
using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>Asks whether all vehicles shall be better for a while. It is asked once: who looks away has refused.</summary>
public sealed class PowerfulVehiclesView : VideoBonusView, IWindow
{
    private static readonly TextStyle Better = Letters.Better with { Size = 48 };

    private readonly Message description = new();
    private readonly Label speed = new() { Style = Better };
    private readonly Label load = new() { Style = Better };
    private readonly Label loading = new() { Style = Better };

    private PowerfulVehiclesView()
        : base(RVPlacement.powerful_vehicles)
    {
        var dumper = new StandingPicture("dumper", 600) { Edge = 7 };
        dumper.AnimateOffset(new Vector2(0, 7)).Over(0.09).BackAndForth();
        var frame = Deal.Frame(this, Translate("powerful_vehicles_title"), Puff(0), Puff(1), Puff(2), dumper);
        frame.Sign.Tone = Tones.Purple;
        frame.Content.Add(description);
        frame.Content.Add(new Row
        {
            Spacing = 20,
            Content =
            {
                Promise(Icons.Speed, speed, "powerful_vehicles_speed"),
                Promise(Icons.Capacity, load, "powerful_vehicles_load"),
                Promise(Icons.LoadTime, loading, "powerful_vehicles_loading"),
            },
        });
        frame.Content.Add(Deal.Buttons(Deal.Film(Translate("powerful_vehicles_start_button"), Film)));
    }

    [Inject] public PowerfulVehiclesRvBonusService Service { get; set; } = null!;

    /// <summary>By then the offer is over.</summary>
    public override bool ComesBack => false;

    public static Element Create() => new PowerfulVehiclesView().Element;

    protected override void Start()
    {
        base.Start();
        Service.StartMakingDecision();
        description.Text = Translate(
            "powerful_vehicles_popup_description", Service.OneBoostDurationMinutes * Countdown.Minute);
        speed.Text = Change(Service.Config.MoveSpeedBoostPercent);
        load.Text = Change(Service.Config.CapacityBoostPercent);
        loading.Text = Change(Service.Config.LoadDurationBoostPercent);
    }

    protected override void OnRewardClaimed() => Service.DecisionClaimBonus();

    protected override void VideoEnded(bool isWatched)
    {
        base.VideoEnded(isWatched);
        Service.StopMakingDecision();
        Hide();
    }

    protected override void Destroyed()
    {
        if (!Film.IsWaiting)
        {
            Service.StopMakingDecision();
        }
    }

    /// <summary>One of the clouds out of the exhaust; the later, the smaller.</summary>
    private static Graphic Puff(int index) => new()
    {
        Look = Boxes.Button(Tones.White, 6, BoxLook.Round),
        Size = new Vector2(118 - (29 * index)),
        Offset = new Vector2(-320 - (70 * index), 140 - (42 * index)),
        TakesTaps = false,
        Content = { new Pulse { Scale = 1.12f, SwellTime = 0.35, Delay = 0.1 * index } },
    };

    private static string Change(float percent) => (percent < 0 ? "−" : "+") + Localization.Percent(MathF.Abs(percent));

    private static Card Promise(Sprite icon, Label amount, string name) => new()
    {
        Share = 1,
        Along = Placing.Middle,
        Content =
        {
            new Column
            {
                Across = Placing.Middle,
                Content =
                {
                    new Row
                    {
                        Content =
                        {
                            new Image { Sprite = icon, Size = new Vector2(110) },
                            amount,
                        },
                    },
                    new Label(Translate(name)) { Style = Letters.Name with { Size = 36 } },
                },
            },
        },
    };
}

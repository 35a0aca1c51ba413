using System.Numerics;
using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>
/// Tells the player that his site earns more than ever, and how much sooner than last time. It stands where an open window leaves the
/// site free.
/// </summary>
public sealed class RecordSign : View
{
    /// <summary>Until what was bought has reached the figure at the top of the screen.</summary>
    private const double Delay = 0.9;

    private const double SpringSeconds = 0.3;
    private const double ReadSeconds = 3;

    /// <summary>How much larger it is where the screen is wide.</summary>
    private const float WideScale = 1.4f;

    private static readonly TextStyle Figures = Letters.Bright with { Size = 56 };

    [Inject]
    public IncomeRecord IncomeRecord { get; set; } = null!;

    protected override void Start() => Follow(IncomeRecord.Beaten, Show);

    private void Show(IncomeRecord.Peak last, IncomeRecord.Peak now)
    {
        var stars = new Confetti(40, isPaper: false, speed: 1500, weight: 900) { IsInLayout = false };
        var sign = new Column
        {
            Anchor = Anchor.Top,
            Offset = new Vector2(0, -385),
            Across = Placing.Middle,
            Scale = Vector3.Zero,
            Content =
            {
                stars,
                new Label(Localization.GetTranslation("income_record")) { Style = Letters.Hero with { Size = 100 } },
                new Row
                {
                    Spacing = 14,
                    Across = Placing.Middle,
                    Content =
                    {
                        new Image { Sprite = Icons.Coin, Size = new Vector2(66) },
                        new Label($"{StringHelper.ToIdleFormat(now.Income)}/{Localization.GetTranslation("profit_per_min_text")}")
                        {
                            Style = Figures,
                        },
                    },
                },
            },
        };

        if (now.Seconds < last.Seconds)
        {
            sign.Add(new Row
            {
                Spacing = 14,
                Across = Placing.Middle,
                Content =
                {
                    new Image { Sprite = Icons.Clock, Size = new Vector2(66) },
                    new Label(CountdownText.Brief(last.Seconds)) { Style = Figures },
                    new Image { Sprite = Icons.ArrowRight, Size = new Vector2(56) },
                    new Label(CountdownText.Brief(now.Seconds)) { Style = Figures with { Foot = Inks.Gold } },
                },
            });
        }

        SceneObject.Add(sign);
        sign.AnimateScale(WideScreen.HasSides ? WideScale : 1).After(Delay).Over(SpringSeconds).With(Ease.OutBack);
        sign.AnimateAlpha(0).After(Delay + ReadSeconds).Over(SpringSeconds).Then(sign.Destroy);
        sign.Sequence().Wait(Delay).Then(() =>
        {
            stars.Burst();
            SoundManager.Instance?.PlaySound(Sounds.RankUp);
        });
    }
}

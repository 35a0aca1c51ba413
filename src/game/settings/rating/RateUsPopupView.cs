using Engine.Input;
using Shaftwell.Ui;

namespace Shaftwell.Settings;

/// <summary>Asks how many stars the game deserves. Whoever looks away without an answer has closed it.</summary>
public sealed class RateUsPopupView : BaseWindow, IWindow
{
    private const double BlinkSeconds = 0.2;

    /// <summary>How large the star is that was tapped.</summary>
    private const float LastStar = 1.13f;

    private readonly Star[] stars = [.. Enumerable.Range(0, 5).Select(static i => new Star(turn: 10 - (5 * i)))];
    private readonly Label mood = new() { Style = Letters.Name with { Size = 52 } };
    private readonly Element sparkles = new()
    {
        Active = false,
        IsInLayout = false,
        Content =
        {
            new Sparkle(44) { Offset = new Vector2(-360, 84) },
            new Sparkle(56, 0.5) { Offset = new Vector2(160, 100) },
            new Sparkle(36, 0.9) { Offset = new Vector2(340, 84) },
            new Sparkle(32, 0.3) { Offset = new Vector2(-40, -84) },
        },
    };

    private readonly CandyButton cancelButton = new()
    {
        Text = Translate("rate_us_later"),
        Tone = Tones.Blue,
        Size = new Vector2(330, 172),
        Style = Letters.Answer,
    };

    private readonly CandyButton confirmButton = new()
    {
        Text = Translate("rate_us_send"),
        Size = new Vector2(444, 188),
        Style = Letters.Answer,
        IsMain = true,
    };

    private readonly Message promise = new(Translate("rate_us_message"));

    private int starsGiven;
    private Routine? blinking;
    private bool isAnswered;

    [Inject] public CustomRateUsPopupSignal CustomRateUsPopupSignal { get; set; } = null!;
    [Inject] public MailSupportModel MailSupportModel { get; set; } = null!;

    /// <summary>Nobody is asked twice.</summary>
    public override bool ComesBack => false;

    public static Element Create()
    {
        var view = new RateUsPopupView();
        var frame = Deal.Frame(
            view, Translate("rate_us_title"), Head("finn", -244, 320), Head("mei", 244, 320), Head("boris", 0, 420));
        frame.Content.Add(view.mood);
        frame.Content.Add(view.Stars());
        frame.Content.Add(view.promise);
        frame.Content.Add(Deal.Buttons(view.cancelButton, view.confirmButton));
        return frame;
    }

    protected override void Start()
    {
        foreach (var (i, star) in stars.Index())
        {
            star.Button.Clicked.Add(() =>
            {
                if (CanPressButton)
                {
                    Give(i + 1);
                }
            });
        }

        if (!MailSupportModel.IsThere)
        {
            // Nothing is sent and nobody reads it.
            promise.Active = false;
            confirmButton.Text = Translate("report_ok");
        }

        confirmButton.IsUsable = false;
        confirmButton.Add(new Press(BlinkStars));
        confirmButton.Control.Clicked.Add(() => Leave(CustomRateUsPopupResponse.Rate, starsGiven));
        cancelButton.Control.Clicked.Add(() => Leave(CustomRateUsPopupResponse.Later));
        Follow(CompleteHideEvent, () => Answer(CustomRateUsPopupResponse.Close));
        ShowMood();

        // He may be tapping the site just then.
        IgnoreTaps(0.5);
    }

    private static StandingPicture Head(string name, float x, float size) =>
        new(new Sprite("people", name), size) { Offset = new Vector2(x, -80) };

    private Row Stars()
    {
        var row = new Row { Along = Placing.Middle, Spacing = 6, Height = 190 };
        Array.ForEach(stars, row.Add);
        row.Add(sparkles);
        return row;
    }

    private void Give(int count)
    {
        blinking?.Stop();
        starsGiven = count;
        confirmButton.IsUsable = true;
        sparkles.Active = true;
        Light(count);
        ShowMood();

        foreach (var (i, star) in stars.Index())
        {
            star.AnimateScale(i == count - 1 ? LastStar : 1).Over(0.25).With(Ease.OutBack);
        }
    }

    private void ShowMood() => mood.Text = Translate($"rate_us_stars_{starsGiven}");

    private void Light(int count)
    {
        foreach (var (i, star) in stars.Index())
        {
            star.IsGold = i < count;
        }
    }

    /// <summary>Shows what is missing to whoever wants to send nothing.</summary>
    private void BlinkStars()
    {
        if (starsGiven == 0)
        {
            blinking?.Stop();
            blinking = StartRoutine(Blink());
        }
    }

    private IEnumerator<Wait> Blink()
    {
        Light(stars.Length);
        yield return Wait.Seconds(BlinkSeconds);
        Light(0);
    }

    private void Leave(CustomRateUsPopupResponse response, int count = 0)
    {
        if (IsWindowInitialized)
        {
            Hide();
            Answer(response, count);
        }
    }

    private void Answer(CustomRateUsPopupResponse response, int count = 0)
    {
        if (!isAnswered)
        {
            isAnswered = true;
            CustomRateUsPopupSignal.Dispatch(response, count);
        }
    }

    /// <summary>Hears a finger also on a button that cannot be used.</summary>
    private sealed class Press(Action pressed) : Component, IPointerDown
    {
        public void PointerDown(Pointer pointer) => pressed();
    }

    private sealed class Star : Element
    {
        private readonly Image goldStar = new() { Sprite = Icons.Star, Anchor = Anchor.Fill, Active = false };
        private readonly Image paleStar = new() { Sprite = Icons.Star, Anchor = Anchor.Fill, IsGrey = true, Alpha = 0.4f };

        /// <param name="turn">In degrees.</param>
        public Star(float turn)
        {
            Size = new Vector2(152);
            TakesTaps = true;
            Roll = turn;
            Add(paleStar);
            Add(goldStar);
            Add(Button);
        }

        public SWUIButton Button { get; } = new();

        public bool IsGold
        {
            set
            {
                goldStar.Active = value;
                paleStar.Active = !value;
            }
        }
    }
}

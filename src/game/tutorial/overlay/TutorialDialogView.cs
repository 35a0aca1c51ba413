using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>The guide, and what she says: it appears letter by letter. <see cref="GuideRoom"/> tells where there is room.</summary>
public sealed class TutorialDialogView : Element
{
    public const double SecondsToLeave = 0.15;

    private const double SecondsPerLetter = 0.02;
    private const double LongestText = 1;
    private const double SlideSeconds = 0.2;
    private const float SlideWay = 40;
    private const int LettersPerSound = 3;

    /// <summary>How the panel gives when a tap on it does not lead on yet.</summary>
    private const float Pressed = 0.95f;

    private const double PressSeconds = 0.07;

    /// <summary>She does not run to and fro before something that moves.</summary>
    private const double RestSeconds = 1.5;

    /// <summary>But what lies in a list has soon been scrolled to its place.</summary>
    private const double ShortRestSeconds = 0.3;

    private const float NameAside = 344;

    private const float NameHeight = -183;

    /// <summary>The name hides where her picture ends, and the panel her hands.</summary>
    private const float PictureFoot = -143;

    /// <summary>How far her hands may reach out of her picture.</summary>
    private const float HandReach = 120;

    private static readonly Vector2 GuideSize = new(611, 840);

    private readonly SpeechPanel panel = new() { Size = GuideRoom.WordsSize, TakesTaps = true };
    private readonly Image guide = new()
    {
        Size = GuideSize, Beyond = new Edges(HandReach, 0), Anchor = Anchor.Bottom, TakesTaps = true,
    };

    private readonly Element stand;
    private readonly TitleSign name = new()
    {
        Tone = Tones.Blue, Size = new Vector2(320, 80), Style = Letters.Title with { Size = 46 },
    };

    private DialogCharacterSetup character = new();
    private GuideRoom room = new(new(), DialogPositionSetup.Default, hasFinger: false);
    private GuidePlace place;
    private Animation? typing;
    private double lastMove;
    private int lettersShown;

    public TutorialDialogView()
    {
        Active = false;
        AppearsWhole = ChangesWhole = true;
        stand = new Element
        {
            Size = new Vector2(GuideSize.X + (2 * HandReach), GuideRoom.HelmetHeight - PictureFoot),
            Pivot = new Vector2(0.5f, 0),
            ClipsChildren = true,
            Content = { guide },
        };
        Add(stand);
        Add(panel);
        Add(name);
        Add(new Button(TryNextStep));
    }

    /// <summary>Where the finger lies on the panel when a tap there leads on.</summary>
    public static Vector2 PointerLocalPos { get; } = new(176, -60);

    public Element Panel => panel;

    public bool IsShown { get; private set; }

    /// <summary>Whether only her words are there. They lie in the middle of what they speak of.</summary>
    public bool IsAlone => place.Posture == GuidePosture.Away;

    /// <summary>What a tap does once the text is complete; without it nothing.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Raised with each tap that does not lead on yet.</summary>
    public Event TappedInVain { get; } = new();

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Says something. If she is there already, only the words and her pose change.</summary>
    /// <param name="text">What she says.</param>
    /// <param name="character">How she looks and where she stands, if nothing is in her way.</param>
    /// <param name="position">Where the panel lies, if nothing is in its way.</param>
    /// <param name="sights">What she speaks of.</param>
    public void Show(
        string text,
        DialogCharacterSetup character,
        DialogPositionSetup position,
        IReadOnlyCollection<Sight> sights)
    {
        this.character = character;
        room = new GuideRoom(character, position, hasFinger: Clicked != null);
        name.Text = Localization.GetTranslation("Tutorials/guide_name");
        panel.Text = text;
        panel.HasFinger = Clicked != null;
        panel.VisibleLetters = 0;
        var isThere = IsShown;
        IsShown = Active = true;
        GoTo(room.Find(sights), isThere);
        lastMove = double.NegativeInfinity;
        Type();
    }

    /// <summary>What she says leaves whole, even if nobody waits for its end.</summary>
    public void Hide()
    {
        IsShown = false;
        Clicked = null;
        ForceFinishTextAnimation();
        this.AnimateAlpha(0).Over(SecondsToLeave).Then(() => Active = false);
    }

    /// <summary>Answers a tap: the first one completes the text, the next one leads on.</summary>
    public void TryNextStep()
    {
        if (typing != null || Clicked == null)
        {
            AnswerTap();
            return;
        }

        var clicked = Clicked;
        Clicked = null;
        clicked();
    }

    /// <summary>Shows the rest of the text, and that the tap was felt.</summary>
    private void AnswerTap()
    {
        ForceFinishTextAnimation();
        panel.Jump(Pressed, PressSeconds);
        TappedInVain.Raise();
    }

    public void ForceFinishTextAnimation()
    {
        typing?.Stop();
        typing = null;
        panel.VisibleLetters = int.MaxValue;
    }

    /// <summary>Makes way for what has come to lie behind her.</summary>
    /// <param name="sights">What she speaks of.</param>
    public void StandClearOf(IReadOnlyCollection<Sight> sights)
    {
        var drivesBy = sights.Any(static sight => sight.IsMoving);

        if (!IsShown || Now < lastMove + (drivesBy ? RestSeconds : ShortRestSeconds) || !room.Hides(place, sights))
        {
            return;
        }

        // She does not run from what drives by: she stoops.
        var stooping = place with { Posture = GuidePosture.Stooping };
        var free = drivesBy && !room.Hides(stooping, sights) ? stooping : room.Find(sights);

        if (free != place)
        {
            GoTo(free, isSeen: true);
        }
    }

    /// <summary>Finds her place anew on a screen that has another shape now.</summary>
    /// <param name="sights">What she speaks of.</param>
    public void FitScreen(IReadOnlyCollection<Sight> sights)
    {
        if (IsShown)
        {
            GoTo(room.Find(sights), isSeen: true);
        }
    }

    private void SlideIn()
    {
        this.AnimateAlpha(1).From(0).Over(SlideSeconds / 2);
        Rise(panel, place.Words);
        Rise(stand, StandAt(place));
    }

    private static void Rise(Element part, Vector2 to)
    {
        part.Offset = to - new Vector2(0, SlideWay);
        part.AnimateOffset(to).Over(SlideSeconds).With(Ease.OutBack);
    }

    private void Type()
    {
        typing?.Stop();
        lettersShown = 0;
        LayOut();
        var letters = panel.LetterCount;
        typing = this.Animate("letters", () => 0f, ShowLetters, letters)
            .Over(Math.Min(LongestText, letters * SecondsPerLetter)).With(Ease.Linear)
            .Then(ForceFinishTextAnimation);
    }

    private void ShowLetters(float count)
    {
        panel.VisibleLetters = (int)count;

        if (count >= lettersShown + LettersPerSound)
        {
            lettersShown = (int)count;
            Sounds.Letter.Play();
        }
    }

    private void GoTo(GuidePlace next, bool isSeen)
    {
        // Where words were alone, she does not come from there: that is in the middle of what they spoke of.
        isSeen &= stand.Active || next.Posture == GuidePosture.Away;
        var isOnOtherSide = next.IsRight != character.FlipPosX;
        place = next;
        lastMove = Now;
        stand.Active = name.Active = next.Posture != GuidePosture.Away;
        panel.IsAlone = next.Posture == GuidePosture.Away;
        guide.Sprite = TutorialCharacterIconsStates.Select(character.CharacterState, next.Posture);
        guide.Scale = new Vector3(character.FlipSpriteX != isOnOtherSide ? -1 : 1, 1, 1);
        Move(guide, new Vector2(0, character.PosY - 132 - GuidePlace.DepthOf(next.Posture)), isSeen);
        Move(this, next.Middle, isSeen);
        Move(panel, next.Words, isSeen);
        Move(stand, StandAt(next), isSeen);
        Move(name, new Vector2(next.IsRight ? NameAside : -NameAside, NameHeight), isSeen);

        if (!isSeen)
        {
            SlideIn();
        }
    }

    private static void Move(Element part, Vector2 to, bool isSeen)
    {
        if (isSeen)
        {
            part.AnimateOffset(to).Over(SlideSeconds).With(Ease.InOutQuad);
        }
        else
        {
            part.StopAnimations();
            part.Offset = to;
        }
    }

    private Vector2 StandAt(GuidePlace place) => new(room.FindGuide(place), PictureFoot);
}

using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>
/// The guide, and what she says: it appears letter by letter. Where she would hide what she speaks of, she changes sides or
/// goes elsewhere on the screen; where no room is large enough, she stoops. On a wide screen she stands at the left edge,
/// away from the site. Its place is the middle of the panel's height.
/// </summary>
public sealed class TutorialDialogView : Element
{
    private const double SecondsPerLetter = 0.02;
    private const double LongestText = 1;
    private const double SlideSeconds = 0.2;
    private const double LeaveSeconds = 0.15;
    private const float SlideWay = 40;
    private const int LettersPerSound = 3;

    /// <summary>She does not run to and fro before something that moves.</summary>
    private const double RestSeconds = 1.5;

    /// <summary>But what lies in a list has soon been scrolled to its place.</summary>
    private const double ShortRestSeconds = 0.3;

    /// <summary>How far the panel is from the middle of the screen when somebody stands beside it.</summary>
    private const float PanelAside = 149;

    private const float NameAside = 344;

    private const float NameHeight = -188;

    /// <summary>The name hides where her picture ends, and the panel her hands.</summary>
    private const float PictureFoot = -152;

    private const float HelmetHeight = 576;
    private const float FootHeight = -230;

    /// <summary>How far she stoops, until only her head looks over her name.</summary>
    private const float Stoop = 310;

    /// <summary>Where the hand ends that points at the panel.</summary>
    private const float HandFoot = -290;

    /// <summary>How far her hands may reach out of her picture.</summary>
    private const float HandReach = 120;

    /// <summary>Between her and what she speaks of.</summary>
    private const float Distance = 30;

    /// <summary>Between the edge of a wide screen and what an upright one would show of her: so her arms are seen as well.</summary>
    private const float FromEdge = 104;

    private static readonly Vector2 PanelSize = new(702, 286);
    private static readonly Vector2 GuideSize = new(611, 840);

    private readonly SpeechPanel panel = new() { Size = PanelSize, TakesTaps = true };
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
    private DialogPositionSetup position = DialogPositionSetup.Default;
    private Place place;
    private Animation? typing;
    private double lastMove;
    private int lettersShown;
    private bool isShown;

    public TutorialDialogView()
    {
        Active = false;
        AppearsWhole = ChangesWhole = true;
        stand = new Element
        {
            Size = new Vector2(GuideSize.X + (2 * HandReach), HelmetHeight - PictureFoot),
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

    /// <summary>What a tap does once the text is complete; without it nothing.</summary>
    public Action? Clicked { get; set; }

    private static double Now => Host.Current.Clock.Time;

    /// <summary>How far she can go to the side.</summary>
    private static float Aside => (Host.Current.Canvas.Size.X - ScreenCanvas.LeastSize.X) / 2;

    private bool HasGuide => guide.Sprite != null;

    /// <summary>Whether she stands at the left edge. Words without her belong to the window in the middle.</summary>
    private bool StandsAside => WideScreen.HasSides && HasGuide;

    /// <summary>Where the panel ends, with the hand on it if there is one.</summary>
    private float PanelFoot => Clicked != null ? HandFoot : -PanelSize.Y / 2;

    private float Foot => MathF.Min(PanelFoot, FootHeight);

    /// <summary>Says something. If she is there already, only the words and her pose change.</summary>
    /// <param name="text">What she says.</param>
    /// <param name="character">How she looks and where she stands, if nothing is in her way.</param>
    /// <param name="position">Where the panel lies, if nothing is in its way.</param>
    /// <param name="goal">What must stay in sight.</param>
    public void Show(string text, DialogCharacterSetup character, DialogPositionSetup position, Area? goal)
    {
        this.character = character;
        this.position = position;
        guide.Sprite = TutorialCharacterIconsStates.Select(character.CharacterState);
        stand.Active = name.Active = HasGuide;
        name.Text = Localization.GetTranslation("Tutorials/guide_name");
        panel.Text = text;
        panel.VisibleLetters = 0;
        var isThere = isShown;
        isShown = Active = true;
        GoTo(FindFreePlace(goal), isThere);
        lastMove = double.NegativeInfinity;

        if (!isThere)
        {
            SlideIn();
        }

        Type(isThere ? 0 : SlideSeconds);
    }

    public void Hide()
    {
        isShown = false;
        Clicked = null;
        typing?.Stop();
        typing = null;
        this.AnimateAlpha(0).Over(LeaveSeconds).Then(() => Active = false);
    }

    /// <summary>Answers a tap: the first one completes the text, the next one leads on.</summary>
    public void TryNextStep()
    {
        if (typing != null || Clicked == null)
        {
            ForceFinishTextAnimation();
            return;
        }

        var clicked = Clicked;
        Clicked = null;
        clicked();
    }

    public void ForceFinishTextAnimation()
    {
        typing?.Stop();
        typing = null;
        panel.VisibleLetters = int.MaxValue;
    }

    /// <summary>Makes way for something that has come to lie behind it.</summary>
    /// <param name="goal">Where that is.</param>
    /// <param name="way">Where it may be soon.</param>
    public void StandClearOf(Area goal, Area way)
    {
        var rest = goal == way ? ShortRestSeconds : RestSeconds;

        if (Now >= lastMove + rest && CoveredOf(goal, place) > 0 && FindFreePlace(way) is var free && free != place)
        {
            GoTo(free, isSeen: true);
        }
    }

    /// <summary>Finds her place anew on a screen that has another shape now.</summary>
    /// <param name="goal">What must stay in sight.</param>
    public void FitScreen(Area? goal)
    {
        if (isShown)
        {
            GoTo(FindFreePlace(goal), isSeen: true);
        }
    }

    private void SlideIn()
    {
        this.AnimateAlpha(1).From(0).Over(SlideSeconds / 2);
        Rise(panel, PanelPlace(place));
        Rise(stand, GuidePlace(place));
    }

    private static void Rise(Element part, Vector2 to)
    {
        part.Offset = to - new Vector2(0, SlideWay);
        part.AnimateOffset(to).Over(SlideSeconds).With(Ease.OutBack);
    }

    private void Type(double delay)
    {
        typing?.Stop();
        lettersShown = 0;
        LayOut();
        var letters = panel.LetterCount;
        typing = this.Animate("letters", () => 0f, ShowLetters, letters)
            .After(delay).Over(Math.Min(LongestText, letters * SecondsPerLetter)).With(Ease.Linear)
            .Then(ForceFinishTextAnimation);
    }

    private void ShowLetters(float count)
    {
        panel.VisibleLetters = (int)count;

        if (count >= lettersShown + LettersPerSound)
        {
            lettersShown = (int)count;
            SoundManager.Instance?.PlaySound(Sounds.Letter);
        }
    }

    private void GoTo(Place next, bool isSeen)
    {
        var isOnOtherSide = next.IsRight != character.FlipPosX;
        place = next;
        lastMove = Now;
        guide.Scale = new Vector3(character.FlipSpriteX != isOnOtherSide ? -1 : 1, 1, 1);
        Move(guide, new Vector2(0, character.PosY - 132 - next.Stoop), isSeen);
        Move(this, next.Middle, isSeen);
        Move(panel, PanelPlace(next), isSeen);
        Move(stand, GuidePlace(next), isSeen);
        Move(name, new Vector2(next.IsRight ? NameAside : -NameAside, NameHeight), isSeen);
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

    /// <summary>The place that the script wants, or the nearest to that from which the goal is seen.</summary>
    private Place FindFreePlace(Area? goal)
    {
        var edge = Host.Current.Canvas.Size.Y / 2;
        var lowest = -edge - FootHeight + 10;
        var highest = edge - (HasGuide ? HelmetHeight : PanelSize.Y / 2) - Distance;
        var wanted = StandsAside ? lowest : Math.Clamp(
            2 * edge * position.Anchors.Y - edge + position.Pos.Y, lowest, Math.Max(lowest, highest));

        if (goal is not { } seen)
        {
            return StandsAside
                ? new Place(IsRight: false, new Vector2(FromEdge - Aside, wanted))
                : new Place(character.FlipPosX, new Vector2(0, wanted));
        }

        var above = seen.High.Y + Distance - Foot;
        var below = MathF.Max(lowest, seen.Low.Y - Distance - (HasGuide ? HelmetHeight : PanelSize.Y / 2));

        var places = from stoop in (float[])[0, Stoop]
                     from x in PlacesAcross()
                     let top = HasGuide ? highest + stoop : highest
                     from height in (float[])[wanted, lowest, MathF.Min(top, above), below, top]
                     from isRight in StandsAside ? [x > 0] : (bool[])[character.FlipPosX, !character.FlipPosX]
                     select new Place(isRight, new Vector2(x, height), stoop);
        return places.MinBy(place => CoveredOf(seen, place));
    }

    /// <summary>The best first. Where the screen has sides the middle belongs to the site; half a screen has room for both.</summary>
    private float[] PlacesAcross() =>
        StandsAside ? [FromEdge - Aside, Aside - FromEdge]
        : character.FlipPosX ? [0, Aside, -Aside]
        : [0, -Aside, Aside];

    private float CoveredOf(Area goal, Place place)
    {
        var panelArea = Area.Around(place.Middle + PanelPlace(place), PanelSize);
        var covered = goal.Common(panelArea with { Low = panelArea.Low with { Y = place.Middle.Y + PanelFoot } });
        return HasGuide ? covered + goal.Common(GuideArea(place)) : covered;
    }

    private Area GuideArea(Place place)
    {
        // Her arms may well hide something; her head and body must not.
        const float halfWidth = 190;
        var middle = place.Middle + new Vector2(GuidePlace(place).X, 0);
        return new Area(
            middle + new Vector2(-halfWidth, FootHeight),
            middle + new Vector2(halfWidth, HelmetHeight - place.Stoop));
    }

    private Vector2 PanelPlace(Place place) =>
        new(!HasGuide ? 0 : place.IsRight ? -PanelAside : PanelAside, 0);

    private Vector2 GuidePlace(Place place)
    {
        var aside = ScreenCanvas.LeastSize.X / 2 - character.PosX;
        return new Vector2(place.IsRight ? aside : -aside, PictureFoot);
    }

    /// <param name="IsRight">On which side of the panel she stands.</param>
    /// <param name="Middle">Of both, seen from the middle of the screen.</param>
    /// <param name="Stoop">How far she stoops.</param>
    private readonly record struct Place(bool IsRight, Vector2 Middle, float Stoop = 0);
}

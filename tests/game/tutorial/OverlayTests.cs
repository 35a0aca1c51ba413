/*
 * Starts short made-up lessons in a running game and checks which taps reach the buttons, which
 * ones move the lesson on, and where the guide, her words and the finger stand. AddButton puts
 * buttons on the canvas that write their name to a shared list when clicked, so an empty list
 * proves that a tap was held back. Begin prepares one or two steps, starts the lesson and plays on
 * to the moment a test wants to look at. Much depends on that moment, because the text appears
 * letter by letter and the finger comes later still.
 */
using System.Numerics;
using Contexts.Injection;
using Engine.Canvas;
using Shaftwell.Settings;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace GameTests.Tutorials;

/// <summary>What the player can tap while the guide shows him something.</summary>
public sealed class OverlayTests : IDisposable
{
    private const string Goal = "goal";
    /// <summary>
    /// Seconds after which the finger is there. Tests that need a half-written text or a hidden
    /// finger play a shorter time.
    /// </summary>
    private const double UntilFinger = 1.5;

    private readonly GameRun game = new();
    /// <summary>
    /// Names of the clicked buttons, in the order of the clicks. A tap that only serves the lesson
    /// leaves no entry.
    /// </summary>
    private readonly List<string> taps = [];
    private readonly TutorialDialogView dialog;

    public OverlayTests()
    {
        game.Play(8);
        dialog = game.Host.Scene.All<TutorialDialogView>().Single();
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void OnlyWhatTheGuideShowsIsTapped(float hole)
    {
        var shown = AddButton("shown", new Vector2(0, 500), order: 1);
        var other = AddButton("other", new Vector2(-300, 500), order: 1);

        // A window lies over both, and yet she shows what is behind it.
        AddButton("window", new Vector2(0, 500), order: WindowStage.PopupOrder).Size = new Vector2(1000, 600);
        var helps = new TutorialStep().Say("tuto_p0_1", "basic_01").Shaded().Find(Goal, () => shown).MayTap(Goal, hole);
        Begin(helps);
        // A tap beside the goal reaches neither the button nor the window above it.
        game.Tap(other);
        Assert.Empty(taps);
        game.Tap(shown);
        Assert.Equal(["shown"], taps);
        Assert.False(game.Host.Scene.All<TutorialPointerView>().First().IsActive);
        // The step is ended by hand, and afterwards the window catches the tap again although the
        // same button is aimed at.
        helps.OnStepDone();
        game.Play(1);
        game.Tap(other);
        Assert.Equal(["shown", "window"], taps);
    }

    [Fact]
    public void FingerStaysInSightWhereAnyPlaceWillDo()
    {
        game.Host.Screen.Resize(1920, 1080);
        game.Play(0.5);
        var anywhere = AddButton("anywhere", Vector2.Zero, order: 1);
        anywhere.Size = game.Host.Canvas.Size;
        // The goal fills the whole canvas, so a finger placed by its size could end up at the
        // edge. The limit of 0.45 of the height keeps it short of the edge, which lies at 0.5 from
        // the middle.
        Begin(new TutorialStep().Find(Goal, () => anywhere).MayTap(Goal, finger: (300, -300)));
        var finger = game.Host.Scene.All<TutorialPointerView>().Single();
        Assert.InRange(Math.Abs(finger.Offset.Y), 0, 0.45f * anywhere.Size.Y);
    }

    /// <summary>On her words or anywhere else, also where it is dark.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FirstTapShowsTheWholeTextAndTheNextOneLeadsOn(bool isBeside)
    {
        var step = new TutorialStep().Say("tuto_p0_7", "basic_01").TapToGoOn().Shaded();
        var other = AddButton("other", new Vector2(-300, 500), order: 1);
        // After 0.6 seconds the text is partly written and the finger still hidden, as the checks
        // below confirm before the tap.
        Begin(step, seconds: 0.6);
        var panel = (SpeechPanel)dialog.Panel;
        Element tapped = isBeside ? other : panel;
        var hand = game.Host.Scene.All<TutorialPointerView>().Single().Children.OfType<Image>().Single();
        Assert.InRange(panel.VisibleLetters, 1, panel.LetterCount - 1);
        Assert.Equal(0, hand.Alpha);
        game.Tap(tapped);
        // The first tap only completes the text. If it ended the step as well, a player in a hurry
        // would miss the words.
        Assert.True(panel.VisibleLetters >= panel.LetterCount && step.IsRunning);

        // He feels the tap, and sees where the next one leads on.
        game.Play(0.04, 0.02);
        // Two steps of 0.02 seconds catch the answer while it is still moving: the panel is
        // pressed in and the finger has begun to show, well before its usual time.
        Assert.True(panel.Scale.X < 1 && hand.Alpha > 0);
        game.Tap(tapped);
        Assert.False(step.IsRunning);
        // Neither tap reached the button, even where it was the thing tapped.
        Assert.Empty(taps);
    }

    /// <summary>Such as when he buys at once what she is just recommending.</summary>
    [Fact]
    public void WordsThatNobodyNeedsAnyMoreLeaveWhole()
    {
        // Until holds as soon as anything is tapped, so the step ends in the middle of its text.
        var step = new TutorialStep().Say("tuto_p0_7", "basic_01").Until(() => game.Host.Input.HasTapped).HandsFree();
        Begin(step, seconds: 0.4);
        var panel = (SpeechPanel)dialog.Panel;
        Assert.InRange(panel.VisibleLetters, 1, panel.LetterCount - 1);
        game.Tap(AddButton("other", new Vector2(-300, 500), order: 1));
        // The step is over, but the dialog stays for now and shows every letter, so the words are
        // not cut off as they leave.
        Assert.True(!step.IsRunning && dialog.Active && panel.VisibleLetters >= panel.LetterCount);
    }

    [Fact]
    public void WhatHeIsToTapCallsAPlayerWhoTapsElsewhere()
    {
        var shown = AddButton("shown", new Vector2(0, 500), order: 1);
        var other = AddButton("other", new Vector2(-300, 500), order: 1);
        // At 0.6 seconds the finger would not be there yet, so its showing after the tap is an
        // answer to it.
        Begin(new TutorialStep().Say("tuto_p0_1", "basic_01").Shaded().Find(Goal, () => shown).Tap(Goal), seconds: 0.6);
        var hand = game.Host.Scene.All<TutorialPointerView>().Single().Children.OfType<Image>().Single();
        var halo = game.Host.Scene.All<TutorialUIItemIsolator>().Single().Children.OfType<Halo>().Single();
        game.Tap(other);
        game.Play(0.04, 0.02);
        // The finger appears and the halo grows beyond its normal size, while the wrong button is
        // not clicked.
        Assert.True(hand.Alpha > 0 && halo.Scale.X > 1);
        Assert.Empty(taps);
    }

    /// <summary>Whoever taps the button itself need not be told to.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TapOnWhatTheNextStepAsksForCountsForThatToo(bool isShaded)
    {
        var shown = AddButton("shown", new Vector2(0, 500), order: 1);
        // The tag lets a step find the button by name, so neither step here needs a Find of its
        // own.
        shown.Add(new TutorialItemTagView(Goal));
        var tells = new TutorialStep().Say("tuto_p0_7", "basic_01").TapToGoOn();
        var asks = new TutorialStep().Say("tuto_p0_1", "basic_01").Shaded().Tap(Goal);
        Begin(isShaded ? tells.Shaded().Show(Goal) : tells, seconds: 0.6, then: asks);
        // One tap does for both steps: it leads on from the words and is at the same time the tap
        // that the second step asks for. The button is clicked once, and the lesson is over
        // without another tap.
        game.Tap(shown);
        game.Play(0.5);
        Assert.Equal(["shown"], taps);
        Assert.False(game.Get<TutorialService>().IsRunning);
    }

    /// <summary>A button is often there before the guide has come to it.</summary>
    [Fact]
    public void TapBeforeHerWordsCountsForWhatTheyAskFor()
    {
        var shown = AddButton("shown", new Vector2(0, 500), order: 1);
        var isThere = false;
        // Find returns null until the flag is set, so the step is running but has no goal yet.
        var asks = new TutorialStep().Say("tuto_p0_1", "basic_01").Shaded().Find(Goal, () => isThere ? shown : null).Tap(Goal);
        Begin(new TutorialStep().Say("tuto_p0_7", "basic_01").TapToGoOn(), then: asks);
        game.Tap(dialog.Panel);
        game.Play(0.6);
        // The button can be seen, but the guide does not know it as the goal, so the tap does
        // nothing for the moment.
        game.Tap(shown);
        Assert.Empty(taps);
        // Once the goal is found, the earlier tap is made good: the button is clicked and the
        // lesson ends without a second tap.
        isThere = true;
        game.Play(0.5);
        Assert.Equal(["shown"], taps);
        Assert.False(game.Get<TutorialService>().IsRunning);
    }

    [Fact]
    public void TapCountsAlsoWhenHerWordsGoByThemselvesJustThen()
    {
        var shown = AddButton("shown", new Vector2(0, 500), order: 1);
        // The remark ends without a tap. Only this step looks for the goal, and the next one uses
        // what was found under the same name.
        var remark = new TutorialStep().Say("tuto_p0_7", "basic_01").InPassing().Find(Goal, () => shown);
        Begin(remark, then: new TutorialStep().Say("tuto_p0_1", "basic_01").Shaded().Tap(Goal));
        // Stops right when the remark ends, so the tap falls into the change from one step to the
        // next.
        game.PlayUntil(() => !remark.IsRunning);
        game.Tap(shown);
        game.Play(0.5);
        Assert.Equal(["shown"], taps);
    }

    /// <summary>What looks like a button is one, unless it lies in the dark.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TapOnAButtonAnswersHerLastWordsAndDoesWhatTheButtonSays(bool isShown)
    {
        var shown = AddButton("shown", new Vector2(0, 500), order: 1);
        var other = AddButton("other", new Vector2(-300, 500), order: 1);
        Begin(new TutorialStep().Say("tuto_p0_7", "basic_01").TapToGoOn().Shaded().Find(Goal, () => shown).Show(Goal));
        // Either tap ends the lesson, since any place leads on from her last words. Only the
        // button that is shown is clicked as well, and the one in the dark stays silent.
        game.Tap(isShown ? shown : other);
        game.Play(1);
        Assert.False(game.Get<TutorialService>().IsRunning);
        Assert.Equal(isShown ? ["shown"] : [], taps);
    }

    /// <summary>Minutes later he would not know why it opens.</summary>
    [Fact]
    public void WindowThatALessonRefusesToATapDoesNotComeAfterIt()
    {
        var door = AddButton("settings", new Vector2(0, 500), order: 1);
        door.Add(new SettingsButtonView());
        var step = new TutorialStep().Say("tuto_p0_7", "basic_01").TapToGoOn().Shaded();
        Begin(step, seconds: 0.3);
        game.Tap(door);
        // So early in the step the click does reach the button, which makes this the case where
        // only the window itself can be held back.
        Assert.Equal(["settings"], taps);
        step.OnStepDone();
        // Two seconds after the lesson there has been time enough for a postponed window to open.
        game.Play(2);
        Assert.False(game.Get<TutorialService>().IsRunning || game.IsOpen<SettingsWindow>());
    }

    [Fact]
    public void OnlyWhatTheFingerShowsShines()
    {
        AddButton("coins", new Vector2(0, 800), order: 1).Add(new TutorialItemTagView("coins"));
        var missions = AddButton("missions", new Vector2(0, -800), order: 1);
        missions.Add(new TutorialItemTagView(Goal));
        game.Play(0.1);
        var asks = new TutorialStep().Say("tuto_p0_1", "basic_01").Shaded().Tap(Goal);
        // Both buttons are shown in the first step, but only the goal of the next step is one to
        // tap. Just one item may have a halo, and its area must be that of the missions button.
        Begin(new TutorialStep().Say("tuto_p0_7", "basic_01").TapToGoOn().Shaded().Show("coins").Show(Goal), then: asks);
        var shining = Assert.Single(game.Host.Scene.All<TutorialUIItemIsolator>(), static item => item.Children.OfType<Halo>().Any());
        Assert.Equal(Area.Of(missions), shining.Area);
    }

    [Fact]
    public void TapOnHerWordsLeadsOneStepOnWhateverLiesBehindThem()
    {
        var behind = AddButton("behind", Vector2.Zero, order: 1);
        behind.Add(new TutorialItemTagView(Goal));
        var asks = new TutorialStep().Say("tuto_p0_1", "basic_01").Shaded().Tap(Goal);
        Begin(new TutorialStep().Say("tuto_p0_7", "basic_01").TapToGoOn(), then: asks);
        // Moved only after the lesson has begun, because the panel has its place by then. The goal
        // of the next step now lies right under the words.
        behind.WorldPosition = dialog.Panel.WorldPosition;
        game.Tap(dialog.Panel);
        game.Play(0.5);
        // Had the tap counted for the button behind too, as it does for a tap on the goal itself,
        // the second step would be over already.
        Assert.Empty(taps);
        Assert.True(asks.IsRunning);
    }

    /// <summary>Wherever the goal lies, on any screen, she and her words leave it in sight.</summary>
    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1440, 1920)]
    [InlineData(1080, 2520)]
    public void GuideNeverHidesWhatSheSpeaksOf(int width, int height)
    {
        game.Host.Screen.Resize(width, height);
        var shown = AddButton("shown", Vector2.Zero, order: 1);
        Begin(new TutorialStep().Say("tuto_p0_1", "basic_01").Shaded().Find(Goal, () => shown).Tap(Goal));

        // Eleven heights and three columns make 33 places for each screen. The same step keeps
        // running while the goal moves, so the dialog has to make way again and again, with 2
        // seconds to do so each time.
        for (var y = -850; y <= 850; y += 170)
        {
            foreach (var x in (int[])[-400, 0, 400])
            {
                shown.Offset = new Vector2(x, y);
                game.Play(2);
                Assert.Equal(0, Area.Of(shown).Common(Area.Of(dialog.Panel)));
            }
        }
    }

    /// <summary>Beside a column of the shop she stays where she always stands on a wide screen.</summary>
    [Fact]
    public void GuideStandsBetweenTheEdgeAndAColumn()
    {
        game.Host.Screen.Resize(1280, 720);
        var column = AddButton("column", Vector2.Zero, order: 1);
        // The column leaves only a strip at each side. The guide must fit there without touching
        // it, to the left of the middle.
        column.Size = new Vector2(1025, 1500);
        Begin(new TutorialStep().Say("tuto_p0_1", "basic_01").Shaded().Find(Goal, () => column).Tap(Goal));
        Assert.Equal(0, Area.Of(column).Common(Area.Of(dialog.Panel)));
        Assert.True(dialog.Offset.X < 0);
    }

    /// <summary>Words without her belong to a window in the middle, and lie where a reward is seen next.</summary>
    [Fact]
    public void GuideDoesNotComeOutOfTheWindowThatHerWordsWereAbout()
    {
        game.Host.Screen.Resize(1280, 720);
        game.Play(0.5);
        var next = new TutorialStep().Say("tuto_p0_1", "basic_01").TapToGoOn();
        // The first step has words but no pose, the second brings the guide in, so the dialog has
        // to change its place between them.
        Begin(new TutorialStep().Say("tuto_p0_2", pose: null).TapToGoOn(), then: next);
        dialog.TryNextStep();
        HashSet<float> places = [];

        // Looks at the place 50 times within one second. Exactly two different values mean one
        // jump: a slide would leave many in between, and no move at all just one.
        for (var i = 0; i < 50; i++)
        {
            places.Add(dialog.Offset.X);
            game.Play(0.02, 0.02);
        }

        Assert.True(next.IsRunning);
        Assert.Equal(2, places.Count);
    }

    /// <summary>Out of his reach it would hold the game for ever.</summary>
    [Theory]
    [InlineData("basic_01")]
    [InlineData(null)]
    public void NothingThatLeadsOnEverLeavesTheScreen(string? pose)
    {
        game.Host.Screen.Resize(1800, 900);
        var goal = new CandyButton { Size = new Vector2(300) };
        // The row is at least 3300 wide in a list of 1000, so the goal at its start could be
        // scrolled far out of sight.
        var list = new ScrollView(new Row { Content = { goal, new Element { Size = new Vector2(3000, 300) } } })
        {
            IsHorizontal = true, Size = new Vector2(1000, 1700),
        };
        game.Host.Scene.Add(new CanvasLayer { Content = { list } });
        Begin(new TutorialStep().Say("tuto_p0_1", pose).TapToGoOn().Find(Goal, () => list).Show(Goal));
        Assert.True(IsInSight(dialog.Panel));
        // From a wide screen to a narrow upright one while the step is running: the panel has to
        // move with it, or the tap that leads on could not be made.
        game.Host.Screen.Resize(540, 960);
        game.Play(1);
        Assert.True(IsInSight(dialog.Panel));
        game.Tap(dialog.Panel);
        game.Play(1);
        Begin(new TutorialStep().Say("tuto_p0_1", "basic_01").Find(Goal, () => goal).Tap(Goal), id: "next");
        // Both ways of scrolling are tried, dragging and the wheel. While the step waits for a tap
        // on the goal, neither may take it away.
        game.Drag(goal, pixels: -250);
        game.Host.Input.Scroll(-9);
        game.Play(1);
        Assert.True(IsInSight(goal));
    }

    /// <summary>
    /// In sight means that at least half of the element's area lies on the canvas, whose middle is
    /// the origin. Of a button of 300 by 300 that is 45,000 of 90,000. What a list cuts off is not
    /// considered.
    /// </summary>
    private bool IsInSight(Element element) =>
        Area.Of(element).Common(Area.Around(Vector2.Zero, game.Host.Canvas.Size)) >= element.ActualSize.X * element.ActualSize.Y / 2;

    /// <summary>
    /// Each button gets a layer of its own, so the order alone decides which of two overlapping
    /// ones is on top. It is returned so that a test can still resize, move or tag it.
    /// </summary>
    private CandyButton AddButton(string name, Vector2 place, int order)
    {
        var button = new CandyButton { Size = new Vector2(200, 100), Offset = place };
        button.Control.Clicked.Add(() => taps.Add(name));
        game.Host.Scene.Add(new CanvasLayer { Order = order, Content = { button } });
        return button;
    }

    private void Begin(
        TutorialStep step, double seconds = UntilFinger, string id = "example", TutorialStep? then = null)
    {
        // The steps are made with new, so the injector has to supply what they need before the
        // lesson starts. The same holds for the second step.
        game.Get<Injector>().Inject(step);
        var lesson = new Tutorial(id) { Steps = { step } };

        if (then != null)
        {
            game.Get<Injector>().Inject(then);
            lesson.Steps.Add(then);
        }

        game.Get<TutorialService>().StartTutorial(lesson);
        // Small steps of 0.02 seconds let text and finger come as gradually as in the game, so
        // that a short time ends in the middle of them.
        game.Play(seconds, 0.02);
    }
}

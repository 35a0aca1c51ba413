using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Progression;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace Gallery;

/// <summary>One step of a lesson in the real game: the guide speaks, and perhaps points at something.</summary>
internal static class GuidePage
{
    private const string Goal = "goal";

    /// <summary>She just speaks, and a tap leads on.</summary>
    public static SceneObject Speak(string pose, bool isFlipped)
    {
        var step = new TutorialStep().Say("tuto_p0_7", pose).Shaded().TapToGoOn();
        return Show(new PlayedHud(rank: 1, done: 0, claimed: 0), isFlipped ? step.Flipped() : step);
    }

    /// <summary>She points at a button of the screen.</summary>
    public static SceneObject PointAtButton() => Show(
        new PlayedHud(rank: 1, done: 99, claimed: 99),
        new TutorialStep().Say("tuto_p0_18", "basic_03").Flipped().Shaded()
            .Find(Goal, () => Host.Current.Scene.All<PrestigeMissionsView>().First().RankUpButton).Tap(Goal, finger: (120, -20)));

    /// <summary>She points at a button of a window.</summary>
    public static SceneObject PointIntoWindow() => Show(
        new PlayedHud(rank: 1, done: 0, claimed: 0, typeof(TierWindowView)),
        new TutorialStep().Say("tuto_p0_10", "basic_03").Flipped().DialogAt(1200).Shaded()
            .Find(Goal, () => Host.Current.Scene.First<UpgradeRow>()?.Button).Tap(Goal, finger: (100, -20)));

    /// <summary>She points at a sign over the real site.</summary>
    public static SceneObject PointIntoScene()
    {
        OpenedWindow.Start(hasSite: true);
        return Show(
            new Element(),
            new TutorialStep().Say("tuto_p0_11", "basic_01").Shaded()
                .Find(Goal, () => Host.Current.Scene.All<ConeUpgrade3DButton>().FirstOrDefault()?.SceneObject)
                .Tap(Goal, hole: 2));
    }

    /// <summary>Without her, a finger points at a rank-up that waits.</summary>
    public static SceneObject Remind(string button, Type? window = null) => new("Reminder")
    {
        new CanvasLayer { Content = { new PlayedHud(rank: 4, done: 99, claimed: 99, window) } },
        new CanvasLayer { Order = WindowStage.PopupOrder + 1, Content = { new ReminderView(), new Reminding(button) } },
    };

    private static SceneObject Show(Element behind, TutorialStep step) => new("Guide")
    {
        new CanvasLayer { Content = { behind } },
        new Beginning(step),
    };

    private sealed class Reminding(string button) : View
    {
        [Inject] public RankUpReminderService Reminder { get; set; } = null!;

        protected override void Start() => Reminder.PositionFingerAboveElementAction.Raise(button);
    }

    private sealed class Beginning(TutorialStep step) : View
    {
        [Inject] public Injector Injector { get; set; } = null!;
        [Inject] public TutorialService TutorialService { get; set; } = null!;

        protected override void Start()
        {
            Injector.Inject(step);
            TutorialService.StartTutorial(new Tutorial("example") { Steps = { step } });
        }
    }
}

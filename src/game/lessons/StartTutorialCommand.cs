using Contexts.Commands;
using Contexts.Injection;
using Engine.Log;
using Shaftwell.Core;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Payloads;

namespace Shaftwell.Lessons;

/// <summary>Begins the lesson that somebody asks for, lets it wait for its turn, or drops it.</summary>
public sealed class StartTutorialCommand : Command
{
    /// <summary>Who writes each lesson.</summary>
    private static readonly Dictionary<string, Func<TutorialScript>> Scripts = new()
    {
        [ShaftwellTutorials.Main] = static () => new MainTutorialScript(),
    };

    public static IReadOnlyCollection<string> Unwritten => [.. ShaftwellTutorials.All.Except(Scripts.Keys)];

    [Inject]
    public string TutorialId { get; set; } = null!;

    [Inject]
    public bool AddToQueue { get; set; }

    [Inject]
    public TutorialService TutorialService { get; set; } = null!;

    [Inject]
    public TutorialModel TutorialModel { get; set; } = null!;

    [Inject]
    public IRewarding Rewarding { get; set; } = null!;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    [Inject]
    public Injector Injector { get; set; } = null!;

    [Inject]
    public SaveAllSignal SaveAllSignal { get; set; } = null!;

    [Inject]
    public CloseWindowSignal CloseWindowSignal { get; set; } = null!;

    public override void Execute()
    {
        if (TutorialService.IsRunning)
        {
            Postpone();
        }
        else if (TutorialService.IsTutorialDone(TutorialId))
        {
            Journal.Info($"Requested tutorial is done: {TutorialId}");
            TutorialService.ProcessTutorialQueue();
        }
        else if (Rewarding.IsRewardingNow)
        {
            Journal.Info($"Chest reward is currently displaying, adding  {TutorialId} to queue...");
            TutorialService.AddTutorialToQueue(TutorialId);
        }
        else if (GetTutorial() is { } tutorial)
        {
            Start(tutorial);
        }
        else
        {
            Journal.Info($"Tutorial for id {TutorialId} is null!");
            TutorialService.ProcessTutorialQueue();
        }
    }

    private void Postpone()
    {
        var running = TutorialService.CurrentTutorialId;
        var refusal = $"Tutorial {TutorialId} was requested but another is running now: {running}";

        if (AddToQueue)
        {
            TutorialService.AddTutorialToQueue(TutorialId);
            refusal += ", adding request to queue...";
        }

        Journal.Info(refusal);
    }

    private Tutorial.Tutorial? GetTutorial()
    {
        if (!ShaftwellTutorials.All.Contains(TutorialId))
        {
            Journal.Error($"Tutorial {TutorialId} is not defined!");
        }

        if (!Scripts.TryGetValue(TutorialId, out var create))
        {
            return null;
        }

        var parameters = TutorialModel.GetParams(TutorialId);

        if (parameters == null)
        {
            Journal.Info($"No tutorial parameters defined for \"{TutorialId}\". Building default tutorial...");
        }

        var script = create();
        Injector.Inject(script);
        var tutorial = script.GetTutorial(parameters?.TutorialFlow ?? TutorialModel.DefaultFlow);

        if (tutorial != null)
        {
            // No other lesson can run before this one.
            TutorialService.OnTutorialCompleteEvent.AddOnce(_ => script.Complete());
        }

        return tutorial;
    }

    private void Start(Tutorial.Tutorial tutorial)
    {
        tutorial.Steps.ForEach(step => Injector.Inject(step));

        // While a lesson runs nothing is saved.
        SaveAllSignal.Dispatch(true);

        if (tutorial.CachePopupsOnStart || tutorial.CacheWindowsOnStart)
        {
            WindowService.TutorialStartHideWindows();
        }

        if (tutorial.HideWindowsOnStart)
        {
            CloseWindowSignal.Dispatch(WindowLayers.Window);
        }

        if (tutorial.HidePopupsOnStart)
        {
            CloseWindowSignal.Dispatch(WindowLayers.Popup);
        }

        TutorialService.StartTutorial(tutorial);
    }
}

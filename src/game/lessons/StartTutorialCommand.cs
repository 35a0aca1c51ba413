using Contexts.Commands;
using Shaftwell.Core;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Payloads;

namespace Shaftwell.Lessons;

/// <summary>Begins the lesson that somebody asks for, lets it wait for its turn, or drops it.</summary>
public sealed class StartTutorialCommand(
    string tutorialId,
    bool addToQueue,
    TutorialService tutorialService,
    PlayTime playTime,
    TutorialModel tutorialModel,
    IMiningWindowService windowService,
    Injector injector,
    SaveAllSignal saveAllSignal,
    CloseWindowSignal closeWindowSignal,
    AddTutorialToQueueSignal addTutorialToQueueSignal)
    : Command
{
    /// <summary>Who writes each lesson.</summary>
    private static readonly Dictionary<string, Func<TutorialScript>> Scripts = new()
    {
        [ShaftwellTutorials.Main] = static () => new MainTutorialScript(),
        [ShaftwellTutorials.Prestige] = static () => new PrestigeTutorialScript(),
        [ShaftwellTutorials.Gems] = static () => new HCTutorialScript(),
        [ShaftwellTutorials.DailyBonus] = static () => new DailyBonusTutorialScript(),
        [ShaftwellTutorials.Exchange] = static () => new ExchangeTutorialScript(),
        [ShaftwellTutorials.Tiers] = static () => new TiersTutorialScript(),
        [ShaftwellTutorials.MiniMine] = static () => new MiniMineTutorialScript(),
        [ShaftwellTutorials.MiniMineUnlocked] = static () => new MiniMineUnlockTutorialScript(),
        [ShaftwellTutorials.StatisticPanel] = static () => new StatisticPanelTutorialScript(),
        [ShaftwellTutorials.DiamondMine] = static () => new DiamondMineTutorialScript(),
        [ShaftwellTutorials.DiamondMineUnlocked] = static () => new DiamondMineUnlockTutorialScript(),
        [ShaftwellTutorials.PrestigeUpgrade] = static () => new PrestigeUpgradeTutorialScript(),
        [ShaftwellTutorials.Gacha] = static () => new GachaTutorialScript(),
        [ShaftwellTutorials.Tokens] = static () => new TokensTutorialScript(),
        [ShaftwellTutorials.VipBonus] = static () => new VIPBonusTutorialScript(),
        [ShaftwellTutorials.RubyMine] = static () => new RubyMineTutorialScript(),
        [ShaftwellTutorials.RubyMineUnlocked] = static () => new RubyMineUnlockTutorialScript(),
        [ShaftwellTutorials.InventoryOldPlayers] = static () => new InventoryOldPlayerTutorialScript(),
        [ShaftwellTutorials.EmeraldMine] = static () => new EmeraldMineTutorialScript(),
        [ShaftwellTutorials.EmeraldMineUnlocked] = static () => new EmeraldMineUnlockTutorialScript(),
        [ShaftwellTutorials.MissionsOldPlayers] = static () => new MissionOldPlayerTutorialScript(),
        [ShaftwellTutorials.RankUpOldPlayers] = static () => new TransitionFinalTutorialScript(),
    };

    public override void Execute()
    {
        if (tutorialService.IsRunning)
        {
            Postpone();
        }
        else if (tutorialService.IsTutorialDone(tutorialId))
        {
            Journal.Info($"Requested tutorial is done: {tutorialId}");
        }
        else if (tutorialService.MustWait)
        {
            AddToQueue($"Chest reward is currently displaying, adding  {tutorialId} to queue...");
        }
        else if (addToQueue && !playTime.IsReadyToLearn)
        {
            AddToQueue($"The player has time to play, adding {tutorialId} to queue...");
        }
        else if (GetTutorial() is { } tutorial)
        {
            Start(tutorial);
        }
        else
        {
            Journal.Info($"Tutorial for id {tutorialId} is null!");
        }
    }

    private void Postpone()
    {
        var running = tutorialService.CurrentTutorialId;
        var refusal = $"Tutorial {tutorialId} was requested but another is running now: {running}";

        if (addToQueue)
        {
            AddToQueue(refusal + ", adding request to queue...");
        }
        else
        {
            Journal.Info(refusal);
        }
    }

    /// <summary>One place is enough for those who ask again and again, as a mine for sale does with each purchase.</summary>
    private void AddToQueue(string reason)
    {
        if (!tutorialService.IsWaiting(tutorialId))
        {
            Journal.Info(reason);
            addTutorialToQueueSignal.Dispatch(tutorialId);
        }
    }

    private Tutorial.Tutorial? GetTutorial()
    {
        if (!Scripts.TryGetValue(tutorialId, out var create))
        {
            Journal.Error($"Tutorial {tutorialId} is not defined!");
            return null;
        }

        var parameters = tutorialModel.GetParams(tutorialId);

        if (parameters == null)
        {
            Journal.Info($"No tutorial parameters defined for \"{tutorialId}\". Building default tutorial...");
        }

        var script = create();
        injector.Inject(script);
        return script.GetTutorial(tutorialId, parameters?.TutorialFlow ?? TutorialModel.DefaultFlow);
    }

    private void Start(Tutorial.Tutorial tutorial)
    {
        tutorial.Steps.ForEach(step => injector.Inject(step));

        // Nothing of it is saved once the player follows it.
        saveAllSignal.Dispatch();

        // What shall not come back closes first, or it would be kept with the rest.
        if (tutorial is { HideWindowsOnStart: true, CacheWindowsOnStart: false })
        {
            CloseForGood(WindowLayers.Window);
        }

        if (tutorial is { HidePopupsOnStart: true, CachePopupsOnStart: false })
        {
            CloseForGood(WindowLayers.Popup);
        }

        // One that is just appearing, or waits for its turn, would stand in the way of those that the guide needs.
        if (tutorial.HideWindowsOnStart)
        {
            windowService.TutorialStartHideWindows();
        }

        tutorialService.StartTutorial(tutorial);
    }

    /// <summary>What brings the player something of his own comes back all the same.</summary>
    private void CloseForGood(WindowLayers layer)
    {
        if (windowService.GetOpenWindow(layer) is { OpenedBy.Options.WindowOptions.IsOwed: false })
        {
            closeWindowSignal.Dispatch(layer);
        }
    }
}

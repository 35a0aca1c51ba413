using Engine.Canvas;
using Shaftwell;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Returning;
using Shaftwell.Ui;
using Wicker.Models;

namespace Gallery;

/// <summary>The game's own screen for a player who has got so far.</summary>
internal sealed class PlayedHud : Element
{
    /// <param name="rank">The player's.</param>
    /// <param name="done">How many of his missions he has done; the others have begun.</param>
    /// <param name="claimed">How many of these he has claimed.</param>
    /// <param name="window">A window that he has opened.</param>
    public PlayedHud(int rank, int done, int claimed, Type? window = null)
    {
        Anchor = Anchor.Fill;
        var game = OpenedWindow.Start();
        var player = game.Get<IMiningPlayerModel>();
        player.Coins = 3240 * Math.Pow(12, rank - 1);
        player.Hard = rank < 2 ? 0 : 45 * rank;
        player.PrestigeCurrency = rank < 3 ? 0 : 4 * rank;
        player.Level = rank;
        game.Get<DailyBonusModel>().Initialize();
        var service = game.Get<PrestigeService>();
        service.RecreateMissionsForLevel();
        service.Restore(Saved(service.Missions, done, claimed));
        var buttons = new HudButtons();
        Add(buttons);
        Add(new CounterBar());

        if (window != null)
        {
            game.Get<OpenWindowSignal>().Dispatch(WindowExamples.For(window));
        }
    }

    private static PrestigeMissionsSave Saved(IReadOnlyList<Mission> missions, int done, int claimed) => new()
    {
        Missions =
        [
            .. missions.Select((mission, i) => new MissionSave
            {
                Id = mission.Id,
                Amount = Math.Floor(mission.Target * (i < done ? 1 : 0.75 - (0.6 * i / missions.Count))),
                Claim = i < claimed,
            }),
        ],
    };
}

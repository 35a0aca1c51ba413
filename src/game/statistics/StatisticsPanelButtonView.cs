using Contexts.Injection;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Statistics;

/// <summary>Leads to the statistics. Its door is there from the rank on that brings a second mine to compare.</summary>
public sealed class StatisticsPanelButtonView(HudBarButton door) : StartedView
{
    public const int FirstRank = 4;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    protected override void InitHandler()
    {
        door.Add(new BaseScreenButton<StatisticsWindowView>());
        Follow(PlayerModel.Update, _ => OpenDoor());
        OpenDoor();
    }

    private void OpenDoor()
    {
        if (PlayerModel.Level >= FirstRank)
        {
            door.Arrive();
        }
    }
}

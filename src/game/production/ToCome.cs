using Contexts.Views;
using Wicker.Commands;
using Wicker.Models;

namespace Shaftwell.Production;

// What start-up names of rent and the statistics window before they are built. A class moves to a file of
// its own with its work.

public sealed class RentModel : Model;

public sealed class RentService;

public sealed class LoadRentModelCommand : IdleCommand;

public sealed class GeneralStatisticsPanel : View;

public sealed class GeneralStatisticsMediator : Mediator<GeneralStatisticsPanel>;

public sealed class MineGeneralStatisticsPanel : View;

public sealed class MineGeneralStatisticsMediator : Mediator<MineGeneralStatisticsPanel>;

public sealed class StatTabButton : View;

public sealed class StatisticsTabMediator : Mediator<StatTabButton>;

public sealed class BuildingStatsPanel : View;

public sealed class BuildingStatsMediator : Mediator<BuildingStatsPanel>;

public sealed class StatisticButtonIndicatorView : View;

public sealed class StatisticButtonMediator : Mediator<StatisticButtonIndicatorView>;

public sealed class StatisticsWindowView : View;

public sealed class StatisticWindowMediator : Mediator<StatisticsWindowView>;

using Contexts.Signals;

namespace Shaftwell.Boosters;

// Each tells that what a video has brought has changed, and whether that must be kept even while a lesson holds back all saves.

public sealed class SaveIncomeMultiplierRVBonusSignal : Signal<bool>;

public sealed class SavePowerfulVehiclesRvBonusSignal : Signal<bool>;

public sealed class SaveUpgradesSaleRvBonusSignal : Signal<bool>;

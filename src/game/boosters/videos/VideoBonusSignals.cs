using Contexts.Signals;

namespace Shaftwell.Boosters;

// Each tells that what a video has brought has changed.

public sealed class SaveIncomeMultiplierRVBonusSignal : Signal;

public sealed class SavePowerfulVehiclesRvBonusSignal : Signal;

public sealed class SaveUpgradesSaleRvBonusSignal : Signal;

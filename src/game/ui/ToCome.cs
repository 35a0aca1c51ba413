using System.Numerics;
using Contexts.Signals;
using Contexts.Views;
using Shaftwell.Production;
using Wicker.Commands;
using Wicker.Models;
using Wicker.Services;

namespace Shaftwell.Ui;

// What start-up names of the interface before it is built. A class moves to a file of its own with its work.

public sealed class CameraSurfingService : ContextService;

public sealed class RateUsService
{
    public void Initialize()
    {
    }
}

/// <summary>Tells that the tier window of a building was left.</summary>
public sealed class SoftCurrencyTriggerSignal : Signal<UpgradeGroups>;

public sealed class LoadRateUsConfigCommand : IdleCommand;


using Contexts.Signals;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>The player has tapped a manager, and has no window for him yet: he is to say what he does.</summary>
public sealed class GreetingSignal : Signal<PersonModel>;

using Wicker.Commands;

namespace Shaftwell.Progression;

// What start-up names of tiers before it is built. A class moves to a file of its own with its work.

public sealed class MakeTiersModelCommand : IdleCommand;

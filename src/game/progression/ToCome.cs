using Wicker.Commands;

namespace Shaftwell.Progression;

// What start-up names of missions before they are built. A class moves to a file of
// its own with its work.

public sealed class MakeTiersModelCommand : IdleCommand;

using Wicker.Commands;

namespace Shaftwell.Tutorial;

// What start-up names of the tutorials before they are built. A class moves to a file of its own with its work.

public sealed class StartTutorialCommand : IdleCommand;

public sealed class SaveTutorialConfigCommand : IdleCommand;

public sealed class LoadTutorialConfigCommand : IdleCommand;

public sealed class LoadTutorialModelCommand : IdleCommand;

public sealed class TrackTutorialsEventsCommand : IdleCommand;

public sealed class CheckForTutorialsCommand : IdleCommand;

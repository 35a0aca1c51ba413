using Wicker.Commands;

namespace Shaftwell.Cheats;

// What start-up names of the developer's panel before it is built. A class moves to a file of its own with its work.

public sealed class CheatsModel;

public interface ICheatService;

public sealed class ExtendedCheatService : ICheatService;

public sealed class InitializeCheatsCommand : IdleCommand;

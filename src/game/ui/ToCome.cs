using Wicker.Services;

namespace Shaftwell.Ui;

// What start-up names of the interface before it is built. A class moves to a file of its own with its work.

public sealed class CameraSurfingService : ContextService;

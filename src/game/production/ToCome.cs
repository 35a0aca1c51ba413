using Wicker.Commands;
using Wicker.Models;

namespace Shaftwell.Production;

// What start-up names of rent before it is built. A class moves to a file of its own with its work.

public sealed class RentModel : Model;

public sealed class RentService;

public sealed class LoadRentModelCommand : IdleCommand;

using Contexts.Commands;
using Contexts.Injection;

namespace Shaftwell.Returning;

public sealed class WelcomeBonusCommand : Command
{
    [Inject]
    public WelcomeBonusService WelcomeBonus { get; set; } = null!;

    public override void Execute() => WelcomeBonus.Init();
}

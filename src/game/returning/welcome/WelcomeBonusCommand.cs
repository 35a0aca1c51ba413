using Contexts.Commands;

namespace Shaftwell.Returning;

public sealed class WelcomeBonusCommand(WelcomeBonusService welcomeBonus) : Command
{
    public override void Execute() => welcomeBonus.Init();
}

using Shaftwell.Core;

namespace Shaftwell.Lessons;

public sealed class ExchangeTutorialScript : ScriptToCome
{
    public override string TutorialId => ShaftwellTutorials.Exchange;
}

using Shaftwell.Tutorial;

namespace Shaftwell.Lessons;

/// <summary>A lesson that is still to be written. Until then it counts as done.</summary>
public abstract class ScriptToCome : TutorialScript
{
    protected override void BuildDefaultTutorial()
    {
    }
}

using Contexts.Signals;

namespace Shaftwell.Core;

/// <summary>Keeps what counts down, so that a kill gives hardly a second back.</summary>
public static class CountdownSaves
{
    private const int SecondsBetweenSaves = 10;

    /// <summary>To be told the seconds that are left, each time they change.</summary>
    public static void KeepSeconds(this Signal save, float left)
    {
        if (left % SecondsBetweenSaves == 0)
        {
            save.Dispatch();
        }
    }
}

namespace Shaftwell.Core;

/// <summary>A view that begins its work when the game has started, or at once if it comes later.</summary>
public abstract class StartedView : View
{
    [Inject] public InitSignal InitSignal { get; set; } = null!;
    [Inject] public AppStateModel AppStateModel { get; set; } = null!;

    protected override void Start()
    {
        if (AppStateModel.IsInitialized)
        {
            InitHandler();
        }
        else
        {
            Follow(InitSignal, InitHandler);
        }
    }

    /// <summary>The game has started: everything is as the player left it.</summary>
    protected abstract void InitHandler();
}

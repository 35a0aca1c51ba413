using Contexts.Injection;
using Engine.Canvas;
using Contexts.Views;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Lets a button show the road of ranks.</summary>
public sealed class ShowMapWindowButton(Button button) : View
{
    /// <summary>Before this rank the player has got nowhere on it.</summary>
    public const int FirstRank = 2;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    protected override void Wake() => Follow(button.Clicked, ShowMap);

    private void ShowMap() =>
        OpenWindowSignal.Dispatch(OpenWindowRequest.For<PrestigeMapView>(QueueOptions.Force, new PrestigeMapOptions()));
}

using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Lets a button show the road of ranks.</summary>
public sealed class ShowMapWindowButton(Button button) : ShowWindowButton(button)
{
    /// <summary>Before this rank the player has got nowhere on it.</summary>
    public const int FirstRank = 2;

    public static OpenWindowRequest CreateRequest() =>
        OpenWindowRequest.For<PrestigeMapView>(QueueOptions.Force, new PrestigeMapOptions());

    protected override void ShowWindow() => OpenWindowSignal.Dispatch(CreateRequest());
}

using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Lets a button show the road of ranks.</summary>
public sealed class ShowMapWindowButton(Button button) : ShowWindowButton(button)
{
    public static OpenWindowRequest CreateRequest() =>
        OpenWindowRequest.For<PrestigeMapView>(QueueOptions.Force, new PrestigeMapOptions());

    protected override void ShowWindow() => OpenWindowSignal.Dispatch(CreateRequest());
}

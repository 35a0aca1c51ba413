using Contexts.Injection;
using Engine.Canvas;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Lets its button show the road of ranks, as soon as the player has got somewhere on it.</summary>
public sealed class ShowMapWindowButton(Button button) : StartedView
{
    private const int FirstRank = 2;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(button.Clicked, ShowMap);
        Follow(PlayerModel.Update, _ => ShowIfKnown());
        ShowIfKnown();
    }

    private void ShowIfKnown() => SceneObject.Active = PlayerModel.Level >= FirstRank;

    private void ShowMap() =>
        OpenWindowSignal.Dispatch(OpenWindowRequest.For<PrestigeMapView>(QueueOptions.Force, new PrestigeMapOptions()));
}

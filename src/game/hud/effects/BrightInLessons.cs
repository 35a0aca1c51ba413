using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Keeps the layer that it belongs to out of the shade of lessons: whatever flies to a counter is bright from start to end.
/// </summary>
public sealed class BrightInLessons : View
{
    private int usualOrder;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    private CanvasLayer Layer => (CanvasLayer)SceneObject;

    protected override void Wake()
    {
        usualOrder = Layer.Order;
        Follow(TutorialService.OnTutorialBeginEvent, _ => PutBeforeShade(true));
        Follow(TutorialService.OnTutorialCompleteEvent, _ => PutBeforeShade(false));
        PutBeforeShade(TutorialService.IsRunning);
    }

    private void PutBeforeShade(bool isLesson) => Layer.Order = usualOrder + (isLesson ? WindowStage.LessonOrder : 0);
}

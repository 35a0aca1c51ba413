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

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>Whether a window that a lesson opens hides it all the same.</summary>
    public bool IsBehindWindows { get; init; }

    private CanvasLayer Layer => (CanvasLayer)SceneObject;

    protected override void Wake()
    {
        usualOrder = Layer.Order;
        Follow(TutorialService.OnTutorialBeginEvent, _ => PutBeforeShade(true));
        Follow(TutorialService.OnTutorialCompleteEvent, _ => PutBeforeShade(false));

        if (IsBehindWindows)
        {
            Follow(WindowService.OnWindowCountChanged, _ => PutBeforeShade(TutorialService.IsRunning));
        }

        PutBeforeShade(TutorialService.IsRunning);
    }

    private void PutBeforeShade(bool isLesson)
    {
        var isHidden = IsBehindWindows && WindowService.GetOpenWindowsCount(WindowLayers.All) > 0;
        Layer.Order = usualOrder + (isLesson && !isHidden ? WindowStage.LessonOrder : 0);
    }
}

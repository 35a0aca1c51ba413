using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// A layer that the shade of lessons does not darken: whatever flies to a counter is bright from start to end.
/// </summary>
public sealed class BrightLayer : CanvasLayer
{
    public BrightLayer(string name)
        : base(name) => Add(new Lift(this));

    /// <summary>Whether a window that a lesson opens hides it all the same.</summary>
    public bool IsBehindWindows { get; init; }

    private sealed class Lift(BrightLayer layer) : View
    {
        private int usualOrder;

        [Inject] public ITutorialService TutorialService { get; set; } = null!;
        [Inject] public IMiningWindowService WindowService { get; set; } = null!;

        protected override void Wake()
        {
            usualOrder = layer.Order;
            Follow(TutorialService.OnTutorialBeginEvent, _ => PutBeforeShade(true));
            Follow(TutorialService.OnTutorialCompleteEvent, _ => PutBeforeShade(false));

            if (layer.IsBehindWindows)
            {
                Follow(WindowService.OnWindowCountChanged, _ => PutBeforeShade(TutorialService.IsRunning));
            }

            PutBeforeShade(TutorialService.IsRunning);
        }

        private void PutBeforeShade(bool isLesson)
        {
            var isHidden = layer.IsBehindWindows && WindowService.GetOpenWindowsCount(WindowLayers.All) > 0;
            layer.Order = usualOrder + (isLesson && !isHidden ? WindowStage.LessonOrder : 0);
        }
    }
}

using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>Stands for one slide below the others.</summary>
public sealed class UiSliderDotsView : Graphic
{
    private static readonly BoxLook Shown = Boxes.Button(Tones.Yellow, 5, BoxLook.Round) with { Gloss = 0 };
    private static readonly BoxLook Waiting = Boxes.Groove with { Edge = 5 };

    private readonly int linkedSlide;

    public UiSliderDotsView(int linkedSlide)
    {
        this.linkedSlide = linkedSlide;
        Size = new Vector2(34);
        UpdateState(0);
    }

    public void UpdateState(int currentSlide) => Look = currentSlide == linkedSlide ? Shown : Waiting;
}

using Engine.Input;

namespace Shaftwell.Attic;

/// <summary>Shows one slide after the other. The player can also swipe, and dots tell how many there are.</summary>
public sealed class UiSliderView : Element
{
    private const double SlidingTime = 0.3;
    private const float DotSpacing = 16;

    private readonly IReadOnlyList<Func<Element>> slides;
    private readonly Element frame = new() { Anchor = Anchor.Fill, ClipsChildren = true };
    private readonly Row dots = new() { Anchor = Anchor.Bottom, Pivot = new Vector2(0.5f, 1), Spacing = DotSpacing };
    private Element? shown;

    /// <param name="slides">Make what is shown.</param>
    public UiSliderView(params IReadOnlyList<Func<Element>> slides)
    {
        this.slides = slides;
        TakesTaps = true;
        Add(frame);
        Add(new Hand(this));
        InitDots();
        Place(InitSlide(CurrentSlide));
    }

    public int CurrentSlide { get; private set; }

    public int NextSlide => (CurrentSlide + 1) % Math.Max(1, slides.Count);

    public int PreviousSlide => CurrentSlide > 0 ? CurrentSlide - 1 : Math.Max(0, slides.Count - 1);

    /// <summary>Whether it goes on by itself.</summary>
    public bool SlidingOn { get; set; } = true;

    /// <summary>Seconds between two slides that come by themselves.</summary>
    public double SlidingDelay { get; set; } = 3;

    private bool IsSliding { get; set; }

    public void SetNextSlide() => SetSlide(NextSlide, slidingToRight: false);

    public void SetPreviousSlide() => SetSlide(PreviousSlide, slidingToRight: true);

    /// <summary>Pushes the present slide out; while one is on its way nothing happens.</summary>
    /// <param name="slide">The one that comes.</param>
    /// <param name="slidingToRight">Whether it comes from the left.</param>
    public void SetSlide(int slide, bool slidingToRight)
    {
        if (IsSliding || InitSlide(slide) is not { } next)
        {
            return;
        }

        IsSliding = true;
        var way = new Vector2(slidingToRight ? ActualSize.X : -ActualSize.X, 0);
        next.Offset = -way;
        frame.Add(next);
        next.AnimateOffset(Vector2.Zero).Over(SlidingTime);
        shown?.AnimateOffset(way).Over(SlidingTime);
        this.Sequence().Wait(SlidingTime).Then(() =>
        {
            IsSliding = false;
            CurrentSlide = slide;
            Place(next);
        });
    }

    private void InitDots()
    {
        Add(dots);

        for (var i = 0; i < slides.Count; i++)
        {
            dots.Add(new UiSliderDotsView(i));
        }
    }

    private void RefreshDots()
    {
        foreach (var dot in dots.Children.OfType<UiSliderDotsView>())
        {
            dot.UpdateState(CurrentSlide);
        }
    }

    private Element? InitSlide(int slide) => slide < slides.Count ? slides[slide]() : null;

    private void Place(Element? slide)
    {
        shown?.Destroy();
        shown = slide;

        if (slide is { Parent: null })
        {
            frame.Add(slide);
        }

        RefreshDots();
    }

    /// <summary>Turns the slides, like the player's finger does.</summary>
    private sealed class Hand(UiSliderView slider) : Component, IUpdate, IDragBegin, IDrag, IDragEnd
    {
        private const float LeastSwipe = 40;

        private Vector2 swipe;
        private double nextTime;

        public void Update()
        {
            if (slider.SlidingOn && Host.Current.Clock.Time > nextTime)
            {
                TimerUpdate();
                slider.SetNextSlide();
            }
        }

        public void DragBegin(Pointer pointer) => swipe = Vector2.Zero;

        public void Drag(Pointer pointer) => swipe += pointer.Delta;

        public void DragEnd(Pointer pointer) => InvokeSwipe();

        protected override void Start() => TimerUpdate();

        private void TimerUpdate() => nextTime = Host.Current.Clock.Time + slider.SlidingDelay;

        private void InvokeSwipe()
        {
            if (swipe.Length() <= LeastSwipe || MathF.Abs(swipe.X) <= MathF.Abs(swipe.Y))
            {
                return;
            }

            if (swipe.X > 0)
            {
                slider.SetPreviousSlide();
            }
            else
            {
                slider.SetNextSlide();
            }
        }
    }
}

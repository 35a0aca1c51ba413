namespace Engine.Motion;

public static class Easing
{
    /// <summary>How much of the way is done at a share of the time from 0 to 1.</summary>
    public static float At(this Ease ease, float time) => ease switch
    {
        Ease.InQuad => Quad(time),
        Ease.OutQuad => Out(Quad, time),
        Ease.InOutQuad => InOut(Quad, time),
        Ease.InCubic => time * time * time,
        Ease.OutQuart => Out(Quart, time),
        Ease.InExpo => time <= 0 ? 0 : MathF.Pow(2, 10 * (time - 1)),
        Ease.InOutCirc => InOut(Circ, time),
        Ease.InBack => Back(time),
        Ease.OutBack => Out(Back, time),
        Ease.OutBounce => Bounce(time),
        Ease.Punch => MathF.Sin(3 * MathF.PI * time) * (1 - time),
        _ => time,
    };

    private static float Out(Func<float, float> ease, float time) => 1 - ease(1 - time);

    private static float InOut(Func<float, float> ease, float time) =>
        time < 0.5f ? ease(2 * time) / 2 : 1 - ease(2 - 2 * time) / 2;

    private static float Quad(float time) => time * time;

    private static float Quart(float time) => time * time * time * time;

    private static float Circ(float time) => 1 - MathF.Sqrt(1 - time * time);

    private static float Back(float time) => time * time * (2.70158f * time - 1.70158f);

    /// <summary>Falls, then jumps up to a quarter, a sixteenth and a sixty-fourth of the way.</summary>
    private static float Bounce(float time)
    {
        const float fall = 1 / 2.75f;
        var (middle, height) = time switch
        {
            < fall => (0, 0),
            < 2 * fall => (1.5f * fall, 0.75f),
            < 2.5f * fall => (2.25f * fall, 0.9375f),
            _ => (2.625f * fall, 0.984375f),
        };
        return Quad((time - middle) / fall) + height;
    }
}

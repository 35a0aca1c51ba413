using System.Numerics;
using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Ui;

/// <summary>Lets its object swell a little again and again, so that it is noticed.</summary>
public sealed class Pulse : Component
{
    private const float Largest = 1.04f;
    private const double SwellTime = 0.6;

    private Animation? swelling;

    protected override void SwitchedOn() =>
        swelling = SceneObject.AnimateScale(Largest).Over(SwellTime).With(Ease.InOutQuad).BackAndForth();

    protected override void SwitchedOff()
    {
        swelling?.Stop();
        SceneObject.Scale = Vector3.One;
    }
}

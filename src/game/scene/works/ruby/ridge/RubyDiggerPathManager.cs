using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// Drives the ruby digger to and fro before a ridge, once for each layer. When nothing is left, new rock comes in a cloud.
/// </summary>
internal sealed class RubyDiggerPathManager(
    RubyDigger digger, ErosionManager ridge, Particles cloud, RubyDiggerSettings settings) : Component, IUpdate
{
    private const int CloudCount = 14;

    /// <summary>Seconds in which the boom comes down to the next layer, or the rock rises.</summary>
    private const float Pause = 1.6f;

    private float way;
    private float pause;
    private bool isMovingBackwards;

    /// <summary>Whether somebody needs the ore.</summary>
    public bool IsOn
    {
        get;
        set
        {
            field = value;
            digger.IsDigging = value;
        }
    }

    public void Update()
    {
        if (!IsOn)
        {
            return;
        }

        var seconds = Host.Current.Clock.Delta;

        if (pause > 0)
        {
            pause -= seconds;
            ridge.Rise(seconds / Pause);
            digger.CuttingHeight = Smooth.Towards(digger.CuttingHeight, ridge.CuttingHeight, 2 * seconds);
            return;
        }

        way += seconds * settings.MovingSpeed;

        if (way < ErosionDemo.Length)
        {
            ridge.Dig(way / ErosionDemo.Length);
        }
        else
        {
            TurnBack();
        }

        Place();
    }

    protected override void Wake()
    {
        digger.CuttingHeight = ridge.CuttingHeight;
        Place();
    }

    private void TurnBack()
    {
        way = 0;
        pause = Pause;
        isMovingBackwards = !isMovingBackwards;
        digger.ChangeDirection();
        ridge.SetNextLayer();

        if (ridge.IsGone)
        {
            ridge.ResetProgress();
            cloud.Burst(CloudCount);
        }
    }

    private void Place() =>
        digger.Position = digger.Position with { X = isMovingBackwards ? ErosionDemo.Length - way : way };
}

namespace Shaftwell.Scene;

/// <summary>
/// Moves a row of equal things on until each is where the next one was, over and over, so that they seem to run without end.
/// </summary>
/// <param name="step">The way from one to the next.</param>
internal sealed class FeedTapeAnimator(Vector3 step) : Component, IUpdate
{
    private readonly float spacing = step.Length();
    private float share;

    /// <summary>In units a second; at 0 they stand still.</summary>
    public float MovingSpeed { get; set; }

    public void Update()
    {
        if (MovingSpeed > 0)
        {
            share = (share + (MovingSpeed * Host.Current.Clock.Delta / spacing)) % 1;
            SceneObject.Position = share * step;
        }
    }
}

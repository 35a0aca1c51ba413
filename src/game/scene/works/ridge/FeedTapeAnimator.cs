using System.Numerics;
using Engine;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>
/// Moves a row of ladles on until each is where the next one was, over and over, so that they seem to run without end.
/// </summary>
/// <param name="spacing">From one ladle to the next, along x.</param>
internal sealed class FeedTapeAnimator(float spacing) : Component, IUpdate
{
    private float offset;

    /// <summary>In units a second; at 0 they stand still.</summary>
    public float MovingSpeed { get; set; }

    public void Update()
    {
        if (MovingSpeed > 0)
        {
            offset = (offset + (MovingSpeed * Host.Current.Clock.Delta)) % spacing;
            SceneObject.Position = new Vector3(offset, 0, 0);
        }
    }
}

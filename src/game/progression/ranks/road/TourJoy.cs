using Engine.Picture;
using Shaftwell.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Progression;

/// <summary>Whatever the player passes on his tour leaps for joy, and stars burst out of houses and machines.</summary>
internal sealed class TourJoy : Component, IUpdate
{
    /// <summary>What is no farther from the middle of the view passes him, in shares of the canvas.</summary>
    private const float Reach = 0.36f;

    private readonly HashSet<IImproved> greeted = [];

    public void Update()
    {
        var canvas = Host.Current.Canvas;
        var reach = Reach * MathF.Min(canvas.Size.X, canvas.Size.Y);

        if (Camera.Main is not { } camera)
        {
            return;
        }

        foreach (var thing in Host.Current.Scene.AllRunning<IImproved>())
        {
            if (Vector2.Distance(canvas.FromWorld(thing.Top, camera), GrandTour.Focus) < reach
                && greeted.Add(thing)
                && SiteJoy.Greet(thing, SceneObject))
            {
                Sounds.Coin.Play();
            }
        }
    }
}

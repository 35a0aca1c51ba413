using System.Numerics;
using Engine;
using Engine.Picture;
using Engine.Scene;
using Render.Card;
using SkiaSharp;

namespace Render.World;

/// <summary>The picture of the world, without the canvas in front.</summary>
internal sealed class WorldPicture : IDisposable
{
    private readonly Host host;
    private readonly CallList<Light> lamps;
    private readonly ShapeShelf shapes = new();
    private readonly StandingWorld standing;
    private readonly Movers movers;
    private readonly Daylight light;
    private readonly FrameBlock block = new();
    private readonly EffectPainter effects = new();
    private readonly WorldPainter painter;
    private readonly MoverSearch search;
    private View view;
    private int lampCount;

    /// <summary>Whether nobody has drawn the world since the last refresh, since the canvas hides all of it.</summary>
    private bool isHidden = true;

    private WorldColours? seenColours;

    /// <param name="host">The game.</param>
    /// <param name="isKept">Whether the standing world is drawn once and kept, as suits a processor.</param>
    public WorldPicture(Host host, bool isKept)
    {
        this.host = host;
        lamps = host.Scene.ListOf<Light>();
        standing = new StandingWorld(host);
        movers = new Movers(shapes);
        light = new Daylight(standing, block, isQuick: isKept);
        painter = isKept
            ? new KeptPainter(host.Screen, standing, light, shapes)
            : new DirectPainter(host.Screen, standing, light, shapes);
        search = new MoverSearch(host.Scene, standing, painter, movers);
    }

    /// <summary>Follows what changed in the world. To be called each frame, even when the world is hidden.</summary>
    /// <param name="wait">Whether everything must be there, however long it takes.</param>
    public void Refresh(bool wait)
    {
        if (Camera.Main is not { } camera)
        {
            host.Screen.IsPainted = true;
            return;
        }

        view = View.Of(camera);
        lampCount = 0;
        block.Frame.LampLights = default;
        lamps.Call(this, static (lamp, picture) => picture.Describe(lamp), "be drawn");
        FollowWorld(wait);
        isHidden = true;
    }

    /// <summary>Draws the world into the window.</summary>
    /// <param name="covered">A box of the window, in pixels from the top left corner, that is hidden anyway.</param>
    public void Draw(SKRectI covered)
    {
        isHidden = false;

        if (Camera.Main is not { } camera)
        {
            Target.UseWindow(host.Screen.Width, host.Screen.Height);
            Rules.Solid();
            Rules.Clear(Vector4.UnitW);
            return;
        }

        FinishForSight();
        var (width, height) = (host.Screen.Width, host.Screen.Height);
        var effect = camera.SceneObject.Get<ImageEffect>() is { IsRunning: true } running ? running : null;
        var target = effect == null ? null : effects.Begin(width, height);

        // An effect may look around each pixel.
        var hidden = effect == null ? view.PartOf(covered, width, height) : Box.Nothing;
        block.Frame.HiddenArea = new Vector4(hidden.Low.X, hidden.Low.Y, hidden.High.X, hidden.High.Y);
        shapes.BeginFrame();
        search.Collect(view, hidden);
        light.Cast(movers, view.Ground(), host.Clock.UnscaledDelta, hasGrowing: standing.Restless.Count > 0);
        light.Shine(view);
        painter.Draw(view, movers, target);

        if (effect != null)
        {
            effects.End(effect.Prepare());
        }
    }

    public void Dispose()
    {
        host.Screen.IsPainted = true;
        standing.Dispose();
        movers.Dispose();
        shapes.Dispose();
        light.Dispose();
        painter.Dispose();
        effects.Dispose();
        block.Dispose();
    }

    private void FollowWorld(bool wait)
    {
        var screen = host.Screen;
        standing.Refresh(isHidden, wait);

        if (standing.IsMerged)
        {
            painter.Renew(view, wait, isHidden);
        }

        (screen.IsPainted, screen.PaintedShare) = standing.IsMerged ? (painter.IsComplete, painter.Progress) : (false, 0);
    }

    /// <summary>Does now what could wait as long as nobody saw it.</summary>
    private void FinishForSight()
    {
        if (!standing.IsMerged)
        {
            // It comes into sight sooner than expected.
            FollowWorld(wait: false);
        }

        if (seenColours != null && seenColours != WorldColours.Now && !painter.IsComplete)
        {
            // Nobody shall see a land that is half the old one and half the new one.
            painter.Renew(view, wait: true, isHidden: false);
        }

        seenColours = WorldColours.Now;
    }

    private void Describe(Light lamp)
    {
        if (lampCount < Frame.Lamps.Count)
        {
            var colour = new Vector3(lamp.Colour.Red, lamp.Colour.Green, lamp.Colour.Blue);
            var narrowness = 1 / (lamp.Reach * lamp.Reach);
            block.Frame.LampPlaces[lampCount] = new Vector4(lamp.SceneObject.WorldPosition, narrowness);
            block.Frame.LampLights[lampCount] = new Vector4(colour * lamp.Strength, 1);
            lampCount++;
        }
    }
}

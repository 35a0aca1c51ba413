using Engine.Picture;
using SkiaSharp;

namespace Shaftwell.Scene;

/// <summary>Lets the digging tool clear the map of the layer that is dug.</summary>
public sealed class IndependentDrawController : Component, IUpdate, ILateUpdate
{
    private const int FramesBetweenUpdates = 6;

    private RocksPlane? plane;

    public required RockDestroyer Destroyer { get; init; }

    public required Particles Dust { get; init; }

    /// <summary>Off while the tool only swings over the ground.</summary>
    public bool IsDigging
    {
        get;
        set
        {
            field = value;
            Dust.IsPlaying = value;
        }
    }

    /// <summary>The layer shows what was dug in this part of its map.</summary>
    public Event<SKRectI> UpdateMap { get; } = new();

    private DrawThread Painter => field ??= new DrawThread(Destroyer.Brush);

    /// <summary>Turns to a layer, also if it is the same one with other ground.</summary>
    public void Rebind(RocksPlane newPlane)
    {
        plane = newPlane;
        Painter.Mapping(newPlane.Map);
    }

    /// <summary>Shows at once what was dug until now.</summary>
    public void Apply()
    {
        Painter.Finish();
        Fetch();
    }

    /// <summary>Clears the ground around a point of the world, as the tool would do there.</summary>
    public void Dig(Vector3 worldPosition)
    {
        if (plane?.GetTexturePoint(worldPosition) is { } point)
        {
            Painter.Draw((int)point.X, (int)point.Y);
        }
    }

    public void Update()
    {
        if (IsDigging)
        {
            Dig(Destroyer.SceneObject.WorldPosition);
        }
    }

    public void LateUpdate()
    {
        if (Host.Current.Clock.Frame % FramesBetweenUpdates == 0)
        {
            Fetch();
            Painter.Begin();
        }
    }

    private void Fetch()
    {
        if (plane != null && Painter.UpdateTexture(plane.Map) is { IsEmpty: false } area)
        {
            UpdateMap.Raise(area);
        }
    }
}

using System.Numerics;
using Engine;
using Engine.Picture;
using Engine.Scene;
using Render.Card;

namespace Render.World;

/// <summary>The picture of the world, without the canvas in front.</summary>
internal sealed class WorldPicture : IDisposable
{
    private const uint FrameSlot = 0;

    private readonly Host host;
    private readonly CallList<Model> models;
    private readonly StandingWorld standing;
    private readonly Movers movers = new();
    private readonly HeightMap heights = new();
    private readonly ShadowMap standingShadows = new(4096);
    private readonly ShadowMap movingShadows = new(2048);
    private readonly Texture pattern = Pattern.Make();
    private readonly Buffer<Frame> frameBlock = new(GlName.UniformBuffer);
    private readonly Shader paint = new("world", "world");
    private readonly Shader castStanding = new("shadow", "shadow");
    private readonly Shader castMoving = new("shadow", "shadow", "MOVING");
    private Target? target;
    private View view;

    public WorldPicture(Host host)
    {
        this.host = host;
        standing = new StandingWorld(host);
        models = host.Scene.ListOf<Model>();

        foreach (var shader in (ReadOnlySpan<Shader>)[paint, castStanding, castMoving])
        {
            shader.SetBlock("Frame", FrameSlot);
            shader.SetTexture("heights", 0);
            shader.SetTexture("pattern", 1);
            shader.SetTexture("standing", 2);
            shader.SetTexture("moving", 3);
        }
    }

    /// <summary>Draws the world into the window.</summary>
    /// <param name="wait">Whether everything must be there, however long it takes.</param>
    public void Draw(int width, int height, bool wait)
    {
        if (Camera.Main is not { } camera)
        {
            Target.UseWindow(width, height);
            Rules.Solid();
            Rules.Clear(Vector4.UnitW);
            return;
        }

        view = View.Of(camera, width / (float)height);
        var changed = standing.Refresh();
        CollectMovers();

        if (!changed.IsEmpty)
        {
            heights.Renew(standing.Cells.SelectMany(cell => cell.Models));
            standingShadows.Area = Sun.Outlook.Of(standing.Box);
        }

        heights.Refresh(wait);
        movingShadows.Area = Sun.Outlook.Of(GroundSeen());
        FillFrame();
        Shape.PlaceAtOrigin();

        if (!changed.IsEmpty)
        {
            standingShadows.Begin();
            castStanding.Use();
            DrawStanding(_ => true);
        }

        movingShadows.Begin();
        castMoving.Use();
        movers.Draw();

        DrawAll(width, height);
    }

    public void Dispose()
    {
        standing.Dispose();
        movers.Dispose();
        heights.Dispose();
        standingShadows.Dispose();
        movingShadows.Dispose();
        pattern.Dispose();
        frameBlock.Dispose();
        paint.Dispose();
        castStanding.Dispose();
        castMoving.Dispose();
        target?.Dispose();
    }

    private void CollectMovers()
    {
        movers.Begin();
        models.Call(this, static (model, picture) => picture.Collect(model), "be drawn");

        foreach (var model in standing.Restless)
        {
            movers.Add(model.Model.Mesh!, new Placing(model.Matrix, model.Model.Tint));
        }

        movers.End();
    }

    private void Collect(Model model)
    {
        if (!model.IsStanding && model.Mesh is { } mesh)
        {
            movers.Add(mesh, new Placing(model.SceneObject.WorldMatrix, model.Tint));
        }
    }

    /// <summary>The part of the world whose moving things throw shadows into the view.</summary>
    private Box GroundSeen()
    {
        var (low, high) = (view.Box.Low, view.Box.High);
        var outlook = view.Outlook;
        var ground = Box.Nothing;

        foreach (var corner in (ReadOnlySpan<Vector2>)[new(low.X, low.Y), new(high.X, high.Y)])
        {
            var place = outlook.Across * corner.X + outlook.Up * corner.Y;
            var onGround = place - outlook.Towards * (place.Y / outlook.Towards.Y);
            ground = ground.With(onGround - new Vector3(0, 14, 0)).With(onGround + new Vector3(0, 16, 0));
        }

        return ground.Wider(4);
    }

    private void FillFrame()
    {
        var (still, moving) = (standingShadows.SoftnessInShares, movingShadows.SoftnessInShares);
        var frame = new Frame
        {
            View = view.Outlook.ToClip(view.Box),
            StandingSun = standingShadows.ToShares,
            MovingSun = movingShadows.ToShares,
            ToCamera = new Vector4(view.Outlook.Towards, (float)host.Clock.Time),
            ToSun = new Vector4(Sun.Direction, 0),
            SunLight = Sun.Light,
            SkyLight = Sun.Sky,
            GroundLight = Sun.Ground,
            HeightArea = heights.Area,
            Softness = new Vector4(still.X, still.Y, moving.X, moving.Y),
        };
        frameBlock.Fill([frame], changesOften: true);
        frameBlock.BindBlock(FrameSlot);
    }

    private void DrawAll(int width, int height)
    {
        if (target?.Width != width || target.Height != height)
        {
            target?.Dispose();
            target = new Target(width, height, samples: 4);
        }

        target.Use();
        Rules.Solid();
        Rules.Clear(new Vector4(0.21f, 0.73f, 0.78f, 1));
        heights.Bind(0);
        pattern.Bind(1);
        standingShadows.Bind(2);
        movingShadows.Bind(3);
        paint.Use();
        DrawStanding(cell => view.Sees(cell.Box));
        movers.Draw();
        target.CopyToWindow();
        Target.UseWindow(width, height);
    }

    private void DrawStanding(Func<Cell, bool> isWanted)
    {
        foreach (var cell in standing.Cells)
        {
            if (cell.Shape is { } shape && isWanted(cell))
            {
                shape.Draw(0, shape.TriangleCount);
            }
        }
    }
}

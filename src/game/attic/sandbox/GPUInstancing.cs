using Engine.Input;
using Engine.Picture;
using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>
/// Scatters copies of a mesh, which the graphics card keeps and draws in one call: to find out how many it bears. The
/// arrow keys and a slider change their number.
/// </summary>
public sealed class GPUInstancing : Component, IUpdate
{
    private const int Most = 5_000_000;
    private const int Step = 40_000;

    private readonly Material material = new("paint");
    private readonly Label label = new() { Style = Letters.Bright };
    private readonly SlideBar slider = new() { Size = new Vector2(600, 40) };
    private int cachedInstanceCount = -1;
    private int instanceCount = 100_000;

    public required Mesh InstanceMesh { get; init; }

    public float Radius { get; init; } = 100;

    public int InstanceCount
    {
        get => instanceCount;
        set => instanceCount = Math.Clamp(value, 1, Most);
    }

    public void Update()
    {
        var input = Host.Current.Input;
        InstanceCount += Step * ((input.IsHeld(Key.Right) ? 1 : 0) - (input.IsHeld(Key.Left) ? 1 : 0));

        if (instanceCount != cachedInstanceCount)
        {
            cachedInstanceCount = instanceCount;
            UpdateBuffers();
        }
    }

    protected override void Wake()
    {
        SceneObject.Add(
            new Model { Mesh = InstanceMesh, Material = material, IsStanding = true, Spread = new Vector3(Radius) });
        SceneObject.Add(new CanvasLayer("Instances")
        {
            Content =
            {
                new Column
                {
                    Anchor = Anchor.Top, Offset = new Vector2(0, -60), Spacing = 30, Across = Placing.Middle,
                    Content = { label, slider },
                },
            },
        });
        slider.Control.Changed.Add(value => InstanceCount = (int)(value * Most));
    }

    private void UpdateBuffers()
    {
        var random = Host.Current.Random;
        var middle = SceneObject.WorldPosition;
        var places = new Vector4[instanceCount];

        for (var i = 0; i < places.Length; i++)
        {
            places[i] = new Vector4(middle + Scattering.Place(random, Radius), 1);
        }

        material.PlaceCopies(places, Colour.White);
        label.Text = $"Instance Count: {instanceCount:N0}";
        slider.Control.Value = instanceCount / (float)Most;
    }
}

using Engine.Picture;

namespace Shaftwell.Attic;

/// <summary>Copies of one mesh, laid out in rings around a point. The graphics card keeps them and draws all at once.</summary>
public sealed class CareerMeshBuilder
{
    /// <summary>The outermost ring counts even if it lies beyond the radius by a hair.</summary>
    private const float Tolerance = 0.001f;

    /// <summary>The last component of a place that is not shown differs from that of all others.</summary>
    private static readonly Vector4 Nowhere = new(100);

    private readonly Material material;
    private readonly Colour colour;
    private readonly Model model;
    private Vector4[] positions = [];
    private float radius;
    private float offset;

    /// <param name="mesh">What is repeated.</param>
    /// <param name="template">How it is drawn; each builder has a material of its own.</param>
    /// <param name="colour">The tint of all copies.</param>
    /// <param name="radius">Of the outermost ring.</param>
    /// <param name="offset">From one ring to the next, and from copy to copy.</param>
    public CareerMeshBuilder(Mesh mesh, Material template, Colour colour, float radius, float offset)
    {
        material = template.Copy();
        this.colour = colour;
        this.radius = radius;
        this.offset = offset;
        model = new Model
        {
            Mesh = mesh,
            Material = material,
            IsStanding = true,
            Enabled = false,
            Spread = new Vector3(50),
        };
    }

    /// <summary>The middle of all rings in the world.</summary>
    public Vector4 Pivot { get; init; }

    /// <summary>What shows the copies.</summary>
    public Component Shown => model;

    /// <summary>The places of all rings, from the middle outwards.</summary>
    public static IEnumerable<Vector3> GetRings(float radius, float step)
    {
        for (var ring = 0; ring <= (radius / step) + Tolerance; ring++)
        {
            var reach = ring * step;
            var count = Math.Max(1, (int)(ring * MathF.Tau));

            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
                yield return new Vector3(reach * sin, 0, reach * cos);
            }
        }
    }

    /// <summary>How many places there are.</summary>
    public static int GetAmount(float radius, float step) => GetRings(radius, step).Count();

    /// <summary>Lays everything out anew.</summary>
    public void UpdateBuffers()
    {
        positions = [.. GetRings(radius, offset).Select(place => Pivot + new Vector4(place, 1))];
        material.PlaceCopies(positions, colour);
    }

    /// <summary>Shows the copies.</summary>
    /// <param name="force">Whether they are laid out anew even if nothing has changed.</param>
    public void Draw(bool force)
    {
        if (force || positions.Length == 0)
        {
            UpdateBuffers();
        }

        model.Enabled = true;
    }

    /// <summary>Leaves one place to another mesh.</summary>
    public void Hide(int index)
    {
        positions[index] = Nowhere;
        material.MoveCopies(positions);
    }

    public void Release() => model.Destroy();

    public void Adjust(float newRadius, float newOffset)
    {
        (radius, offset) = (newRadius, newOffset);
        UpdateBuffers();
    }
}

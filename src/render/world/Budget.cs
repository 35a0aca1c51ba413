namespace Render.World;

/// <summary>What may still be drawn in a frame, counted in triangles.</summary>
/// <param name="limit">It may be overdrawn a little.</param>
internal sealed class Budget(float limit)
{
    /// <summary>For what has to be there now, however long it takes.</summary>
    public static Budget Endless => new(float.PositiveInfinity);

    public float Spent { get; private set; }

    public float Left => limit - Spent;

    public bool IsSpent => Left <= 0;

    public void Spend(float triangles) => Spent += triangles;
}

using System.Numerics;
using Render.Card;

namespace Render.World;

/// <summary>How deep the light of the sun reaches, seen from the sun.</summary>
internal sealed class ShadowMap : IDisposable
{
    /// <summary>How far the edge of a shadow is smeared, in units of the world.</summary>
    private const float Softness = 0.14f;

    private readonly Texture texture;
    private readonly Target target;

    public ShadowMap(int size)
    {
        texture = new Texture(TextureKind.Shadow, size, size);
        target = new Target(null, texture);
    }

    /// <summary>The part of the world that it covers, in the outlook of the sun.</summary>
    public Box Area { get; set; } = new(-Vector3.One, Vector3.One);

    public Matrix4x4 ToShares => Sun.Outlook.ToShares(Area);

    public Vector2 SoftnessInShares => new(Softness / Area.Size.X, Softness / Area.Size.Y);

    public void Bind(int slot) => texture.Bind(slot);

    /// <summary>Forgets all shadows and lets the next ones be drawn.</summary>
    public void Begin()
    {
        target.Use();
        Rules.Solid(pushBack: true);
        Rules.Clear(Vector4.Zero);
    }

    public void Dispose()
    {
        target.Dispose();
        texture.Dispose();
    }
}

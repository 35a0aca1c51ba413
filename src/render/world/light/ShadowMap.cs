using System.Numerics;
using Render.Card;

namespace Render.World;

/// <summary>How deep the light of the sun reaches, seen from the sun.</summary>
internal sealed class ShadowMap : IDisposable
{
    /// <summary>How far the edge of a shadow is smeared, in units of the world.</summary>
    private const float Smear = 0.14f;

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

    /// <summary>The smear in shares of the map.</summary>
    public Vector2 Softness => new(Smear / Area.Size.X, Smear / Area.Size.Y);

    public void Bind(int slot) => texture.Bind(slot);

    /// <summary>Lets shadows be drawn in a part of the area.</summary>
    /// <param name="part">In the outlook of the sun.</param>
    /// <param name="clear">Whether to forget those that are there.</param>
    public void Begin(in Box part, bool clear)
    {
        var scale = texture.Size / new Vector2(Area.Size.X, Area.Size.Y);
        var low = new Vector2(part.Low.X - Area.Low.X, part.Low.Y - Area.Low.Y) * scale;
        var size = new Vector2(part.Size.X, part.Size.Y) * scale;
        target.Use();
        Rules.Solid(pushBack: true);
        Rules.Clip((int)low.X, (int)low.Y, (int)size.X + 2, (int)size.Y + 2);

        if (clear)
        {
            Rules.Clear(Vector4.Zero);
        }
    }

    public void Dispose()
    {
        target.Dispose();
        texture.Dispose();
    }
}

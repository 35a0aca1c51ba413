using System.Numerics;

namespace Render.World;

/// <summary>Late morning: the front of everything is lit, and shadows fall to the right and up the screen.</summary>
internal static class Sun
{
    public static readonly Vector3 Direction = Vector3.Normalize(new Vector3(-0.66f, 0.86f, 0.42f));

    public static readonly Outlook Outlook = Outlook.From(Direction, -Vector3.UnitZ);

    /// <summary>The box with the shadow that something in it throws on the ground where it stands.</summary>
    public static Box WithShadow(in Box box)
    {
        var way = Direction * (-box.Size.Y / Direction.Y);
        return box.With(new Box(box.Low + way, box.High + way));
    }
}

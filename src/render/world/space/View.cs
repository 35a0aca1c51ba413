using System.Numerics;
using Engine.Picture;
using SkiaSharp;

namespace Render.World;

/// <summary>What the player sees of the world.</summary>
/// <param name="Outlook">From where.</param>
/// <param name="Box">How much, in that outlook.</param>
internal readonly record struct View(Outlook Outlook, Box Box)
{
    /// <summary>The world is seen whole, from far in front to far behind, wherever the camera stands.</summary>
    private const float Depth = 450;

    private const float Lowest = -14;
    private const float Highest = 16;

    /// <summary>
    /// In a kept picture all that is higher lies at the same depth, and so it leaves room for towers that nobody has built yet. It
    /// can't follow the land: its tiles have to be read at the depths at which they were painted.
    /// </summary>
    private const float HighestKept = 60;

    private const float LowestKept = -26;

    public static View Of(Camera camera)
    {
        var rotation = camera.SceneObject.WorldRotation;
        var outlook = Outlook.From(
            Vector3.Transform(-Vector3.UnitZ, rotation), Vector3.Transform(Vector3.UnitY, rotation));
        var middle = outlook.Of(camera.SceneObject.WorldPosition) with { Z = 0 };
        var half = new Vector3(camera.Reach, Depth);
        return new View(outlook, new Box(middle - half, middle + half));
    }

    /// <summary>Writes down what shaders need to know of it.</summary>
    public void Describe(ref Frame frame)
    {
        frame.View = Outlook.ToClip(Box);
        frame.ToCamera = new Vector4(Outlook.Towards, 0);
        frame.ViewAcross = new Vector4(Outlook.Across, 0);
        frame.ViewUp = new Vector4(Outlook.Up, 0);
        frame.ViewArea = new Vector4(Box.Low.X, Box.Low.Y, Box.Size.X, Box.Size.Y);
        frame.ViewDepths = new Vector4(Box.High.Z, Box.Size.Z, 0, 0);
    }

    /// <summary>The box around the ground in view and all that may stand there.</summary>
    public Box Ground()
    {
        var ground = Box.Nothing;

        foreach (var corner in (ReadOnlySpan<Vector3>)[Box.Low, Box.High])
        {
            var place = Outlook.Across * corner.X + Outlook.Up * corner.Y;
            var onGround = place - Outlook.Towards * (place.Y / Outlook.Towards.Y);
            ground = ground.With(onGround with { Y = Lowest }).With(onGround with { Y = Highest });
        }

        return ground.Wider(4);
    }

    /// <summary>
    /// The same, only as deep as the world is there. A kept picture has few bits for its depths, and so their steps are finer.
    /// </summary>
    public View Shallow()
    {
        var (up, towards) = (Outlook.Up.Y, MathF.Max(Outlook.Towards.Y, 0.01f));
        var nearest = (HighestKept - (up * Box.Low.Y)) / towards;
        var farthest = (LowestKept - (up * Box.High.Y)) / towards;
        return this with
        {
            Box = new Box(
                Box.Low with { Z = MathF.Max(Box.Low.Z, farthest) }, Box.High with { Z = MathF.Min(Box.High.Z, nearest) }),
        };
    }

    /// <summary>The part of it that lies in a box of the window.</summary>
    /// <param name="pixels">From the top left corner.</param>
    /// <param name="width">Of the window.</param>
    /// <param name="height">The same.</param>
    public Box PartOf(SKRectI pixels, int width, int height)
    {
        if (pixels.IsEmpty)
        {
            return Box.Nothing;
        }

        var scale = new Vector2(Box.Size.X / width, Box.Size.Y / height);
        return new Box(
            Box.Low + new Vector3(pixels.Left * scale.X, (height - pixels.Bottom) * scale.Y, 0),
            Box.High - new Vector3((width - pixels.Right) * scale.X, pixels.Top * scale.Y, 0));
    }

    public bool Sees(in Box box) => Box.Overlaps(Outlook.Of(box));
}

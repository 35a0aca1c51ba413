using System.Numerics;
using Engine.Events;

namespace Engine.Picture;

/// <summary>The window's inner size in real pixels. Whoever shows the game sets it; without a window it stays.</summary>
public sealed class Screen
{
    public int Width { get; private set; } = 540;

    public int Height { get; private set; } = 960;

    public Vector2 Size => new(Width, Height);

    public Event Resized { get; } = new();

    public void Resize(int width, int height)
    {
        if (width == Width && height == Height)
        {
            return;
        }

        Width = width;
        Height = height;
        Resized.Raise();
    }
}

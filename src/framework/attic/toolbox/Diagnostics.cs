using Engine;
using Engine.Canvas;
using Engine.Log;
using Engine.Picture;
using Engine.Scene;

namespace Wicker.Toolbox;

// For whoever looks for a fault. Put one into the scene, and take it out again.

/// <summary>Writes on its label how many frames a second there are, a few times a second.</summary>
public sealed class FPSDisplay : Component, IUpdate
{
    private int frameCount;
    private float dt;

    /// <summary>How often a second.</summary>
    public float UpdateRate { get; init; } = 4;

    public void Update()
    {
        frameCount++;
        dt += Host.Current.Clock.UnscaledDelta;

        if (dt > 1 / UpdateRate)
        {
            ((Label)SceneObject).Text = $"{(int)(frameCount / dt)} fps";
            frameCount = 0;
            dt -= 1 / UpdateRate;
        }
    }
}

/// <summary>Fails about once a second, to see that the game goes on and somebody hears of it.</summary>
public sealed class CrashTester : Component, IUpdate
{
    private const int Pause = 60;

    private int updatesBeforeException = Pause;

    public void Update()
    {
        if (updatesBeforeException-- < 1)
        {
            updatesBeforeException = Pause;
            throw new InvalidOperationException("test exception please ignore");
        }
    }
}

/// <summary>Takes away an object that only its maker has to see.</summary>
public sealed class DestroyInProdBuild : Component
{
    protected override void Wake() => SceneObject.Destroy();
}

/// <summary>Tells what a picture is made of.</summary>
public sealed class TextureTest : Component
{
    public required PixelMap Texture { get; init; }

    public int X { get; init; }

    public int Y { get; init; }

    protected override void Start()
    {
        Journal.Info($"{Texture.Width} x {Texture.Height}, {Texture.Pixels.Length} pixels");
        Journal.Info($"({X}, {Y}) is {Texture.Pixels[X + (Y * Texture.Width)]}");
    }
}

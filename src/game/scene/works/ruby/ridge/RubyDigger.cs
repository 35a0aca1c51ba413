namespace Shaftwell.Scene;

/// <summary>A digger on rails. Ladles run around a boom at its side and scratch ore off whatever it passes.</summary>
public sealed class RubyDigger : Chassis
{
    private const float BoomLength = 3.1f;
    private const float LadleSpacing = 0.62f;

    private static readonly Vector3 Joint = new(0.8f, 2, 0);

    private readonly RubyDiggerSettings settings;
    private readonly Part boom;
    private readonly FeedTapeAnimator ladles = new(LadleSpacing * Vector3.UnitX);
    private readonly RubyDiggerParticles dust = new();

    public RubyDigger(RubyDiggerSettings settings)
        : base("RubyDigger", SharedMesh.Of(DrawBody), new AxleLook(0.34f, 0.24f, 1.9f, Paint.White), -0.85f, 0.85f)
    {
        this.settings = settings;
        boom = new Part("Boom", SharedMesh.Of(DrawBoom), Joint);
        boom.Add(new Part("Ladles", SharedMesh.Of(DrawLadles), castsShadow: false) { ladles });
        boom.Add(dust.At(BoomLength, 0, 0.4f));
        Body.Add(boom);
    }

    /// <summary>Whether its ladles run.</summary>
    public bool IsDigging
    {
        set
        {
            ladles.MovingSpeed = value ? settings.LadleSpeed : 0;
            dust.IsPlaying = value;
        }
    }

    /// <summary>The height over its rails at which the ladles bite.</summary>
    public float CuttingHeight
    {
        get;
        set
        {
            field = value;
            boom.Roll = float.RadiansToDegrees(MathF.Asin((value - Joint.Y) / BoomLength));
        }
    }

    /// <summary>From now on it drives the other way, without turning round.</summary>
    public void ChangeDirection() => dust.ChangePosition();

    private static void DrawBody(MeshBuilder mesh)
    {
        mesh.At(0, 0.45f, 0).Box(2, 0.35f, 2.6f, Paint.Charcoal, 0.08f);
        mesh.At(-0.45f, 0.8f, 0).Box(1.5f, 1, 2.3f, Palette.Ruby.Warm, 0.2f);
        mesh.At(-0.7f, 1.8f, 0.5f).Cab(1.1f, 1.1f, 1.1f, Palette.Ruby.Bright);
        mesh.At(-0.7f, 3, 0.5f).Beacon(Paint.Helmet);
        mesh.At(-0.7f, 1.8f, -0.7f).Exhaust(0.7f);

        foreach (var side in (ReadOnlySpan<float>)[-0.42f, 0.42f])
        {
            mesh.At(Joint.X, 0.8f, side).Box(0.5f, 1.4f, 0.2f, Paint.White, 0.06f);
        }
    }

    private static void DrawBoom(MeshBuilder mesh)
    {
        mesh.At(BoomLength / 2, -0.18f, 0).Box(BoomLength, 0.36f, 0.34f, Palette.Ruby.Cool, 0.08f);
        mesh.At(0, 0, -0.3f, pitch: 90).Cylinder(0.26f, 0.6f, Paint.Steel, segments: 10);
        mesh.At(BoomLength, 0, -0.3f, pitch: 90).Cylinder(0.26f, 0.6f, Paint.Steel, segments: 10);
    }

    private static void DrawLadles(MeshBuilder mesh)
    {
        for (var x = 0f; x < BoomLength; x += LadleSpacing)
        {
            mesh.At(x, 0.2f, 0).Box(0.3f, 0.3f, 0.74f, Paint.Helmet, 0, topWidth: 0.6f);
        }
    }
}

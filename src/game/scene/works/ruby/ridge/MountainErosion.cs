namespace Shaftwell.Scene;

/// <summary>A ridge at the foot of the ruby mesa, and the digger that scratches it away.</summary>
public sealed class MountainErosion : Part
{
    /// <summary>From the middle of the ridge to the rails.</summary>
    private const float RailDistance = 3.6f;

    private readonly RubyDiggerPathManager path;

    public MountainErosion()
        : base("Mountain Erosion", SharedMesh.Of(DrawRails), isStanding: true)
    {
        var settings = new RubyDiggerSettings();
        var digger = new RubyDigger(settings) { Yaw = 90 };
        var ridge = new ErosionManager();
        var cloud = Clouds.LandDust(Palette.Ruby);
        path = new RubyDiggerPathManager(digger, ridge, cloud, settings);
        Add(digger.At(0, 0.12f, RailDistance));
        Add(ridge);
        Add(new SceneObject("Cloud") { cloud }.At(ErosionDemo.Length / 2, 0, 0));
        Add(path);
    }

    public bool IsDigging
    {
        set => path.IsOn = value;
    }

    private static void DrawRails(MeshBuilder mesh)
    {
        const float overhang = 1.5f;
        var length = ErosionDemo.Length + (2 * overhang);

        foreach (var side in (ReadOnlySpan<float>)[-0.95f, 0.95f])
        {
            mesh.At(ErosionDemo.Length / 2, 0.04f, RailDistance + side).Box(length, 0.12f, 0.16f, Paint.Steel, 0);
        }

        for (var x = 0.3f - overhang; x < ErosionDemo.Length + overhang; x += 0.9f)
        {
            mesh.At(x, 0, RailDistance).Box(0.34f, 0.1f, 2.5f, Paint.Wood, 0);
        }
    }
}

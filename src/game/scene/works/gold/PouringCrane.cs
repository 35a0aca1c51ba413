/*
 * Poses a crane for any moment of a pour that lasts 1.5 seconds. The ladle hangs on the arm and
 * swings with it, while the stream belongs to the crane itself and stays over the mould. Pour
 * works out the whole pose from the time it is given and keeps no state, so the caller owns the
 * clock.
 */
namespace Shaftwell.Scene;

/// <summary>Swings its ladle over a mould and tips it.</summary>
internal sealed class PouringCrane : SceneObject
{
    private const float Height = 5.4f;
    private const float LadleHeight = 2.5f;
    private const float Rest = -62;

    /// <summary>Where it stands, seen from the mould.</summary>
    private static readonly Vector2 Foot = new(1.4f, -2.6f);

    private readonly Part arm;
    private readonly Part ladle;
    private readonly Part stream;

    /// <param name="mould">Where it pours.</param>
    public PouringCrane(Vector3 mould)
        : base("Crane")
    {
        var reach = Foot.Length();
        arm = new Part("Arm", SharedMesh.Of(DrawArm, reach));
        ladle = new Part("Ladle", SharedMesh.Of(DrawLadle), new Vector3(0, LadleHeight, reach));
        stream = new Part("Stream", SharedMesh.Of(DrawStream)) { Active = false };
        arm.Add(ladle);
        var foot = new SceneObject("Foot") { arm }.At(mould.X + Foot.X, 0, mould.Z + Foot.Y);
        // Turns the foot so that an arm at yaw 0 reaches straight over the mould. The arm is as
        // long as Foot is, about 2.95.
        foot.Yaw = (-Foot).Yaw();
        Add(foot);
        Add(stream.At(mould));
        // Without this the arm would begin at yaw 0, over the mould, and not at Rest.
        Pour(0);
    }

    public void Pour(float second)
    {
        // The steps overlap nowhere: swing in until 0.4, tip until 0.6, tip back from 1 to 1.15,
        // and only then swing away. At 0.8 both values are 1, so the yaw is 0, the roll 63 and the
        // stream on.
        var swing = Smooth.Between(second, 0, 0.4f) - Smooth.Between(second, 1.15f, 1.5f);
        var tip = Smooth.Between(second, 0.4f, 0.6f) - Smooth.Between(second, 1, 1.15f);
        arm.Yaw = Rest * (1 - swing);
        ladle.Roll = 63 * tip;
        stream.Active = second is > 0.52f and < 1.08f;
    }

    private static void DrawArm(MeshBuilder mesh, float reach)
    {
        mesh.Cylinder(0.32f, Height, Palette.Gold.Bright, segments: 8);
        mesh.At(0, Height - 0.3f, (reach / 2) - 0.3f).Box(0.4f, 0.4f, reach + 1, Palette.Gold.Bright);
        // The rod begins just below the ladle's rim, at 3.4, and is 1.7 long, so it ends at 5.1,
        // the underside of the beam.
        mesh.At(0, LadleHeight + 0.9f, reach).Cylinder(0.07f, Height - LadleHeight - 1.2f, Paint.Charcoal, segments: 5);
    }

    private static void DrawLadle(MeshBuilder mesh) =>
        mesh.Lathe(
            [(0.35f, -0.1f), (0.65f, 0.1f), (0.78f, 0.95f), (0.7f, 0.95f), (0.65f, 0.85f), (0, 0.85f)],
            band => band < 4 ? Paint.Charcoal : Paint.Molten,
            segments: 10);

    private static void DrawStream(MeshBuilder mesh) => mesh.Cylinder(0.13f, LadleHeight - 0.3f, Paint.Molten, segments: 6);
}

namespace Shaftwell.Scene;

/// <summary>A rock that is shaken on its way, so that its diamonds fall off one by one and ride on beside it.</summary>
internal sealed class DiamondPhysicRock : Component, IUpdate
{
    private const int Diamonds = 3;
    private const float SecondsBetween = 1;
    private const float FallSeconds = 0.45f;
    private const float HopHeight = 0.5f;

    private float age;
    private float firstFall;

    public static SceneObject Create()
    {
        var rock = new Part("Rock", SharedMesh.Of(DrawRock), castsShadow: false);

        for (var i = 0; i < Diamonds; i++)
        {
            rock.Add(ConveyorDiamond());
        }

        rock.Add(new DiamondPhysicRock());
        return rock;
    }

    public void Update()
    {
        age += Host.Current.Clock.Delta;

        for (var i = 0; i < Diamonds; i++)
        {
            var fall = Math.Clamp((age - firstFall - (i * SecondsBetween)) / FallSeconds, 0, 1);
            var hop = 4 * HopHeight * fall * (1 - fall);
            SceneObject.Children[i].Position = Vector3.Lerp(OnRock(i), OnRollers(i), fall) + new Vector3(0, hop, 0);
        }
    }

    protected override void SwitchedOn()
    {
        age = 0;
        firstFall = Host.Current.Random.Next(1, 3);
    }

    private static Part ConveyorDiamond() =>
        new("Diamond", SharedMesh.Of(DrawDiamond), castsShadow: false);

    private static Vector3 OnRock(int diamond) => new(
        0.3f * MathF.Sin(diamond * 2.1f), 0.66f - (0.1f * diamond), 0.3f * MathF.Cos(diamond * 2.1f));

    private static Vector3 OnRollers(int diamond) => new(
        0.66f * MathF.Sin(diamond * 2.1f), 0.14f, 0.66f * MathF.Cos(diamond * 2.1f));

    private static void DrawRock(MeshBuilder mesh) =>
        mesh.At(0, 0.36f, 0).Lump(0.5f, Palette.Diamond.Ore, 0.16f, 0.7f);

    private static void DrawDiamond(MeshBuilder mesh) => mesh.Lump(0.23f, Palette.Diamond.Treasure, 0.12f, 0.9f);
}

using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A bar in its mould. It glows when it is switched on, until it has cooled.</summary>
internal sealed class Casting : SceneObject
{
    public Casting()
        : base("Casting")
    {
        Position = new Vector3(0, 0.16f, 0);
        var (hot, cold) = (SharedMesh.Of(DrawHot), SharedMesh.Of(DrawCold));
        var model = new Model { Mesh = cold, CastsShadow = false };
        Add(model);
        Add(new Cooling(model, hot, cold));
    }

    private static void DrawHot(MeshBuilder mesh) => mesh.Box(1.2f, 0.1f, 0.56f, Paint.Molten, 0);

    private static void DrawCold(MeshBuilder mesh) => mesh.At(0, 0, 0, yaw: 90).Bar(Palette.Gold, 0.5f, 0.26f, 1.2f);

    private sealed class Cooling(Model model, Mesh hot, Mesh cold) : Component, IUpdate
    {
        private const double Seconds = 2.4;

        private double start;

        public void Update() => model.Mesh = Host.Current.Clock.Time - start < Seconds ? hot : cold;

        protected override void SwitchedOn()
        {
            start = Host.Current.Clock.Time;
            model.Mesh = hot;
        }
    }
}

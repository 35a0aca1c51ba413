using Engine.Picture;

namespace Render.World;

/// <summary>Finds out the finish of a mesh.</summary>
internal static class Finishes
{
    public static readonly Finish[] All = Enum.GetValues<Finish>();

    public static Finish Of(Mesh mesh)
    {
        var finish = Finish.Glowing;

        foreach (var vertex in mesh.Vertices)
        {
            if (vertex.Surface is not
                (Surface.Plain or Surface.Livery or Surface.Gold or Surface.Glow or Surface.Glass or Surface.Gem))
            {
                return Finish.Any;
            }

            finish = vertex.Surface == Surface.Glow ? finish : Finish.Made;
        }

        return finish;
    }
}

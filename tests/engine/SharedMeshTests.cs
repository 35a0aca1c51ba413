using System.Runtime.CompilerServices;
using Engine.Meshes;
using Engine.Picture;

namespace EngineTests;

public class SharedMeshTests
{
    [Fact]
    public void MeshIsSharedForAsLongAsSomebodyHasIt()
    {
        var small = SharedMesh.Of(Draw, 1);
        var large = Forget(2);
        GC.Collect();
        Assert.Same(small, SharedMesh.Of(Draw, 1));
        Assert.False(large.TryGetTarget(out _), "What nobody shows any more is still in memory.");
        Assert.Equal(2, SharedMesh.Of(Draw, 2).High.Y);
    }

    [Fact]
    public void LookIsForgottenWithItsMesh()
    {
        var look = ForgetLook();
        GC.Collect();
        SharedMesh.Of(Draw, 3);
        GC.Collect();
        Assert.False(look.TryGetTarget(out _), "Looks that nobody shows any more add up.");
    }

    [Fact]
    public async Task TwoWhoDrawAtTheSameTimeShareOneMesh()
    {
        using var both = new Barrier(2);
        var meshes = await Task.WhenAll(Ask(), Ask());
        Assert.Same(meshes[0], meshes[1]);

        Task<Mesh> Ask() => Task.Factory.StartNew(() => SharedMesh.Of(DrawTogether, both), TaskCreationOptions.LongRunning);
    }

    private static void DrawTogether(MeshBuilder mesh, Barrier both)
    {
        both.SignalAndWait(TimeSpan.FromSeconds(10));
        Draw(mesh, 4);
    }

    private static void Draw(MeshBuilder mesh, int height) => mesh.Box(1, height, 1, 0xFFFFFF);

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference<Mesh> Forget(int height) => new(SharedMesh.Of(Draw, height));

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference<string> ForgetLook()
    {
        var look = new string('#', 4);
        SharedMesh.Of(static (mesh, text) => Draw(mesh, text.Length), look);
        return new WeakReference<string>(look);
    }
}

using Engine;
using Engine.Assets;
using Engine.Scene;
using Wicker.Services;

namespace FrameworkTests;

public sealed class AssetServiceTests : IDisposable
{
    private readonly Host host = new(new HostOptions { DataFolder = "" });
    private readonly Host.Scope scope;

    public AssetServiceTests() => scope = host.Enter();

    public void Dispose()
    {
        host.Dispose();
        scope.Dispose();
    }

    [Fact]
    public void PieceIsLoadedOnceForAllWhoWantIt()
    {
        var assets = new AssetService();
        var house = new Template("house", () => new SceneObject());
        var made = new List<SceneObject>();
        assets.AssetLoad(house, Make);
        assets.AssetLoad(house, Make);
        Assert.Empty(made);

        host.Step(0.1);
        Assert.Equal(2, made.Count);
        assets.AssetLoad(house, Make);
        Assert.Equal(3, made.Count);

        made.ForEach(assets.AssetDestroy);
        Assert.All(made, house => Assert.False(house.IsAlive()));
        assets.AssetLoad(house, Make);
        Assert.Equal(3, made.Count);

        SceneObject Make(Template template)
        {
            var house = template.Create();
            host.Scene.Add(house);
            made.Add(house);
            return house;
        }
    }
}

using Engine.Assets;
using Engine.Scene;
using EngineTests;
using Wicker.Toolbox;

namespace FrameworkTests;

public sealed class AssetServiceTests : IDisposable
{
    private readonly TestHost test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void PieceIsLoadedOnceForAllWhoWantIt()
    {
        var assets = new AssetService();
        var house = new Template("house", () => new SceneObject());
        var made = new List<SceneObject>();
        assets.AssetLoad(house, Make);
        assets.AssetLoad(house, Make);
        Assert.Empty(made);

        test.Host.Step(0.1);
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
            test.Host.Scene.Add(house);
            made.Add(house);
            return house;
        }
    }
}

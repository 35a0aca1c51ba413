using Engine.Assets;
using Engine.Scene;
using Shaftwell.Scene;

namespace GameTests.Scene;

public sealed class SkinPackTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void SiteWearsTheChosenLookAlsoAfterARestart()
    {
        using (var game = Open())
        {
            var skins = game.Get<SkinPackService>();
            Assert.Equal("SiteTower", ModelOf(game));
            Assert.True(skins.BuyNewSkinPack(SkinPackName.Christmas));
            Assert.False(skins.BuyNewSkinPack(SkinPackName.Christmas));

            skins.ActivateSkinPack(SkinPackName.Christmas);
            Assert.Equal("Snowy tower", ModelOf(game));
            game.Play(1);
        }

        using var later = Open();
        Assert.True(later.Get<SkinPackService>().IsPurchased(SkinPackName.Christmas));
        Assert.Equal("Snowy tower", ModelOf(later));
    }

    private static string? ModelOf(GameRun game) =>
        game.Host.Scene.All<VisualUpgradeByTiers>().First(view => view.SceneObject.Name == "Tower").Model?.Name;

    private GameRun Open()
    {
        var game = new GameRun(folder.FullName, hasSite: true);
        var tower = ProdlineAssetPack.Gold.Mine[0];
        var looks = game.Get<SkinPackModel>();
        looks.AddReference(tower);
        looks.AddSkin(tower, new Template("Snowy tower", () => new SceneObject()));
        game.Play(7);
        return game;
    }
}

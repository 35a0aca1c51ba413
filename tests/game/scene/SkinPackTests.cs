/*
 * Checks that a change of skin pack reaches a site at work, can be undone and outlives a restart.
 * Describe turns what a pack may alter into lines of text: equal lists mean the same look, and an
 * empty intersection means that nothing kept the other one. CountModels shows alongside that no
 * model was lost or doubled on the way. Begin starts a run on the inherited Folder, so a run begun
 * after the first was disposed finds what was chosen there.
 */
using Engine.Picture;
using Engine.Scene;
using Player;
using Shaftwell.Scene;
using Shaftwell.Settings;
using Shaftwell.Sound;
using Shaftwell.Vehicles;

namespace GameTests.Scene;

public sealed class SkinPackTests : RestartTests
{
    [Fact]
    public void WholeSiteChangesItsLookAndBackWhileItWorks()
    {
        using var game = Open();
        var skins = game.Get<ISkinPackService>();
        var (usual, models) = (Describe(game), CountModels(game));

        Wear(SkinPackName.Christmas);
        var festive = Describe(game);
        Assert.Empty(usual.Intersect(festive));
        Assert.Equal(models, CountModels(game));
        Assert.Single(game.Host.Scene.All<ChristmasDecor>());

        Wear(SkinPackName.Default);
        Assert.Equal(usual, Describe(game));
        Assert.Equal(models, CountModels(game));
        Assert.Empty(game.Host.Scene.All<ChristmasDecor>());

        // The player changes his mind before the site has followed him.
        Wear(SkinPackName.Christmas, SkinPackName.Default, SkinPackName.Christmas);
        Assert.Equal(festive, Describe(game));
        Assert.Equal(models, CountModels(game));
        Assert.Empty(game.Errors);

        // Only 0.1 seconds lie between two packs, so several of them overlap. The 3 seconds at the
        // end let the site settle on the last one before it is described.
        void Wear(params SkinPackName[] packs)
        {
            foreach (var pack in packs)
            {
                skins.ActivateSkinPack(pack);
                game.Play(0.1);
            }

            game.Play(3);
        }
    }

    [Fact]
    public void OwnerFindsTheChosenLookAfterARestartAndTakesItOffInTheSettings()
    {
        List<string> festive;

        using (var game = Open())
        {
            Assert.False(OpenSettings(game).Active);
            var skins = game.Get<ISkinPackService>();
            Assert.True(skins.BuyNewSkinPack(SkinPackName.Christmas));
            Assert.False(skins.BuyNewSkinPack(SkinPackName.Christmas));
            skins.ActivateSkinPack(SkinPackName.Christmas);
            game.Play(3);
            festive = Describe(game);
        }

        using var later = Begin();
        later.Play(0.1);
        // Taken right after the start and compared 9 seconds later: the same objects must still be
        // there, so the chosen land stands from the beginning and does not replace another one in
        // view of the player.
        var land = Land(later);
        later.Play(9);
        Assert.Equal(land, Land(later));
        Assert.Equal(festive, Describe(later));
        var option = OpenSettings(later);
        Assert.True(option is { Active: true, IsOn: true });

        option.IsOn = false;
        later.Play(3);
        Assert.Empty(festive.Intersect(Describe(later)));
        Assert.Empty(later.Errors);
    }

    [Fact]
    public void EachPackShowsTheSameThingsInTheSameOrder()
    {
        using var game = new GameRun();
        Assert.All(SkinPackSo.All, static pack =>
        {
            Assert.Equal(SkinPackSo.Usual.SpritesList.Count, pack.SpritesList.Count);
            // Models are compared by type and position, sprites only by their number.
            Assert.Equal(
                SkinPackSo.Usual.Models.Select(static model => model.Create().GetType()),
                pack.Models.Select(static model => model.Create().GetType()));
        });
    }

    private static SettingsOption OpenSettings(GameRun game)
    {
        game.Open<SettingsWindow>();
        game.Play(1);
        return (SettingsOption)game.Host.Scene.First<SkinPackSwitcherView>()!.SceneObject;
    }

    /// <summary>Everything that a look may change, each in words that fit no other look.</summary>
    private static List<string> Describe(GameRun game)
    {
        var scene = game.Host.Scene;
        // The number of corners stands for the whole model. A festive model with just as many
        // corners as the usual one would give the same line and fail the tests for an empty
        // intersection.
        return
        [
            .. scene.All<UpgradedBuilding>().Select(static house => $"{house.SceneObject.Path}: {CornersOf(house.Model!)} corners"),
            .. scene.All<VehicleUpgradedViewPacked>().Select(static vehicle => vehicle.Model!)
                .Select(static model => $"{model.Name}: {CornersOf((model as Chassis)?.Body ?? model)} corners"),
            .. Models(game).OfType<Kiln>().Select(static kiln => $"Kiln: {CornersOf(kiln)} corners"),
            .. scene.All<EnvAssignViewAddr>()
                .Select(static land => $"{land.SceneObject.Path}: {Assert.Single(land.SceneObject.Children).Name}"),
            .. scene.All<SkinPackPositionSelector>().Select(static miner => $"A miner stands at {miner.SceneObject.Position}"),
            $"Light: {SkyLight.Now}",
            $"Shop: {scene.All<Shaftwell.Hud.HudBarButton>().First().Icon.Sprite}",
            $"Music: {SoundManager.Instance!.MusicAudioSource!.Clip}",
        ];
    }

    /// <summary>
    /// Each line is a type with its count, such as "[Kiln, 2]". Sorting makes the result
    /// independent of the order in which the scene holds the models.
    /// </summary>
    private static List<string> CountModels(GameRun game) =>
        [.. Models(game).CountBy(static model => model.GetType().Name).Select(static kind => $"{kind}").Order()];

    private static IEnumerable<SceneObject> Models(GameRun game) =>
        game.Host.Scene.All().Where(static thing => thing is { IsActive: true } and (Structure or Chassis));

    private static int CornersOf(SceneObject model) => model.Get<Model>()!.Mesh!.Vertices.Length;

    /// <summary>
    /// Fails if any of these places has no child or more than one, so two lands at once are noticed
    /// as well.
    /// </summary>
    private static List<SceneObject> Land(GameRun game) =>
        [.. game.Host.Scene.All<EnvAssignViewAddr>().Select(static land => Assert.Single(land.SceneObject.Children))];

    private GameRun Open()
    {
        var game = Begin();
        game.Play(9);
        return game;
    }

    private GameRun Begin() => new(Folder, hasSite: true, bought: OwnedMines.All, lessons: []);
}

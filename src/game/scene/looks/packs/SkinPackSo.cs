using Engine.Assets;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// All that a look brings. The lists of all packs have the same order: what stands at the same place shows the same thing.
/// </summary>
public sealed record SkinPackSo
{
    /// <summary>Whatever is to have other looks is named here once.</summary>
    private static readonly IEnumerable<ISkinPackAsset> Assets =
    [
        .. ProdlineAssetPack.All.SelectMany(static line => line.GetAssets()), ProdlineAssetPack.Exchange,
        ProdlineAssetPack.Kiln, ProdlineAssetPack.Pithead, .. ProdlineAssetPack.Villages.Values,
    ];

    /// <summary>The site as everybody knows it.</summary>
    public static readonly SkinPackSo Usual = new()
    {
        Models = [.. Assets.SelectMany(static asset => asset.GetPack())], SpritesList = [Icons.Shop, Icons.Manager],
    };

    private static readonly SkinPackSo Christmas = new()
    {
        Models = [.. Usual.Models.Select(Festive.Dress)],
        SpritesList = [Icons.ShopChristmas, Icons.ManagerChristmas],
        Season = Scene.Season.Winter,
    };

    public required IReadOnlyList<Template> Models { get; init; }

    public required IReadOnlyList<Sprite> SpritesList { get; init; }

    /// <summary>Whose land comes with it, if not that of the player's rank.</summary>
    public Season? Season { get; private init; }

    /// <summary>By the number of their name.</summary>
    public static IReadOnlyList<SkinPackSo> All { get; } = [Usual, Christmas];

    /// <summary>The pack of a look; the usual one for a number that only a damaged file can name.</summary>
    public static SkinPackSo Of(SkinPackName name) => All.ElementAtOrDefault((int)name) ?? Usual;
}

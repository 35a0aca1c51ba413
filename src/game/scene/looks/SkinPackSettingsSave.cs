using System.Text.Json.Serialization;

namespace Shaftwell.Scene;

/// <summary>The player's looks as they are stored.</summary>
public sealed record SkinPackSettingsSave(
    [property: JsonRequired, JsonPropertyName("currentSkinPack")] SkinPackName CurrentSkinPack,
    [property: JsonRequired, JsonPropertyName("boughtSkins")] List<SkinPackName> BoughtSkins);

using Engine.Assets;
using Engine.Picture;
using Shaftwell.Scene;

namespace Shaftwell.Attic;

/// <summary>Rocks to choose from when many are strewn.</summary>
public sealed class RockTemplates(params IReadOnlyList<Template> all)
{
    private float? sizeOfAverageRock;

    /// <summary>What lies about in the diamond pit.</summary>
    public static RockTemplates DiamondMineDiggingRockTemplates { get; } = new(
        [.. new[] { 1, 0.75f, 0.5f }.Select(static size => Of(Palette.Diamond, size))]);

    /// <summary>How much room a rock needs. The first one counts for all.</summary>
    public float SizeOfAverageRock => sizeOfAverageRock ??= Measure(all[0].Create());

    /// <summary>Rocks of one size, with the gems of a line.</summary>
    public static Template Of(Palette palette, float size) =>
        new("Rock", () => new RockHeap(palette, isGiant: false) { Scale = new Vector3(size) });

    public SceneObject Random() => all[Host.Current.Random.Next(all.Count)].Create();

    private static float Measure(SceneObject rock) =>
        rock.Get<Model>()?.Mesh is { } mesh ? (mesh.High.Z - mesh.Low.Z) * rock.Scale.Z : 1;
}

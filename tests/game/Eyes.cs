using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace GameTests;

/// <summary>What a player reads, and where he looks first.</summary>
internal static class Eyes
{
    public static IEnumerable<string> Texts(this GameRun game) => game.Labels().Select(static label => label.Text);

    public static IEnumerable<string> Texts(this SceneObject part) => part.Labels().Select(static label => label.Text);

    public static IEnumerable<Label> Labels(this GameRun game) => game.Host.Scene.Roots.SelectMany(Labels);

    /// <summary>All that can be read on a part of the screen.</summary>
    public static IEnumerable<Label> Labels(this SceneObject part) =>
        part.Children.Where(static child => child.Active).SelectMany(
            static child => child is Label { Text.Length: > 0 } label ? [label] : child.Labels());

    /// <summary>The arrow over a building, which opens its window.</summary>
    public static WorldSign SignOf(this GameRun game, UpgradeGroups building) =>
        (WorldSign)game.Host.Scene.All<ConeUpgrade3DButton>().Single(sign => sign.UpgradeGroup == building).SceneObject;
}

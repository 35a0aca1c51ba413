using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>A building of the site that grows with what the player buys for it. A sign stands over its roof.</summary>
public interface IUpgradedBuilding
{
    UpgradeGroups Group { get; }

    SceneObject SceneObject { get; }

    /// <summary>From the ground to the roof, in units of its object.</summary>
    float Height { get; }

    /// <summary>Whether its next house is bought and does not stand yet.</summary>
    bool IsBeingBuilt => false;
}

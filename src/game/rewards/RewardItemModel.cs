using Engine.Scene;
using Wicker.Models;

namespace Shaftwell.Rewards;

/// <summary>What the effects that present rewards need to know of the screen.</summary>
public sealed class RewardItemModel : Model
{
    /// <summary>Where rewards fly to, by the name of the place.</summary>
    public Dictionary<string, SceneObject> RewardsPosition { get; } = [];
}

using Shaftwell.Core;
using Shaftwell.Hud;

namespace Shaftwell.Boosters;

/// <summary>
/// Leads to the boosters of the ranks, from the rank on that tells of them. Before, the player only feels the first ones. The
/// helicopter's button has nearly the same name, but stands in the room "returning".
/// </summary>
public sealed class VipBonusButtonView(HudBarButton door)
    : BaseScreenWindowButton<PrestigeBoosterWindow>(door, new Gate(Rank: 7));

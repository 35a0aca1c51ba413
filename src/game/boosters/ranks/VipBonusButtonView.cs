using Shaftwell.Core;
using Shaftwell.Hud;

namespace Shaftwell.Boosters;

/// <summary>Leads to the boosters of the ranks, from the rank on that brings the first of them.</summary>
public sealed class VipBonusButtonView(HudBarButton door)
    : WindowDoor<PrestigeBoosterWindow>(door, new Gate(Rank: 7));

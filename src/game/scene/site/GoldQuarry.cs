using System.Numerics;
using Engine.Contacts;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>The pit of the gold mine with the digger on its floor.</summary>
public sealed class GoldQuarry : SceneObject
{
    /// <summary>The ground that opens the mine's upgrades when it is tapped; it lies within the rim.</summary>
    private static readonly Vector3 TapSize = new(32, 0.1f, 32);

    public GoldQuarry()
        : base("Planes")
    {
        var quarry = Quarry.Gold;
        var digger = new Excavator(Palette.Gold, quarry.LayerScale)
        {
            Position = SiteMap.Ground(quarry.Middle, quarry.LayerHeight(0)),
        };
        digger.House.Yaw = -110;
        Add(new LevelBinder());
        Add(new UpgradeColliderNotifier { UpgradeGroup = UpgradeGroups.GoldMine });
        Add(new BoxCollider { Centre = SiteMap.Ground(quarry.Middle), Size = TapSize });
        Add(digger);
    }
}

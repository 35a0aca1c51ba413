using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Ore at the edge of a landing deck. It grows with the room that is bought for it.</summary>
internal sealed class RubyHeap : RocksProgress
{
    /// <param name="capacity">The unit that says how much can lie there.</param>
    public RubyHeap(UpgradeTypes capacity)
        : base(Palette.Ruby)
    {
        Add(Equipment.Hoops(1, Palette.Ruby, default, 1.2f, 0.3f));
        Add(Equipment.GoldFlag(new Vector3(1.6f, 0, -0.9f), 1));
        Add(new StoreGrowth(Palette.Ruby, capacity) { RoomToGrow = new Vector3(0.5f, 1, 0.5f) });
    }
}

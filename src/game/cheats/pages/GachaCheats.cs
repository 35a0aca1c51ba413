using Shaftwell.Rewards;
using static Shaftwell.Cheats.CheatMethodTypes;

namespace Shaftwell.Cheats;

/// <summary>What is in the chests, and when the next free one comes.</summary>
[CheatClass("Chests"), CheatSortingOrder(20)]
public sealed class GachaCheats
{
    private readonly Event chestInfoChanged = new();

    [Inject] public TetrisBagsModel TetrisBagsModel { get; set; } = null!;
    [Inject] public ChestRewardCollectionModel ChestRewardCollectionModel { get; set; } = null!;
    [Inject] public IGameShopModel GameShopModel { get; set; } = null!;

    [General, CheatMethod("get_bag", "Current tetris bag:", DataGetter), CheatDependencies("bag_listen")]
    public string GetBag() => TetrisBagsModel.VariantName;

    [General, CheatMethod("change_bag", "Switch tetris bag", Operation)]
    public void ChangeBag() => TetrisBagsModel.LoopNextVariant();

    [General, CheatMethod("bag_listen", "", Listener)]
    public void ListenBag(Action callback, bool isOn) => TetrisBagsModel.VariantChanged.Listen(callback, isOn);

    [General, CheatMethod("chest_info_toggle", "Show chest info", CheatMethodTypes.Toggle)]
    [CheatDependencies("chest_info_get", "chest_info_listen")]
    public void FlipChestInfo()
    {
        ChestRewardCollectionModel.ShowDetailedInfo = !ChestRewardCollectionModel.ShowDetailedInfo;
        chestInfoChanged.Raise();
    }

    [General, CheatMethod("chest_info_get", "", DataGetter), HideCheatView]
    public bool HasChestInfo() => ChestRewardCollectionModel.ShowDetailedInfo;

    [General, CheatMethod("chest_info_listen", "", Listener)]
    public void ListenChestInfo(Action callback, bool isOn) => chestInfoChanged.Listen(callback, isOn);

    [General, CheatMethod("free_chest_unlock", "Set Free Chest Timer to Now", Operation)]
    public void UnlockFreeChest() => GameShopModel.Items[0].SetUnlockTimeToNow();

    [General, CheatMethod("free_chest_unlock", "Add to Free Chest Timer", Operation)]
    public void ShortenFreeChest(int hours, int min, int sec) => GameShopModel.Items[0].AddToUnlockTime(hours, min, sec);

    private sealed class General() : CheatGroup("general", "General");
}

using System.Text.Json.Serialization;
using Contexts.Injection;
using Shaftwell.Core;
using Wicker.Tools;

namespace Shaftwell.Production;

/// <summary>The gold mine, an open pit. It also says how much of its ore a gold bar takes.</summary>
public sealed class MineStats : OreMine
{
    private SaveData saveData = new();
    private UnitModel? orePerBarUnit;

    [Inject]
    public BuildingResourceSignal BuildingResourceSignal { get; set; } = null!;

    public override double Ore
    {
        get => saveData.Ore;
        set
        {
            saveData.Ore = value;
            BuildingResourceSignal.Dispatch(value, Group);
        }
    }

    public double OreNeededForOneGoldBar => orePerBarUnit?.Ability ?? 0;

    public string OreNeededForOneGoldBarText => StringHelper.Fill("{0:0.#} ore = 1 gold", OreNeededForOneGoldBar);

    protected override UpgradeGroups Group => UpgradeGroups.GoldMine;

    protected override int FramesPerStep => 10;

    protected override void InitHandler()
    {
        base.InitHandler();
        orePerBarUnit = EnvironmentModel.GetUnitModel(Line.Gold.Refinery.OrePerProduct);
    }

    protected override void OnLoadSavings() => HaveSavings = SaveLoadManager.Load(ref saveData, SaveFilePrefix);

    protected override void OnSave() => SaveLoadManager.Save(saveData, SaveFilePrefix);

    public sealed class SaveData
    {
        [JsonRequired]
        [JsonPropertyName("ore")]
        public double Ore { get; set => field = Math.Max(value, 0); }
    }
}

using Engine.Assets;
using Engine.Contacts;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Site;

/// <summary>
/// The line that every player owns. Ore goes from the quarry over the refinery's belt to the foundry, and lorries bring
/// its bars to the exchange.
/// </summary>
public sealed class GoldLine : SceneObject
{
    /// <summary>What is told of the kiln stands above its mouth.</summary>
    private const float OverKiln = 12;

    // The belt runs over the road, from the refinery's door into the foundry's kiln.
    private static readonly Vector3 BeltBegin = new(-48.6f, 4.6f, -18.6f);
    private static readonly Vector3 BeltEnd = new(-54, 4.4f, -7);

    public GoldLine()
        : base("GoldMine Career")
    {
        var conveyor = new Conveyor
        {
            Route = new Track([BeltBegin, BeltEnd]),
            Speed = Belt.Speed,
            LumpTemplate = new Template("Lump", static () => Belt.Lump(Palette.Gold)),
        };
        var works = new FoundryYard();
        var foundry = new Foundry { Conveyor = conveyor, Containers = works.Table.Moulds };
        works.Table.Add(foundry);
        Refinery = new FactoryStats { MineStats = Mine, Foundry = foundry };
        var quarry = AddQuarry();
        Add(new Belt(Palette.Gold, BeltBegin, BeltEnd) { conveyor });
        AddFoundry(works, conveyor);
        Add(new LineBuildings(Refinery));
        Add(Places.OreHopper.Put(new Hopper(Palette.Gold).AnswerFor(Line.Gold.Refinery.Unloading, HaulRoads.GoldDumper.UnloadPoint)));
        AddExchange();
        var traffic = new LineTraffic(Mine, Refinery, Exchange);
        Add(traffic);
        Add(new OreLoading(Mine, quarry.Binder, traffic.Ore.LoadPoint));
    }

    public MineStats Mine { get; } = new();

    public FactoryStats Refinery { get; }

    public ExchangeStats Exchange { get; } = new();

    public Deposit Deposit { get; } = new(UpgradeTypes.BonusCoinsPerTime);

    private GoldQuarry AddQuarry()
    {
        var quarry = new GoldQuarry { Mine };
        quarry.Add(new CareerFlowDependencies { LevelBinder = quarry.Binder, Controller = quarry.Controller });
        quarry.Add(new UpgradeColliderNotifier { UpgradeGroup = UpgradeGroups.GoldMine });
        quarry.Add(new HardCurrencyGenerator());
        quarry.Add(new BoxCollider { Centre = SiteLine.Gold.Ground.Middle, Size = SiteLine.Gold.Ground.Size });
        Add(quarry);
        return quarry;
    }

    private void AddFoundry(FoundryYard works, Conveyor conveyor)
    {
        works.Add(new MachinesJoy(Palette.Gold, Line.Gold.Refinery.Speed, Line.Gold.Refinery.OrePerProduct)
        {
            Body = works.Smelter,
            Height = OverKiln,
            Rejoiced = conveyor.ShowZeal,
        });
        works.Add(new TierMachine(UpgradeGroups.GoldRefinery));
        works.Smelter.Add(new SkinPackViewSelector { ListOfModels = [works.Smelter.Kiln], AssetPack = ProdlineAssetPack.Kiln });
        Add(Places.Foundry.Put(works));
        Add(Places.Foundry.Put(new SceneObject("Riches")
        {
            new Prosperity(UpgradeGroups.GoldRefinery, Palette.Gold, Places.Foundry.Plot, RefineryRiches.Pieces)
            {
                MostStoreys = RefineryRiches.MostBars,

                // The road runs around all other sides.
                Spots = [new(1, 0.5f), new(1, -0.5f)],
            },
        }));
    }

    private void AddExchange()
    {
        var exchange = LineBuildings.Tiers(UpgradeGroups.Exchange, ProdlineAssetPack.Exchange, Palette.Gold);
        var hall = LineBuildings.Create("Exchange", Sounds.ExchangeTap, new Vector3(12, 8, 11), exchange);
        hall.Add(Exchange);
        hall.Add(Deposit);
        hall.Add(new AdditionalCoinsDuringGoldBarsExchange(Exchange));
        Add(Places.Exchange.Put(hall));
        var fountain = Clouds.Coins(Palette.Gold);
        Add(Places.Exchange.Put(new SceneObject("Fountain") { fountain, new CoinsRainParticle(fountain) }));
        Exchange.CoinsExchanged.Add(_ => Rejoice());
        Deposit.Paid.Add(_ => Rejoice());
        exchange.Rejoiced.Add(Rejoice);

        void Rejoice() => (exchange.Model as Exchange)?.Rejoice();
    }
}

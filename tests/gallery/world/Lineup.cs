using System.Numerics;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace Gallery;

/// <summary>Things side by side in rows, to be told apart at a glance.</summary>
public sealed class Lineup : SceneObject
{
    /// <param name="columns">How many things stand in a row.</param>
    /// <param name="spacing">Between two columns and between two rows.</param>
    /// <param name="yaw">Degrees by which each turns, so that two of its sides are seen.</param>
    /// <param name="things">From left to right, the rows at the back first.</param>
    public Lineup(int columns, Vector2 spacing, float yaw, params IEnumerable<SceneObject> things)
        : base("Lineup")
    {
        foreach (var (i, thing) in things.Index())
        {
            thing.Position = new Vector3(i % columns * spacing.X, thing.Position.Y, i / columns * spacing.Y);
            thing.Yaw = yaw;
            Add(thing);
        }
    }

    public static Lineup Vehicles()
    {
        var palette = Palette.Gold;
        var levels = Enumerable.Range(0, ProdlineAssetPack.VehicleLevels).ToList();
        return new Lineup(
            5,
            new Vector2(6.6f, 8),
            40,
            [
                .. levels.Select(level => Loaded(new Dumper(palette, level), Cargo.Ore(palette), Dumper.Hold)),
                .. levels.Select(level => Loaded(new Lorry(palette, level), Cargo.BarPieces(palette), Lorry.Hold)),
                new Loader(palette),
                new Excavator(palette),
                new MineEngine(),
                new MineCart(palette),
                new Helicopter(),
            ]);
    }

    public static Lineup Tiers(Palette palette) => new(
        3,
        new Vector2(16, 20),
        -26,
        Enumerable.Range(1, Building.Tiers).SelectMany(tier => (SceneObject[])
        [
            new SiteTower(palette, tier), new Refinery(palette, tier), new Exchange(palette, tier),
        ]));

    public static Lineup Stages(Palette palette) => new(
        2,
        new Vector2(17, 18),
        -26,
        [
            .. Enumerable.Range(0, Warehouse.Stages).Select(stage => new Warehouse(palette, stage)),
            new FoundryYard(),
        ]);

    public static Lineup VillageThings() => new(
        3,
        new Vector2(12, 16),
        -20,
        Enumerable.Range(0, Village.Count).Select(static index => Village.Build(index, EnvAssignViewAddr.Shown)));

    /// <summary>What gathers around the mine, the refinery and the warehouse, two in a row, each after its first six turns.</summary>
    public static Lineup Riches(Palette palette) => new(
        12,
        new Vector2(5.8f, 10.5f),
        0,
        from pieces in new[] { MineRiches.Pieces, RefineryRiches.Pieces, WarehouseRiches.Pieces }
        from draw in pieces.Distinct()
        from turns in Enumerable.Range(1, 6)
        select Equipped(new Belonging(1, draw, storeys: 4, palette), tiers: 0, (UpgradeTypes.None, turns)));

    /// <summary>
    /// Each upgrade of each machine, a row each: before and after more and more purchases. Any two neighbours shall differ at a glance, and
    /// whoever sees a row shall know what was bought.
    /// </summary>
    public static Lineup Machines()
    {
        int[] purchases = [.. Enumerable.Range(0, 9), 20, 40];
        (Func<SceneObject> Create, UpgradeTypes[] Upgrades)[] machines =
        [
            (static () => new Smelter(), [Line.Gold.Refinery.Speed, Line.Gold.Refinery.OrePerProduct]),
            (static () => new Hopper(Palette.Gold), [Line.Gold.Refinery.Unloading]),
            (static () => new Hopper(Palette.Gold, isHigh: true), [UpgradeTypes.MiniMineTrolleyUnloadSpeed]),
            (static () => new Excavator(Palette.Gold), [Line.Gold.Mine.Speed, Line.Gold.Mine.GemChance]),
            (static () => new HeadFrame(), [Line.Ruby.Mine.Speed, Line.Ruby.Mine.GemChance]),
            (static () => new PumpJack(), [Line.Emerald.Mine.Speed, Line.Emerald.Mine.GemChance]),
            (static () => new Digger(), [Line.Diamond.Mine.Speed]),
            (static () => new Bulldozer(Palette.Diamond),
                [
                    UpgradeTypes.Diamond_Mine_BulldozerMoveSpeed, UpgradeTypes.Diamond_Mine_BulldozerLoadUnloadDuration,
                    UpgradeTypes.Diamond_Mine_GiantOreDumpsChance,
                ]),
            (static () => new Loader(Palette.Gold), [Line.Gold.Mine.Loading]),
        ];
        return new Lineup(
            purchases.Length,
            new Vector2(15, 14),
            -14,
            from machine in machines
            from upgrade in machine.Upgrades
            from bought in purchases
            select Equipped(machine.Create(), tiers: bought / 6, (upgrade, bought)));
    }

    /// <summary>What works in a mine, a row each, in each tier of it.</summary>
    public static Lineup MachineTiers()
    {
        Func<SceneObject>[] machines =
        [
            static () => new Excavator(Palette.Gold), static () => new HeadFrame(), static () => new Digger(),
            static () => new PumpJack(),
        ];
        return new Lineup(
            2 * Building.Tiers,
            new Vector2(13, 15),
            40,
            from create in machines
            from tier in Enumerable.Range(1, Building.Tiers)
            from purchases in new[] { 0, 12 * tier }
            select InTier(create(), purchases, tier));
    }

    /// <summary>
    /// Each vehicle after more and more purchases: a row that lets it carry more, then one that lets it drive faster, and at last those that
    /// let a lorry load and unload faster.
    /// </summary>
    public static Lineup Fleets()
    {
        int[] purchases = [.. Enumerable.Range(0, 14), 20, 26, 32];
        Func<SceneObject>[] vehicles =
        [
            static () => Loaded(new Dumper(Palette.Gold, 0), Cargo.Ore(Palette.Gold), Dumper.Hold),
            static () => Loaded(new Dumper(Palette.Gold, 2), Cargo.Ore(Palette.Gold), Dumper.Hold),
            static () => Loaded(new Lorry(Palette.Gold, 1), Cargo.BarPieces(Palette.Gold), Lorry.Hold),
            static () => new MineCart(Palette.Gold),
            static () => Loaded(new Drone(Palette.Ruby, 0), Cargo.Basket(Palette.Ruby), Drone.Hold),
            static () => Loaded(new Tanker(Palette.Emerald, 0), Cargo.Liquid(Palette.Emerald), Tanker.Hold),
        ];
        return new Lineup(
            purchases.Length,
            new Vector2(6.5f, 8),
            40,
            from vehicle in vehicles.Index()
            from upgrade in vehicle.Index == 2
                ? (UpgradeTypes[])
                    [
                        UpgradeTypes.Gold_Dumper_1_Size, UpgradeTypes.ExchangeLorriesMoveSpeed,
                        UpgradeTypes.GoldMine_Exchange_LoadingOptimization, UpgradeTypes.GoldMine_Exchange_UnloadingManagement,
                    ]
                : [UpgradeTypes.Gold_Dumper_1_Size, UpgradeTypes.None]
            from bought in purchases
            select Equipped(vehicle.Item(), tiers: bought / 8, (upgrade, bought)));
    }

    /// <summary>Vehicles of several fleets, a row each, with the load of more and more levels: whatever carries more is larger, at a glance.</summary>
    public static Lineup Loads()
    {
        int[] levels = [1, 2, 3, 5, 7, 9, 12, 20, 33];
        var units = OpenedWindow.Start().Get<EnvironmentModel>();
        (Line Line, int Place, int Look)[] vehicles =
            [(Line.Gold, 0, 0), (Line.Gold, 1, 1), (Line.Gold, 2, 1), (Line.Gold, 4, 3), (Line.Diamond, 0, 0), (Line.Ruby, 0, 0), (Line.Emerald, 0, 0)];
        return new Lineup(
            levels.Length,
            new Vector2(7.5f, 10),
            40,
            from vehicle in vehicles
            from fleet in vehicle.Line.Warehouse.Fleets
            from level in levels
            select Grown(fleet, vehicle.Place, vehicle.Look, level));

        SceneObject Grown(Fleet fleet, int place, int look, int level)
        {
            var palette = SiteLine.Of(fleet.Line).Palette;
            var (vehicle, cargo, hold) = fleet.Vehicle switch
            {
                VehicleType.Drone => ((SceneObject)new Drone(palette, look), Cargo.Basket(palette), Drone.Hold),
                VehicleType.Tanker => (new Tanker(palette, look), Cargo.Liquid(palette), Tanker.Hold),
                VehicleType.Lorry => (new Lorry(palette, look), Cargo.BarPieces(palette), Lorry.Hold),
                _ => (new Dumper(palette, look), Cargo.Ore(palette), Dumper.Hold),
            };
            var size = units.GetUnitModel(fleet.Sizes[place])!;
            size.Level = Math.Min(level, size.MaxLevel);
            var bulk = TruckCapacity.BulkOf(size, fleet.Sizes.Select(type => units.GetUnitModel(type)!));
            vehicle.GetAllBelow<LoadBed>()[0].Scale = hold.BedSizeFor(bulk);
            vehicle.Scale = new Vector3(Carriage.StatureFor(bulk));
            Loaded(vehicle, cargo, hold, bulk);
            return Equipped(vehicle, size.TiersCompleted, (UpgradeTypes.Gold_Dumper_1_Size, size.Bought));
        }
    }

    /// <summary>"Better prices" level by level, as each tier of the exchange sells them: every one is a purchase, and shall look like that.</summary>
    public static Lineup Trading()
    {
        const int columns = 13;
        var prices = OpenedWindow.Start().Get<EnvironmentModel>().GetUnitModel(UpgradeTypes.ExchangeCoinsTrading)!;
        return new Lineup(
            columns,
            new Vector2(17, 19),
            -22,
            from tier in Enumerable.Range(1, Building.Tiers)
            let first = tier == 1 ? 0 : prices.AmountInTiers(tier - 1) - prices.InitialLevel
            let last = prices.AmountInTiers(tier) - prices.InitialLevel
            from place in Enumerable.Range(0, columns)
            select Equipped(Planned(tier), tier - 1, (prices.Type, first + ((last - first) * place / (columns - 1)))));

        Exchange Planned(int tier)
        {
            var exchange = new Exchange(Palette.Gold, tier);
            exchange.Get<PriceTowers>()!.Plan(prices);
            return exchange;
        }
    }

    public static Lineup Exchanges() => Fitted(static tier => new Exchange(Palette.Gold, tier), Building.Of(UpgradeGroups.Exchange));

    public static Lineup Pitheads() => Fitted(static tier => new Pithead(Palette.Gold, tier), Line.Gold.MiniMine!);

    public static Lineup Refineries(Line line) =>
        Fitted(tier => new Refinery(SiteLine.Of(line).Palette, tier, line.Refinery), line.Refinery);

    /// <summary>Each upgrade of a house, a row each, and then all of them in each tier.</summary>
    /// <param name="create">The house of a tier.</param>
    /// <param name="building">What it is.</param>
    private static Lineup Fitted(Func<int, SceneObject> create, Building building)
    {
        int[] purchases = [0, 1, 2, 3, 5, 8, 14, 20];
        return new Lineup(
            purchases.Length,
            new Vector2(19, 20),
            -22,
            [
                .. from upgrade in building.Upgrades
                from bought in purchases
                select Equipped(create(2), tiers: bought / 6, (upgrade.Type, bought)),
                .. from tier in Enumerable.Range(1, Building.Tiers)
                from bought in purchases
                select Equipped(create(tier), tiers: bought, [.. building.Upgrades.Select(upgrade => (upgrade.Type, bought))]),
            ]);
    }

    /// <param name="thing">What wears it all.</param>
    /// <param name="tiers">How many tiers of its upgrades are complete.</param>
    /// <param name="purchases">How often each upgrade was bought.</param>
    private static SceneObject Equipped(SceneObject thing, int tiers, params (UpgradeTypes Upgrade, int Turns)[] purchases)
    {
        var outfit = new Outfit(thing.GetAllBelow<Extra>());
        outfit.Show(tiers, purchases);
        outfit.Settle();
        return thing;
    }

    private static SceneObject InTier(SceneObject machine, int purchases, int tier)
    {
        machine.GetAllBelow<TierPart>().ForEach(part => part.Tier = tier);
        return Equipped(machine, tier - 1, (UpgradeTypes.None, purchases));
    }

    private static SceneObject Loaded(SceneObject vehicle, SceneObject cargo, CargoHold hold, float bulk = 0)
    {
        (cargo.Position, cargo.Scale) = (hold.PlaceFor(bulk), hold.GoodsSizeFor(bulk));
        vehicle.Add(cargo);
        return vehicle;
    }
}

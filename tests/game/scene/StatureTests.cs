/*
 * Checks that the player can see what he buys: things grow, gain parts, change their mesh or get
 * more around them. The tests on a site play until it has settled, buy units without spending
 * money, play on and compare with what they measured before. Others need no site and call Show on
 * a model directly, once for each turn. The helpers at the end find the same few machines each
 * time, and what counts as a visible part is an Extra that is active. No test relies on another,
 * since each one has a GameRun of its own.
 */
using System.Numerics;
using Engine;
using Engine.Contacts;
using Engine.Picture;
using Engine.Scene;
using Player;
using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Upgrades;
using Shaftwell.Vehicles;

namespace GameTests.Scene;

public sealed class StatureTests
{
    /// <summary>
    /// One purchase for each size that Measure returns. Together they must make all four grow, so a
    /// change to either list needs one to the other.
    /// </summary>
    private static readonly UpgradeTypes[] Bought =
    [
        UpgradeTypes.GoldMineExcavatorBw, UpgradeTypes.GoldRefineryGoldBar, UpgradeTypes.ExchangeCoinsTrading,
        UpgradeTypes.Gold_Dumper_1_Size,
    ];

    [Fact]
    public void EachPurchaseLeavesItsThingLargerUntilTheNextRank()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 5000, Hard = 20 });
        game.Play(8);
        var sizes = Measure(game);
        Assert.All(sizes, static size => Assert.Equal(1, size, 0.001));

        for (var level = 0; level < 3; level++)
        {
            var before = sizes;
            Assert.All(Bought, type => game.Unit(type).Buy(spendMoney: false));
            game.Play(2);
            sizes = Measure(game);
            // Measure keeps a fixed order, so Zip pairs each thing with itself: First is the size
            // now, Second the one before this round. From 1.00 a thing must get beyond 1.01.
            Assert.All(sizes.Zip(before), static size => Assert.True(size.First > size.Second + 0.01f, $"{size}"));
            Assert.NotEmpty(AroundMine(game));
            Assert.All(Machines(game), static machine => Assert.InRange(CountExtras(machine), 1, 4));
        }

        game.BeginNextRank();
        game.Play(2);
        // The new rank takes back all three signs of wealth: the size, the things around the mine
        // and the extra parts.
        Assert.All(Measure(game), static size => Assert.Equal(1, size, 0.001));
        Assert.Empty(AroundMine(game));
        Assert.All(Machines(game), static machine => Assert.Equal(0, CountExtras(machine)));
    }

    /// <summary>Also on what has driven into a tunnel meanwhile.</summary>
    [Fact]
    public void WhatHasLeftForARankThatDoesNotComeIsBack()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 5000, Hard = 20 });
        game.Play(8);
        game.Unit(UpgradeTypes.Gold_Lorry_1_Size).Buy(spendMoney: false);
        game.Play(2);
        var lorry = game.Host.Scene.All<Lorry>().First();
        var part = lorry.GetAllBelow<Extra>().First(static extra => extra.IsActive);
        Departure.Begin();
        // A little longer than the departure lasts, so the part has shrunk to nothing by the time
        // it is checked.
        game.Play(Departure.Seconds + 0.1);
        Assert.Equal(Vector3.Zero, part.Scale);
        // Stands for a lorry that is out of sight in a tunnel. TakeBack has to reach its parts
        // even though the lorry is not active at that moment.
        lorry.Active = false;
        Departure.TakeBack();
        Assert.NotEqual(Vector3.Zero, part.Scale);
    }

    /// <summary>The last one is crowned with gold.</summary>
    [Fact]
    public void EachPurchaseUpToTheLastShowsOnItsMachine()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 5000, Hard = 20 });
        game.Play(8);
        (UpgradeTypes Type, SceneObject Machine)[] bought =
        [
            (UpgradeTypes.GoldMineExcavatorBw, game.Host.Scene.All<Excavator>().Single()),
            (UpgradeTypes.GoldRefineryDumpersUnloadSpeed, game.Host.Scene.All<Hopper>().Single()),
            (UpgradeTypes.Gold_Lorry_1_Size, game.Host.Scene.All<Lorry>().First()),
        ];

        foreach (var (type, machine) in bought)
        {
            var unit = game.Unit(type);
            // Found once, before the first purchase. The same parts are measured at each level, so
            // a purchase that put new objects in their place would go unnoticed here and the test
            // would fail. Prizes are kept apart because only the last purchase has to change them.
            var extras = machine.GetAllBelow<Extra>().ToLookup(static extra => extra.IsPrize);

            while (!unit.IsMax)
            {
                // Both sums are taken anew in each round, so every level is compared with the one
                // just before it and not with the start.
                var (before, prizes) = (Sum(extras[false]), Measure(extras[true]));
                unit.Buy(spendMoney: false);
                game.Play(1);
                Assert.True(Sum(extras[false]) > before, $"Nobody sees level {unit.Level} of {type}");
                Assert.True(!unit.IsMax || Measure(extras[true]) > prizes, $"Nothing crowns {type}");
            }
        }

        static float Sum(IEnumerable<Extra> extras) => extras.Where(static extra => extra.Active).Sum(static extra => extra.Scale.Y);

        // A prize is measured by how far its mesh reaches along X, not by its scale. Within this
        // test the function hides the Measure of the class.
        static float Measure(IEnumerable<Extra> prizes) => prizes.Where(static prize => prize.Active).Sum(static prize => prize.Get<Model>()!.Mesh!.High.X);
    }

    /// <summary>Whoever sees only the new part knows what was bought: gems show gems, and less waste molten gold.</summary>
    [Fact]
    public void UpgradesOfAMachineLookDifferent()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 5000, Hard = 20 });
        game.Play(8);
        (SceneObject Machine, UpgradeTypes Other, UpgradeTypes Type, Surface Surface)[] bought =
        [
            (game.Host.Scene.All<Excavator>().Single(), UpgradeTypes.GoldMineExcavatorBw, UpgradeTypes.GemsPerTime, Surface.Gem),
            (game.Host.Scene.All<Smelter>().Single(), UpgradeTypes.GoldRefineryGoldBar, UpgradeTypes.GoldMineGoldOre, Surface.Glow),
        ];

        foreach (var (machine, other, type, surface) in bought)
        {
            // The other upgrade goes first, and twice, to prove that it does not bring the surface
            // by itself. Only then does the surface tell the player which of the two was bought.
            Buy(other, 2);
            Assert.False(Shows());
            Buy(type, 1);
            Assert.True(Shows(), $"Nobody sees {type}");

            bool Shows() => machine.GetAllBelow<Extra>().Where(static extra => extra.Active)
                .SelectMany(static extra => extra.Get<Model>()!.Mesh!.Vertices).Any(corner => corner.Surface == surface);
        }

        void Buy(UpgradeTypes type, int levels)
        {
            for (var level = 0; level < levels; level++)
            {
                game.Unit(type).Buy(spendMoney: false);
            }

            // Time passes once after all levels, not after each, so the checks see the machine
            // with everything bought so far.
            game.Play(2);
        }
    }

    /// <summary>It carries several times as much. What lets it drive faster shows elsewhere on it.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    public void OnlyALargerLoadMakesTheBedLarger(int rank)
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = rank, Soft = 5000 });
        game.Play(8);
        var dumper = (Dumper)FirstDumper(game).Model!;
        game.Unit(UpgradeTypes.GoldRefineryDumpersMovingSpeed).Buy(spendMoney: false);
        game.Play(0.1);
        Assert.NotEqual(0, CountExtras(dumper));
        // Speed must show somewhere on the dumper, but on no part below its bed.
        Assert.DoesNotContain(dumper.Bed.GetAllBelow<Extra>(), static part => part.Active);
        game.Unit(UpgradeTypes.Gold_Dumper_1_Size).Buy(spendMoney: false);
        game.Play(0.1);
        // The model is asked for again after the purchase, so the check looks at the one that the
        // truck has now, even if it is no longer the one held above.
        Assert.Contains(((Dumper)FirstDumper(game).Model!).Bed.GetAllBelow<Extra>(), static part => part.Active);
    }

    /// <summary>A bed, a hoist, another hoist, and a roof that all others share.</summary>
    [Theory]
    [InlineData(UpgradeTypes.Gold_Lorry_1_Size, UpgradeTypes.Gold_Lorry_1_Size)]
    [InlineData(UpgradeTypes.GoldMine_Exchange_LoadingOptimization, UpgradeTypes.GoldMine_Exchange_LoadingOptimization)]
    [InlineData(UpgradeTypes.GoldMine_Exchange_UnloadingManagement, UpgradeTypes.GoldMine_Exchange_UnloadingManagement)]
    [InlineData(UpgradeTypes.ExchangeLorriesMoveSpeed, UpgradeTypes.None)]
    public void EachUpgradeOfALorryHasItsOwnParts(UpgradeTypes type, UpgradeTypes upgrade)
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 5000 });
        game.Play(8);
        game.Unit(type).Buy(spendMoney: false);
        game.Play(0.1);
        // Prizes are left out, for they may belong to any upgrade. What remains must carry exactly
        // the expected one, and the shared roof is marked with None.
        var parts = game.Host.Scene.All<Lorry>().First().GetAllBelow<Extra>().FindAll(static part => part is { Active: true, IsPrize: false });
        Assert.NotEmpty(parts);
        Assert.All(parts, part => Assert.Equal(upgrade, part.Upgrade));
    }

    /// <summary>Also if more was bought for the other one.</summary>
    [Fact]
    public void WhateverCarriesMoreIsLarger()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 });
        game.Play(8);
        game.Unit(UpgradeTypes.Gold_Lorry_1_Size).Buy(spendMoney: false);
        game.Unit(UpgradeTypes.ExchangeLorriesAmount).Buy(spendMoney: false);
        game.Play(8);
        // Sorted by what the trucks carry, not by when they came, so the second bed belongs to the
        // one with the larger capacity.
        var beds = game.Host.Scene.All<TruckBase>().Where(static truck => truck.Model is Lorry).OrderBy(static truck => truck.Capacity)
            .Select(static truck => truck.Model!.GetAllBelow<LoadBed>()[0].Scale.Y).ToList();
        Assert.Equal(2, beds.Count);
        // Both bounds matter: the smaller bed is at least 1.5 high, and the other one larger by
        // 0.2 or more. Beds of 1.6 and 1.9 pass, while 1.6 and 1.7 fail, since the upper bound is
        // then 1.5.
        Assert.InRange(beds[0], 1.5f, beds[1] - 0.2f);
    }

    /// <summary>However much of a line or of the exchange the player owns already.</summary>
    [Fact]
    public void LastLevelsAreSeenAsWellAsTheFirst()
    {
        using var game = new GameRun(hasSite: true, bought: OwnedMines.All, player: new() { Level = 12, Soft = 5000, Hard = 20 });
        game.Play(8);
        // The units are grouped once, but whether one is at its maximum is asked anew in each
        // round below. The trolleys of the mini mine are not part of this check.
        var lines = Building.All.SelectMany(static building => building.Upgrades).Select(static kind => kind.Type)
            .Where(static type => type != UpgradeTypes.MiniMineTrolleyAmount).Select(game.Unit)
            .ToLookup(static unit => Building.Of(unit.Group).Line);

        var tiers = game.Get<TiersModel>();

        // No line changes what is seen of another one, so all of them are bought out at the same time.
        while (lines.Select(static units => units.FirstOrDefault(static unit => !unit.IsMax)).OfType<UnitModel>().ToList() is { Count: > 0 } units)
        {
            // A unit that has finished its tier needs the next one before it can be bought again.
            // This comes before the things are looked up, so that the comparison starts from what
            // stands after the change of tier and does not take that change for the effect of the
            // purchase.
            foreach (var building in units.Where(unit => unit.IsTierFinished(tiers.GetTierLevel(unit.Group))).Select(static unit => unit.Group))
            {
                tiers.UpgradeTierLevel(building);
                game.Play(6);
            }

            var things = units.ConvertAll(unit => ((Component)game.Get<ImprovedThings>().Find(unit)[0]).SceneObject);
            var before = things.ConvertAll(LookAt);
            units.ForEach(static unit => unit.Buy(spendMoney: false));
            // Hardly more than a frame, so the new level must be visible almost at once.
            game.Play(0.03);

            foreach (var (i, unit) in units.Index())
            {
                Assert.False(before[i].SequenceEqual(LookAt(things[i])), $"Nobody sees level {unit.Level} of {unit.Type}");
            }
        }

        // Lists the meshes of the running models in order. Another mesh, or one more or fewer,
        // counts as a change, but a mere change of scale does not. Anything on or below a prize is
        // left out, so a crown alone cannot make a level pass as seen.
        static List<Mesh?> LookAt(SceneObject thing) => [.. thing.GetAllBelow<Model>()
            .Where(static model => model.IsRunning && model.SceneObject.GetAbove<Extra>() is not { IsPrize: true })
            .Select(static model => model.Mesh)];
    }

    /// <summary>Whoever sees only what is new knows what was bought.</summary>
    [Fact]
    public void EachUpgradeOfAHouseHasAThingOfItsOwn()
    {
        using var game = new GameRun(hasSite: true, bought: OwnedMines.All, player: new() { Level = 12, Soft = 5000, Hard = 20 });
        game.Play(8);

        foreach (var building in Line.All.Select(static line => line.Refinery).Append(Building.Of(UpgradeGroups.Exchange)).Append(Line.Gold.MiniMine!))
        {
            var house = UpgradedBuilding.Find(building.Group)!;
            // An upgrade belongs to the house only if the house is the first thing found for it.
            // Those that show first on some other thing are not expected to change anything here.
            var answered = building.Upgrades.Select(static kind => kind.Type).Where(static type => type != UpgradeTypes.MiniMineTrolleyAmount)
                .Select(game.Unit).Where(unit => game.Get<ImprovedThings>().Find(unit)[0] == house).ToList();
            Assert.NotEmpty(answered);
            Assert.All(answered, unit =>
            {
                var before = FindWorn();
                unit.Buy(spendMoney: false);
                game.Play(0.1);
                // A part must appear that was not active before. It is not enough that one already
                // there has grown, and parts of earlier purchases do not count, as they are in the
                // list from before.
                Assert.NotEmpty(FindWorn().Except(before));
            });

            List<Extra> FindWorn() => house.Model!.GetAllBelow<Extra>().FindAll(static part => part is { Active: true, IsPrize: false });
        }
    }

    /// <summary>They are few and very dear, so the player must see each of them from afar.</summary>
    [Fact]
    public void EachPurchaseOfCoinsThatComeByThemselvesAddsAStorey()
    {
        using var game = new GameRun().Play(8);
        (SceneObject House, UpgradeTypes Upgrade)[] dear =
        [
            (new Exchange(Palette.Gold, tier: 1), UpgradeTypes.BonusCoinsPerTime),
            .. Line.All.Select(static line => (new Refinery(Palette.Gold, tier: 1, line.Refinery), line.Refinery.Leftovers)),
        ];

        foreach (var (house, upgrade) in dear)
        {
            var part = house.GetAllBelow<Extra>().Single(part => part.Upgrade == upgrade);
            var unit = game.Unit(upgrade);
            // Counts the purchases that all tiers together allow. With an amount of 12 and an
            // initial level of 1, the turns run from 1 to 11.
            var heights = Enumerable.Range(1, unit.AmountInTiers(Building.Tiers) - unit.InitialLevel).Select(turn =>
            {
                part.Show(turn);
                return part.Get<Model>()!.Mesh!.High.Y;
            }).ToList();
            Assert.True(heights.Count > 3);
            // Zip with the list shifted by one pairs neighbours: heights of 3, 5 and 7 give (3, 5)
            // and (5, 7). Each turn must add more than 1.
            Assert.All(heights.Zip(heights.Skip(1)), turn => Assert.True(turn.Second > turn.First + 1, $"{upgrade} grows from {turn.First} to {turn.Second}"));
        }
    }

    /// <summary>The machine that fills the vehicles, and not only the tower of the mine.</summary>
    [Fact]
    public void FasterLoadingShowsWhereVehiclesAreLoaded()
    {
        using var game = new GameRun(hasSite: true, bought: OwnedMines.All, player: new() { Level = 12, Soft = 5000, Hard = 20 });
        game.Play(8);
        Assert.All(Line.All.Select(line => game.Unit(line.Mine.Loading)), unit =>
        {
            var machine = game.Get<ImprovedThings>().Find(unit)[0].SceneObject;
            Assert.NotEqual("Tower", machine.Name);
            var before = CountExtras(machine);
            unit.Buy(spendMoney: false);
            game.Play(0.1);
            Assert.True(CountExtras(machine) > before, $"Nobody sees {unit.Type}");
        });
    }

    /// <summary>The next house of the exchange begins with all that the one before had. Otherwise it would look like a loss.</summary>
    [Fact]
    public void NextTierKeepsWhatTheHouseHasGot()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 50000, Hard = 20 });
        game.Play(8);
        game.Unit(UpgradeTypes.ExchangeCoinsTrading).BuyFirstTier();
        // The first tier has to be bought out before this step, since the test is about what the
        // next house takes over.
        game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.Exchange);
        game.Play(8);
        var house = game.Host.Scene.All<Exchange>().Single();
        // A new house of the first tier serves as the measure: the coin of the grown one must hang
        // higher than there.
        Assert.True(house.Coin.Position.Y > new Exchange(Palette.Gold, tier: 1).Coin.Position.Y);
        Assert.All(house.GetAllBelow<Extra>().Where(static part => part.Upgrade == UpgradeTypes.ExchangeCoinsTrading), static part => Assert.True(part.Active));
    }

    /// <summary>The first tiers build on with each purchase. Later ones sell more than there is room for, but nothing gets smaller.</summary>
    [Theory]
    [InlineData(1, 1.01)]
    [InlineData(2, 1.01)]
    [InlineData(3, 1)]
    [InlineData(4, 1)]
    public void TowersOfTheExchangeGrowWithItsPrices(int tier, double growth)
    {
        using var game = new GameRun().Play(8);
        var prices = game.Unit(UpgradeTypes.ExchangeCoinsTrading);
        // A tower is shown from the turn where the tier before ended. If one tier holds 20 and two
        // hold 40, the second tier runs from turn 10 to turn 20. The first one starts at 1,
        // because there is no tier before it.
        var first = tier == 1 ? 1 : prices.AmountInTiers(tier - 1) / 2;
        var last = prices.AmountInTiers(tier) / 2;
        var exchange = new Exchange(Palette.Gold, tier);
        exchange.Get<PriceTowers>()!.Plan(prices);
        var tower = exchange.GetAllBelow<Extra>().First(static extra => extra is { Order: 1, Upgrade: UpgradeTypes.ExchangeCoinsTrading });
        var sizes = Enumerable.Range(first, last - first + 1).Select(turn =>
        {
            tower.Show(turn);
            return CountLooksThatHit(tower.Get<Model>()!.Mesh!);
        }).ToList();
        // Compares each turn with the one before. At a growth of 1.01, a tower hit by 200 looks
        // needs at least 202 after the next turn; at 1 it only must not shrink.
        Assert.All(
            sizes.Zip(sizes.Skip(1)).Index(),
            turn => Assert.True(turn.Item.Second >= turn.Item.First * growth, $"{turn.Item} after turn {first + turn.Index}"));
        // Small steps alone do not suffice: over the whole tier the visible area has to grow by
        // more than half.
        Assert.True(sizes[^1] > sizes[0] * 1.5, $"From {sizes[0]} to {sizes[^1]}");

        // From the player's eye, side by side.
        static int CountLooksThatHit(Mesh mesh)
        {
            const float step = 0.25f, reach = 3, height = 12, far = 50;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(CameraRig.Tilt));
            var looks = 0;

            // Six units across and fifteen up in steps of 0.25 make 24 by 60, or 1440 looks. What
            // reaches beyond this field is not counted.
            for (var x = -reach; x < reach; x += step)
            {
                for (var y = -reach; y < height; y += step)
                {
                    // The spots lie in a plane at right angles to the look, which is why y is
                    // spread over both axes. Each ray starts 50 units back from its spot, and only
                    // a hit nearer than that counts.
                    var spot = new Vector3(x, y * cos, -y * sin);
                    var look = new Ray(spot + new Vector3(0, sin * far, cos * far), new Vector3(0, -sin, -cos));
                    looks += mesh.Cast(look, Matrix4x4.Identity) < far ? 1 : 0;
                }
            }

            return looks;
        }
    }

    /// <summary>However rich all buildings are, nobody drives over what lies around them or stands in it, and no two things stand in one place.</summary>
    [Fact]
    public void WhatGathersKeepsClearOfRoadsAndOfEachOther()
    {
        using var game = new GameRun(hasSite: true, bought: OwnedMines.All, player: new() { Level = 12, Soft = 5000, Hard = 20 });
        game.Play(8);

        // All units are bought far up without raising any tier, to fill the places around the
        // buildings.
        foreach (var unit in game.Get<EnvironmentModel>().Units.ToList())
        {
            for (var level = 0; level < 25; level++)
            {
                unit.Buy(spendMoney: false);
            }
        }

        game.Play(2);
        var spots = game.Host.Scene.All().Where(IsGathered)
            .Select(static thing => SiteMap.FromAbove(thing.WorldPosition)).ToList();
        // Assert.All is content with an empty list, so this makes sure that there is something to
        // check below.
        Assert.True(spots.Count > 15, $"Only {spots.Count} things");

        Assert.All(game.Host.Scene.All<Prosperity>(), static place => Assert.Contains(place.SceneObject.Children, IsGathered));
        Assert.All(spots, spot => Assert.False(HaulRoads.PassNear(spot, 3.5f), $"A vehicle hits what lies at {spot}"));
        // Only parts directly on one of these machines or houses are taken. Their corners are
        // moved into the world and seen from above, because a part can reach over a road though
        // its middle is clear of it. The distance asked for is smaller than for whole things,
        // which are known by their middle alone.
        var corners = game.Host.Scene.All<Extra>().Where(static extra => extra is { Active: true, Parent: Smelter or Hopper or Vat or GlassTanks or Refinery or Exchange })
            .SelectMany(static extra => extra.Get<Model>()!.Mesh!.Vertices, static (extra, corner) =>
                SiteMap.FromAbove(Vector3.Transform(corner.Position, extra.WorldMatrix)));
        Assert.All(corners, static corner => Assert.False(
            HaulRoads.PassNear(corner, 1.45f), $"A vehicle hits a part of a machine at {corner}"));
        var people = game.Host.Scene.All().Where(static thing => thing.Name == "Worker")
            .Select(static worker => SiteMap.FromAbove(worker.WorldPosition)).ToList();
        Assert.NotEmpty(people);
        Assert.All(spots, spot => Assert.DoesNotContain(people, worker => Vector2.Distance(spot, worker) < 3));
        // Each spot finds itself at distance 0, so exactly one match means that no other thing is
        // nearer than 3.
        Assert.All(spots, spot => Assert.Single(spots, other => Vector2.Distance(spot, other) < 3));
    }

    /// <summary>Both grow with what is bought for them, and no dumper stops just where the one before did.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void NoLoaderHitsTheCabOfWhomItFills(int purchases)
    {
        // How far a bucket may reach into a part from its low sides before it counts as a hit.
        const float touch = 0.1f;
        using var game = new GameRun(hasSite: true, bought: OwnedMines.All, player: new() { Level = 12, Soft = 5000, Hard = 20 });
        game.Play(8);

        foreach (var line in new[] { Line.Gold, Line.Diamond })
        {
            // Loader, speed and size are raised together, since each of them may change where the
            // bucket meets the dumper.
            foreach (var unit in new[] { line.Mine.Loading, line.OreVehicles.Speed, line.OreVehicles.Sizes[0] }.Select(game.Unit))
            {
                for (var level = 0; level < purchases; level++)
                {
                    unit.Buy(spendMoney: false);
                }
            }
        }

        var loaders = game.Host.Scene.All<SmallExcavator>().ToList();
        var served = new HashSet<SmallExcavator>();

        // Looks ten times a second for a minute, so that many loadings are seen, each with the
        // dumper at a slightly different place.
        for (var time = 0; time < 600; time++)
        {
            game.Play(0.1);

            foreach (var loader in loaders)
            {
                if (loader.SupplyTriggerBase.Vehicle?.Model is Dumper dumper)
                {
                    served.Add(loader);
                    // The bucket without its rocks, in the space of the dumper's body. There the
                    // boxes below stay aligned with the cab, whichever way the dumper has turned.
                    var bucket = CornersOf(loader.Loader.Rocks.Parent!, dumper.Body, loader.Loader.Rocks).SelectMany(static part => part).ToList();

                    foreach (var part in CornersOf(dumper.Body, dumper.Body, dumper.Bed))
                    {
                        // Only what is higher than 1.5 counts as cab. A part with nothing up there
                        // gets the single corner (0, 0, 0), without which Aggregate would throw on
                        // an empty list. Its box then runs from 0.1 to 0, inside out.
                        var cab = part.Where(static corner => corner.Y > 1.5f).DefaultIfEmpty().ToList();
                        var (low, high) = (cab.Aggregate(Vector3.Min) + new Vector3(touch), cab.Aggregate(Vector3.Max));
                        // Clamp leaves a corner unchanged only if it lies within the box. Between
                        // heights of 1.6 and 2.4, a corner at 2.0 stays and counts as a hit, while
                        // one at 2.6 becomes 2.4 and does not.
                        Assert.All(bucket, corner => Assert.False(
                            Vector3.Clamp(corner, low, high) == corner, $"The bucket is at {corner}, in a part from {low} to {high}"));
                    }
                }
            }
        }

        // Without this the test would also pass if no dumper ever came to be filled.
        Assert.Equal(2, served.Count);

        // Gives the corners model by model, so that each part gets a box of its own and the space
        // between two parts stays free. The matrices are multiplied in this order to go from the
        // model to the world and from there to the viewer.
        static IEnumerable<IEnumerable<Vector3>> CornersOf(SceneObject thing, SceneObject viewer, SceneObject without)
        {
            Assert.True(Matrix4x4.Invert(viewer.WorldMatrix, out var toViewer));
            return thing.GetAllBelow<Model>().Where(static model => model.IsRunning).Except(without.GetAllBelow<Model>())
                .Select(model => model.Mesh!.Vertices.Select(corner => Vector3.Transform(corner.Position, model.SceneObject.WorldMatrix * toViewer)));
        }
    }

    /// <summary>Also when a building has all that can gather around it.</summary>
    [Fact]
    public void EachPurchaseOfABuildingLeavesSomethingAroundIt()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 5, Soft = 5000, Hard = 20 });
        game.Play(8);
        var unit = game.Unit(Line.Gold.Mine.Speed);

        // The sum is renewed after the check of each round, so every level is compared with the
        // one before. The first has to beat 0.
        for (var before = 0f; !unit.IsMax; before = Sum())
        {
            unit.Buy(spendMoney: false);
            game.Play(1);
            Assert.True(Sum() > before, $"Nobody sees level {unit.Level}");
        }

        // Adds up heights, so a new thing counts as much as one that has grown.
        float Sum() => AroundMine(game).Sum(static thing => thing.Scale.Y);
    }

    /// <summary>Whoever buys on sees a thing rise, and then what stands on top of it change.</summary>
    [Fact]
    public void WhatGathersRisesAndThenGetsAnotherTopEachTime()
    {
        // Gives 13 looks, where looks[turn] shows turn + 1 purchases. Up to index 4, which
        // compares 5 purchases with 4, each look must be higher by more than 0.4. From index 5 on
        // it only has to differ.
        const int storeys = 4, tops = 9;
        using var game = new GameRun();
        var pieces = new[] { MineRiches.Pieces, WarehouseRiches.Pieces };

        foreach (var draw in pieces.SelectMany(static kind => kind).Distinct())
        {
            var thing = new Belonging(1, draw, storeys, Palette.Gold);
            var looks = Enumerable.Range(1, storeys + tops).Select(turns => Look(thing, turns)).ToList();

            for (var turn = 1; turn < looks.Count; turn++)
            {
                Assert.True(turn > storeys || looks[turn].High.Y > looks[turn - 1].High.Y + 0.4f, $"{draw.Method.Name} is no higher after turn {turn + 1}");
                Assert.False(looks[turn].Vertices.SequenceEqual(looks[turn - 1].Vertices), $"{draw.Method.Name} looks the same after turn {turn + 1}");
            }
        }
    }

    /// <summary>Whoever buys the same as in his last rank sees other things.</summary>
    [Fact]
    public void WhatIsBoughtHasOtherColoursInEachRank()
    {
        using var game = new GameRun();
        var looks = Enumerable.Range(1, 4).SelectMany(rank =>
        {
            // The colours are set before the things are made. The looks are drawn lazily, but
            // SelectMany finishes one rank before it asks for the next, so each thing is drawn in
            // the colours of its own rank.
            RankLivery.Wear(rank);
            Belonging[] things = [.. RefineryRiches.Pieces.Distinct().Select(static draw => new Belonging(1, draw, 4, Palette.Gold))];
            return things.Select(static thing => Look(thing, turns: 4).Vertices.Select(static corner => corner.Colour).ToHashSet());
        }).ToList();
        // Sets are equal if they hold the same colours in any order. No two looks may match,
        // neither across ranks nor between two pieces of one rank.
        Assert.Equal(looks.Count, looks.Distinct(HashSet<Colour>.CreateSetComparer()).Count());
    }

    /// <summary>
    /// Show has to come first, because the mesh depends on the number of turns.
    /// </summary>
    private static Mesh Look(Belonging thing, int turns)
    {
        thing.Show(turns);
        return thing.Get<Model>()!.Mesh!;
    }

    /// <summary>What stands around the tower of the gold mine because of the purchases there.</summary>
    private static List<SceneObject> AroundMine(GameRun game) =>
        [.. game.Host.Scene.All<Prosperity>().Single(static place => place.SceneObject.Name == "Tower").SceneObject.Children.Where(IsGathered)];

    private static bool IsGathered(SceneObject thing) => thing is Belonging { Active: true };

    /// <summary>
    /// Single throws unless there is exactly one of its kind, so a machine missing or doubled ends
    /// the test here.
    /// </summary>
    private static SceneObject[] Machines(GameRun game) =>
    [
        game.Host.Scene.All<Excavator>().Single(), game.Host.Scene.All<FoundryYard>().Single(), game.Host.Scene.All<Exchange>().Single(),
        FirstDumper(game).Model!,
    ];

    /// <summary>
    /// Known by the upgrade for its size, which sets it apart from the other vehicles, whatever
    /// model it has at the moment.
    /// </summary>
    private static TruckBase FirstDumper(GameRun game) => game.Host.Scene.All<VehicleUpgradedViewPacked>()
        .First(static truck => truck.Carriage.Upgrades.Contains(UpgradeTypes.Gold_Dumper_1_Size));

    /// <summary>
    /// Parts not bought yet exist as well but are not active, so they must not be counted.
    /// </summary>
    private static int CountExtras(SceneObject machine) => machine.GetAllBelow<Extra>().Count(static extra => extra.Active);

    /// <summary>The excavator, the kiln, the exchange and the bed of the first dumper, between their leaps.</summary>
    private static float[] Measure(GameRun game)
    {
        var scene = game.Host.Scene;
        var exchange = scene.All<VisualUpgradeByTiers>().Single(static house => house.Group == UpgradeGroups.Exchange);
        // The order must stay the same from call to call, as the sizes are compared by position.
        // Only the height is read.
        SceneObject[] things =
        [
            scene.All<Excavator>().Single().Body, scene.All<FoundryYard>().Single().Smelter,
            exchange.SceneObject, ((Dumper)FirstDumper(game).Model!).Bed,
        ];
        return [.. things.Select(static thing => thing.Scale.Y)];
    }
}

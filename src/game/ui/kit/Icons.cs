namespace Shaftwell.Ui;

/// <summary>The game's icons by name.</summary>
public static class Icons
{
    /// <summary>The texts of the game know only lower numbers.</summary>
    private const int FirstGoods = 20;

    public static readonly Sprite ArrowLeft = At("arrow-left");
    public static readonly Sprite ArrowRight = At("arrow-right");
    public static readonly Sprite ArrowUp = At("arrow-up");
    public static readonly Sprite Badge1 = At("badge-1");
    public static readonly Sprite Badge2 = At("badge-2");
    public static readonly Sprite Badge3 = At("badge-3");
    public static readonly Sprite Badge4 = At("badge-4");
    public static readonly Sprite Badge5 = At("badge-5");
    public static readonly Sprite Badge6 = At("badge-6");
    public static readonly Sprite Badge7 = At("badge-7");
    public static readonly Sprite BoostVehicles = At("boost-vehicles");
    public static readonly Sprite BoosterGold = At("booster-gold");
    public static readonly Sprite BoosterWelcome = At("booster-welcome");
    public static readonly Sprite Calendar = At("calendar");
    public static readonly Sprite Capacity = At("capacity");
    public static readonly Sprite CardCommon = At("card-common");
    public static readonly Sprite CardEpic = At("card-epic");
    public static readonly Sprite CardLegendary = At("card-legendary");
    public static readonly Sprite CardRare = At("card-rare");
    public static readonly Sprite Cards = At("cards");
    public static readonly Sprite Check = At("check");
    public static readonly Sprite ChestGold = At("chest-gold");
    public static readonly Sprite ChestGoldOpen = At("chest-gold-open");
    public static readonly Sprite ChestRoyal = At("chest-royal");
    public static readonly Sprite ChestRoyalOpen = At("chest-royal-open");
    public static readonly Sprite ChestSilver = At("chest-silver");
    public static readonly Sprite ChestSilverOpen = At("chest-silver-open");
    public static readonly Sprite ChestWood = At("chest-wood");
    public static readonly Sprite ChestWoodOpen = At("chest-wood-open");
    public static readonly Sprite Clock = At("clock");
    public static readonly Sprite Close = At("close");
    public static readonly Sprite Coin = At("coin");
    public static readonly Sprite Coins = At("coins");
    public static readonly Sprite Cross = At("cross");
    public static readonly Sprite Crown = At("crown");
    public static readonly Sprite Diamond = At("diamond");
    public static readonly Sprite Drone = At("drone");
    public static readonly Sprite Dumper = At("dumper");
    public static readonly Sprite Emerald = At("emerald");
    public static readonly Sprite Exchange = At("exchange");
    public static readonly Sprite FastForwardLarge = At("ff-large");
    public static readonly Sprite FastForwardMedium = At("ff-medium");
    public static readonly Sprite FastForwardSmall = At("ff-small");
    public static readonly Sprite Flag = At("flag");
    public static readonly Sprite Gear = At("gear");
    public static readonly Sprite Gem = At("gem");
    public static readonly Sprite Gift = At("gift");
    public static readonly Sprite GoldBar = At("gold-bar");
    public static readonly Sprite Hand = At("hand");
    public static readonly Sprite Heart = At("heart");
    public static readonly Sprite Helicopter = At("helicopter");
    public static readonly Sprite Income = At("income");
    public static readonly Sprite Info = At("info");
    public static readonly Sprite Language = At("language");
    public static readonly Sprite LoadTime = At("load-time");
    public static readonly Sprite Loading = At("loading");
    public static readonly Sprite Lock = At("lock");
    public static readonly Sprite Lorry = At("lorry");
    public static readonly Sprite Mail = At("mail");
    public static readonly Sprite Manager = At("manager");
    public static readonly Sprite ManagerChristmas = At("manager-christmas");
    public static readonly Sprite Map = At("map");
    public static readonly Sprite Mine = At("mine");
    public static readonly Sprite NoNetwork = At("no-network");
    public static readonly Sprite Offline = At("offline");
    public static readonly Sprite Oil = At("oil");
    public static readonly Sprite Ore = At("ore");
    public static readonly Sprite OreDiamond = At("ore-diamond");
    public static readonly Sprite OreRuby = At("ore-ruby");
    public static readonly Sprite Pickaxe = At("pickaxe");
    public static readonly Sprite Plus = At("plus");
    public static readonly Sprite Refinery = At("refinery");
    public static readonly Sprite Refresh = At("refresh");
    public static readonly Sprite Rocket = At("rocket");
    public static readonly Sprite Ruby = At("ruby");
    public static readonly Sprite Sale = At("sale");
    public static readonly Sprite Shield = At("shield");
    public static readonly Sprite Shop = At("shop");
    public static readonly Sprite ShopChristmas = At("shop-christmas");
    public static readonly Sprite Sort = At("sort");
    public static readonly Sprite Sound = At("sound");
    public static readonly Sprite Speed = At("speed");
    public static readonly Sprite Star = At("star");
    public static readonly Sprite Statistics = At("statistics");
    public static readonly Sprite Tanker = At("tanker");
    public static readonly Sprite Token = At("token");
    public static readonly Sprite Tokens = At("tokens");
    public static readonly Sprite Vibration = At("vibration");
    public static readonly Sprite Video = At("video");
    public static readonly Sprite Warehouse = At("warehouse");
    public static readonly Sprite Warning = At("warning");
    public static readonly Sprite XmasTree = At("xmas-tree");

    /// <summary>Lets texts show icons by their numbers, such as &lt;sprite=2&gt; for a coin.</summary>
    public static void Number(SpriteBook sprites)
    {
        sprites.Numbered[1] = Gem;
        sprites.Numbered[2] = Coin;
        sprites.Numbered[3] = Token;
        sprites.Numbered[6] = Sort;
        sprites.Numbered[7] = Manager;
        sprites.Numbered[8] = ChestGold;
        sprites.Numbered[9] = Clock;
        sprites.Numbered[10] = FastForwardSmall;
        sprites.Numbered[11] = Lock;
        sprites.Numbered[12] = Coin;
        sprites.Numbered[13] = ArrowUp;

        // What mines deliver.
        Sprite[] goods = [Ore, OreDiamond, OreRuby, Oil, GoldBar, Diamond, Ruby, Emerald];

        foreach (var (i, icon) in goods.Index())
        {
            sprites.Numbered[FirstGoods + i] = icon;
        }
    }

    /// <summary>Lets a text show an icon, if it has a number; otherwise nothing.</summary>
    public static string InText(Sprite icon)
    {
        var number = Host.Current.Canvas.Sprites.Numbered.FirstOrDefault(entry => entry.Value == icon).Key;
        return number > 0 ? $"<sprite={number}>" : "";
    }

    private static Sprite At(string name) => new("icons", name);
}

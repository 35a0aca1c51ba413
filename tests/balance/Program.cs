using Balance.Assets;
using Balance.Play;
using Balance.Rules;
using Balance.Sheets;
using Balance.Tuning;
using Shaftwell.Production;

// The numbers of the game.
//   write                  brings what the classes in tuning/ say into the documents of the game
//   check                  names every entry that breaks a rule
//   lines [minutes]        lets each line work with small and large fleets, once with upgrades of one level and once as it comes, and
//                          compares what it shows and earns
//   sheet FILE             compares the numbers of a worksheet, saved as text with tabs, with ours
//   levels UPGRADE [FILE]  tells what each level costs and gives, beside a text with another price in each line
//   play [minutes] [rank]  lets somebody play the gold line with them, and tells how it went
//   months [visits] [rank] [players]
//                          lets several people play to that rank, who come so often a day, and tells when they reach each;
//                          with 0 visits they never leave
switch (args)
{
    case ["write"]:
        Documents.WriteAll();
        break;
    case ["check"]:
        return Check();
    case ["sheet", var file]:
        ReadSheet(file);
        break;
    case ["levels", var upgrade, .. { Length: < 2 } files]:
        return ShowLevels(upgrade, files);
    case ["lines", .. var numbers] when numbers.All(number => int.TryParse(number, out _)):
        WatchLines(Read(1, 30));
        break;
    case ["play", .. var numbers] when numbers.All(number => int.TryParse(number, out _)):
        Play(Read(1, 240), Read(2, 3));
        break;
    case ["months", .. var numbers] when numbers.All(number => int.TryParse(number, out _)):
        foreach (var line in Pace.Measure(Read(1, 5), Read(2, 30), Read(3, 3)))
        {
            Console.WriteLine(line);
        }

        break;
    default:
        Console.Error.WriteLine("balance write | check | sheet FILE | levels UPGRADE [FILE] | lines [minutes] | play [minutes] [rank]"
            + " | months [visits] [rank] [players]");
        return 2;
}

return 0;

int Read(int place, int otherwise) => args.Length > place ? int.Parse(args[place]) : otherwise;

static int Check()
{
    using var book = new Book();
    var faults = Book.Rules.SelectMany(rule => book.Check(rule).Select(fault => $"{rule.GetType().Name}: {fault}"))
        .ToList();
    faults.ForEach(Console.WriteLine);
    Console.WriteLine($"{Book.Rules.Count} rules, {faults.Count} faults");
    return faults.Count == 0 ? 0 : 1;
}

static void ReadSheet(string file)
{
    var register = new ValueRegister();
    register.Parse(Worksheet.Parse(File.ReadAllText(file)));

    foreach (var line in BalanceFetcher.Compare(register).Concat(register.Faults))
    {
        Console.WriteLine(line);
    }
}

static int ShowLevels(string key, string[] files)
{
    if (!BalancesFactory.Upgrades.TryGetValue(key, out var upgrade))
    {
        Console.Error.WriteLine($"There is no \"{key}\", but {string.Join(", ", BalancesFactory.Upgrades.Keys)}");
        return 2;
    }

    SimpleBalance[] columns =
    [
        upgrade.SelectBy(BalanceGoals.UpgradeCost),
        upgrade.SelectBy(BalanceGoals.Value),
        .. files.Select(file => new SimpleBalance(
            BalanceGoals.UpgradeCost, TextBalanceLoader.Parce(File.ReadAllText(file), Console.Error.WriteLine))),
    ];
    Console.WriteLine("level  tier         price         value" + string.Concat(files.Select(static _ => "  another price")));

    foreach (var (level, tier) in upgrade.Levels.Index())
    {
        var numbers = columns.Select(column => $"{column.CalculateValueForLevel(level),12:0.##}");
        Console.WriteLine($"{level,5}  {tier,4}  {string.Join("  ", numbers)}");
    }

    return 0;
}

static void Play(int minutes, int rank)
{
    using var session = new Session(rank);
    Console.WriteLine("minute  purchases  income  really earned");

    for (var i = 0; i < minutes; i++)
    {
        var minute = session.PlayMinute();
        Console.WriteLine(
            $"{minute.Number,6}  {minute.Purchases,9}  {minute.Income,6:0}  {minute.Earned / minute.Promised,12:0%}");
    }
}

static void WatchLines(int minutes)
{
    Console.WriteLine("line      vehicles  level     shown    earned        ore in mine   at refinery   gems");

    foreach (var line in Line.All)
    {
        foreach (var (vehicles, level) in new[] { (1, 1), (3, 10), (5, 15), (1, 0), (3, 0), (5, 0) })
        {
            var dice = new Random(vehicles);
            var day = WorkingLine.Watch(line, vehicles, _ => level > 0 ? level : dice.Next(1, 16), minutes);
            Console.WriteLine(
                $"{line.Goods,-8}  {vehicles,8}  {(level > 0 ? level : "any"),5}  {day.Shown,8:0}  "
                + $"{day.Earned,8:0} {day.Earned / day.Shown,4:0%}  {day.Mine.CapacityText,12}  "
                + $"{day.Refinery.CapacityText,12}  {day.Refinery.RefinedResources,5:0}");
        }
    }
}

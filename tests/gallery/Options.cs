using System.Globalization;
using System.Numerics;
using Engine.Picture;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Gallery;

/// <summary>What was asked for on the command line.</summary>
public sealed record Options(string Name, string File)
{
    /// <summary>Each option with a value as one may write it.</summary>
    private static readonly string[] Examples =
    [
        "--size 540x960",
        "--language de",
        "--after 2.5",
        "--behind picture.png",
        "--at -40,-40",
        "--half 50",
        "--way kept",
        "--quality 0",
        "--season winter",
        "--strip 0,2.5,5",
        "--data saved",
        "--date 2027-01-09T08:00",
        "--lesson exchange_tutorial",
        "--rank 3",
        "--bought MiniMine,DiamondMine",
    ];

    public int Width { get; private set; } = 540;

    public int Height { get; private set; } = 960;

    public string Language { get; private set; } = "en";

    /// <summary>A picture to lay behind the canvas.</summary>
    public string? Behind { get; private set; }

    /// <summary>The place on the ground in the middle of the picture.</summary>
    public Vector2? Spot { get; private set; }

    /// <summary>Half the height of the picture in units of the world.</summary>
    public float? HalfHeight { get; private set; }

    /// <summary>Whether the world is drawn as on a machine without a graphics card, if that was said.</summary>
    public bool? IsKept { get; private set; }

    /// <summary>How finely a graphics card draws the world.</summary>
    public int Quality { get; private set; } = Screen.BestQuality;

    /// <summary>Where a filmed game saves; without it each film is of a new game.</summary>
    public string? DataFolder { get; private set; }

    /// <summary>What the player's calendar says when a filmed game begins.</summary>
    public DateTime? Date { get; private set; }

    /// <summary>The mines that the player of a filmed new game owns.</summary>
    public IReadOnlyList<UpgradeGroups> Bought { get; private set; } = [];

    /// <summary>Whether lessons come in a filmed game; a new one begins with the first.</summary>
    public bool IsTaught { get; private set; }

    /// <summary>The only lesson that the player of a filmed new game does not know, if it is not the first.</summary>
    public string? Lesson { get; private set; }

    /// <summary>The rank with which a filmed new game begins.</summary>
    public int? Rank { get; private set; }

    /// <summary>Seconds after which a strip of pictures shows the same again and again.</summary>
    public IReadOnlyList<double> Strip { get; private set; } = [];

    public Season Season { get; private set; }

    /// <summary>Seconds that the game runs before its picture is taken.</summary>
    public double Seconds { get; private set; } = 1;

    public static Options? Read(string[] arguments)
    {
        if (arguments.Length < 2)
        {
            return null;
        }

        var options = new Options(arguments[0], arguments[1]);

        foreach (var pair in arguments[2..].Chunk(2))
        {
            var written = string.Join(' ', pair);
            var example = Array.Find(Examples, example => example.StartsWith(pair[0] + ' '))
                ?? throw Mistake.Unknown(pair[0], Array.ConvertAll(Examples, example => example.Split(' ')[0]));

            if (pair.Length < 2 || !options.TrySet(pair[0], pair[1]))
            {
                throw new Mistake($"\"{written}\" cannot be used; write for instance \"{example}\"");
            }
        }

        return options;
    }

    private bool TrySet(string option, string value)
    {
        switch (option)
        {
            case "--size" when value.Split('x') is [var first, var second]
                && int.TryParse(first, out var width) && int.TryParse(second, out var height) && width * height > 0:
                (Width, Height) = (width, height);
                return true;
            case "--language":
                Language = value;
                return true;
            case "--after" when double.TryParse(value, out var seconds):
                Seconds = seconds;
                return true;
            case "--behind":
                Behind = System.IO.File.Exists(value) ? value : throw new Mistake($"There is no picture {value}");
                return true;
            case "--at" when value.Split(',') is [var first, var second]
                && float.TryParse(first, out var x) && float.TryParse(second, out var z):
                Spot = new Vector2(x, z);
                return true;
            case "--half" when float.TryParse(value, out var half):
                HalfHeight = half;
                return true;
            case "--quality" when int.TryParse(value, out var quality) && quality is >= 0 and <= Screen.BestQuality:
                Quality = quality;
                return true;
            case "--way" when value is "card" or "kept":
                IsKept = value == "kept";
                return true;
            case "--season" when Enum.TryParse<Season>(value, ignoreCase: true, out var season):
                Season = season;
                return true;
            case "--strip":
                var moments = value.Split(',').Select(part => double.TryParse(part, out var second) ? second : -1).ToList();
                Strip = moments;
                return moments.TrueForAll(static moment => moment >= 0);
            case "--data":
                DataFolder = Path.GetFullPath(value);
                return true;
            case "--date" when DateTime.TryParse(value, CultureInfo.InvariantCulture, out var date):
                Date = date;
                return true;
            case "--lesson" when value is "shown" or "skipped":
                IsTaught = value == "shown";
                return true;
            case "--lesson" when ShaftwellTutorials.All.Contains(value):
                IsTaught = true;
                Lesson = value;
                return true;
            case "--rank" when int.TryParse(value, out var rank):
                Rank = rank;
                return true;
            case "--bought" when value.Split(',') is var names
                && names.All(static name => Enum.TryParse<UpgradeGroups>(name, out _)):
                Bought = Array.ConvertAll(names, Enum.Parse<UpgradeGroups>);
                return true;
            default:
                return false;
        }
    }
}

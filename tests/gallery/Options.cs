using System.Numerics;

namespace Gallery;

/// <summary>What was asked for on the command line.</summary>
internal sealed record Options(string Name, string File)
{
    public int Width { get; private set; } = 540;

    public int Height { get; private set; } = 960;

    public string Language { get; private set; } = "en";

    /// <summary>A picture to lay behind the canvas.</summary>
    public string? Behind { get; private set; }

    /// <summary>The place on the ground in the middle of the picture.</summary>
    public Vector2? Spot { get; private set; }

    /// <summary>Half the height of the picture in units of the world.</summary>
    public float? HalfHeight { get; private set; }

    /// <summary>Whether the world is drawn as on a machine without a graphics card.</summary>
    public bool IsKept { get; private set; }

    /// <summary>Seconds that the game runs before its picture is taken.</summary>
    public double Seconds { get; private set; } = 1;

    public static Options? Read(string[] arguments)
    {
        if (arguments.Length < 2 || arguments.Length % 2 != 0)
        {
            return null;
        }

        var options = new Options(arguments[0], arguments[1]);

        for (var i = 2; i < arguments.Length; i += 2)
        {
            if (!options.TrySet(arguments[i], arguments[i + 1]))
            {
                return null;
            }
        }

        return options;
    }

    private bool TrySet(string option, string value)
    {
        switch (option)
        {
            case "--size" when value.Split('x') is [var width, var height]:
                Width = int.Parse(width);
                Height = int.Parse(height);
                return true;
            case "--language":
                Language = value;
                return true;
            case "--behind":
                Behind = value;
                return true;
            case "--at" when value.Split(',') is [var x, var z]:
                Spot = new Vector2(float.Parse(x), float.Parse(z));
                return true;
            case "--half":
                HalfHeight = float.Parse(value);
                return true;
            case "--way" when value is "card" or "kept":
                IsKept = value == "kept";
                return true;
            case "--after":
                Seconds = double.Parse(value);
                return true;
            default:
                return false;
        }
    }
}

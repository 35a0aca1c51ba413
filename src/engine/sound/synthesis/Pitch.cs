namespace Engine.Sound;

/// <summary>Notes as numbers, one for each semitone; A4 is 69.</summary>
internal static class Pitch
{
    private const string Letters = "C D EF G A B";

    /// <summary>The notes that all effects share, from C on: no two of F G A C D clash.</summary>
    private static readonly bool[] Shared =
        [true, false, true, false, false, true, false, true, false, true, false, false];

    /// <summary>Reads a name such as F4 or Bb2.</summary>
    public static int Parse(string name)
    {
        var isFlat = name.Length == 3 && name[1] == 'b';
        var semitone = name.Length == (isFlat ? 3 : 2) && name[0] != ' ' ? Letters.IndexOf(name[0]) : -1;

        if (semitone < 0 || !char.IsAsciiDigit(name[^1]))
        {
            throw new FormatException($"'{name}' is no note such as F4 or Bb2");
        }

        var octave = name[^1] - '0';
        return ((octave + 1) * 12) + semitone - (isFlat ? 1 : 0);
    }

    public static double Hertz(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    /// <summary>Moves a note up the shared notes, so that whole phrases can rise and stay in tune.</summary>
    public static int Climb(int pitch, int steps)
    {
        while (steps > 0)
        {
            pitch++;

            if (Shared[pitch % 12])
            {
                steps--;
            }
        }

        return pitch;
    }

    /// <summary>The note itself if it is shared, else the next one above.</summary>
    public static int ToShared(int pitch) => Shared[pitch % 12] ? pitch : Climb(pitch, 1);
}

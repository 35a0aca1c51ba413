namespace Gallery;

/// <summary>Something that was typed wrongly. Its message says what, and how to put it right.</summary>
internal sealed class Mistake(string message) : Exception(message)
{
    /// <summary>A name that nothing has; one that is nearly the same is offered in its place.</summary>
    public static Mistake Unknown(string name, IReadOnlyCollection<string> known)
    {
        var (slips, nearest) = known.Select(candidate => (CountSlips(name, candidate), candidate)).Min();
        return new Mistake($"There is no \"{name}\"" + (slips <= 1 + (name.Length / 4)
            ? $"; did you mean \"{nearest}\"?"
            : $". There are: {string.Join(' ', known)}"));
    }

    /// <summary>How many letters are missing, too many or wrong. Capitals and a missing end do not matter.</summary>
    private static int CountSlips(string written, string meant)
    {
        if (meant.StartsWith(written, StringComparison.OrdinalIgnoreCase))
        {
            return 0;
        }

        var slips = Enumerable.Range(0, meant.Length + 1).ToArray();

        for (var i = 0; i < written.Length; i++)
        {
            var corner = slips[0]++;

            for (var j = 0; j < meant.Length; j++)
            {
                var swap = corner + (char.ToLower(written[i]) == char.ToLower(meant[j]) ? 0 : 1);
                corner = slips[j + 1];
                slips[j + 1] = Math.Min(swap, 1 + Math.Min(corner, slips[j]));
            }
        }

        return slips[^1];
    }
}

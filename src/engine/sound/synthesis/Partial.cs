namespace Engine.Sound;

/// <summary>One of the sounds that make a tone.</summary>
/// <param name="Ratio">Its frequency against that of the note.</param>
/// <param name="Level">Its strength at the stroke.</param>
/// <param name="Share">How long it rings, as a share of the tone's decay.</param>
internal readonly record struct Partial(float Ratio, float Level, float Share)
{
    /// <summary>Reads "4*.16/.3": ratio, level and share; level and share are 1 when left out.</summary>
    public static Partial Parse(string word)
    {
        var (front, share) = Cut(word, '/');
        var (ratio, level) = Cut(front, '*');
        return new Partial(RecipeLine.Number(ratio), RecipeLine.Number(level), RecipeLine.Number(share));
    }

    /// <summary>The factor for each sample that takes a sound down by 60 dB in so many seconds.</summary>
    public static double Fade(double seconds) => seconds > 0 ? Math.Pow(0.001, 1 / (seconds * Waveform.Rate)) : 1;

    private static (string Front, string Back) Cut(string word, char mark)
    {
        var at = word.IndexOf(mark);
        return at < 0 ? (word, "1") : (word[..at], word[(at + 1)..]);
    }
}

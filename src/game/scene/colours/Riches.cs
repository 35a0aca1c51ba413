namespace Shaftwell.Scene;

/// <summary>
/// What a thing is made of when it can get no larger: with each purchase another treasure of the site, gold first. So one sees even the latest level at
/// a glance, and nothing hides its surroundings.
/// </summary>
internal static class Riches
{
    private static readonly Ink[] Treasures =
        [Paint.Gold, .. new[] { Palette.Diamond, Palette.Ruby, Palette.Emerald }.Select(static line => line.Treasure)];

    /// <param name="plain">What it is made of at first.</param>
    /// <param name="turns">How often it has become richer. Less than once is the same as never.</param>
    public static Ink Enriched(this Ink plain, int turns) => turns > 0 ? Treasures[(turns - 1) % Treasures.Length] : plain;
}

namespace Shaftwell.Production;

/// <summary>What a mine that is for sale needs beside its price, and how it is shown until then.</summary>
/// <param name="Name">What its picture is called, and what lessons call the padlock on its land.</param>
/// <param name="Padlock">The colour of that padlock.</param>
public sealed record MineOffer(string Name, string Padlock)
{
    /// <summary>The rank that it needs.</summary>
    public required int Rank { get; init; }

    /// <summary>How many ore vehicles and lorries the line before it needs.</summary>
    public required (int Ore, int Lorries) Vehicles { get; init; }

    /// <summary>The texts that tell so.</summary>
    public required (string Ore, string Lorries) Texts { get; init; }

    /// <summary>What begins when it can be bought.</summary>
    public IReadOnlyList<string> Lessons { get; init; } = [];
}

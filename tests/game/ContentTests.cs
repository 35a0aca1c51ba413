using Balance.Rules;
using Balance.Tuning;

namespace GameTests;

/// <summary>The documents of the game keep every rule that somebody's game depends on.</summary>
public sealed class ContentTests
{
    public static TheoryData<string> Rules => [.. Book.Rules.Select(rule => rule.GetType().Name)];

    public static TheoryData<string> Written => [.. Documents.All.Keys];

    [Theory]
    [MemberData(nameof(Rules))]
    public void RuleHolds(string name)
    {
        using var book = new Book();
        Assert.Empty(book.Check(Book.Rules.Single(rule => rule.GetType().Name == name)));
    }

    [Theory]
    [MemberData(nameof(Written))]
    public void DocumentIsAsItsTuningWritesIt(string name)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "resources", "DefaultConfig", $"{name}.json");
        Assert.Equal(Documents.Write(name), File.ReadAllText(path));
    }
}

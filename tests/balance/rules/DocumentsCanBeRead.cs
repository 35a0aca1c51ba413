namespace Balance.Rules;

/// <summary>The game starts without a complaint. Without a word to the player, it does without what it cannot read.</summary>
public sealed class DocumentsCanBeRead : IRule
{
    public IEnumerable<string> FindFaults(Book book) => book.Complaints;
}

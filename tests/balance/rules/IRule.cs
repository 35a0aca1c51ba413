namespace Balance.Rules;

/// <summary>Something that the numbers and texts of the game must keep, or somebody's game breaks.</summary>
public interface IRule
{
    /// <summary>Names every entry that breaks the rule, and says what is wrong with it.</summary>
    IEnumerable<string> FindFaults(Book book);
}

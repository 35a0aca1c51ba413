using System.Text.RegularExpressions;
using Shaftwell.Ui;

namespace Balance.Rules;

/// <summary>Apostrophes, blanks and stops are those that a language's readers are used to.</summary>
public sealed partial class MarksSuitTheLanguage : IRule
{
    private static readonly Habit[] Habits =
    [
        new(StraightMark(), "write ’ or the language's own quotation marks"),
        new(MarkWithoutNoBreakSpace(), "write a no-break space before : ; ! ? %", "fr"),
        new(DashAfterBlank(), "write a no-break space before the dash", "ru"),
        new(NarrowMark(), "write wide marks, such as ！", "zh-Hans", "zh-Hant", "ja"),
    ];

    public IEnumerable<string> FindFaults(Book book) =>
        from language in Language.All
        let texts = new TextBook(language)
        from key in texts.Keys
        let text = texts.Find(key)!
        from habit in Habits
        where habit.IsOf(language) && habit.Fault.IsMatch(text)
        select $"{language.Name}, {key}: in \"{text}\" {habit.Advice}";

    [GeneratedRegex("""['"]""")]
    private static partial Regex StraightMark();

    /// <summary>The colon of a place for numbers, such as {0:0}, is none of them.</summary>
    [GeneratedRegex(@"(?<!\u00A0)[;!?%]|(?<!\u00A0|\{\d):")]
    private static partial Regex MarkWithoutNoBreakSpace();

    [GeneratedRegex(" —")]
    private static partial Regex DashAfterBlank();

    [GeneratedRegex(@"[,;!?]|(?<!\{\d):")]
    private static partial Regex NarrowMark();

    private sealed record Habit(Regex Fault, string Advice, params string[] Codes)
    {
        public bool IsOf(Language language) => Codes.Length == 0 || Codes.Contains(language.Code);
    }
}

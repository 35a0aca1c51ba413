using Wicker.Tools;

namespace Shaftwell.Cheats;

/// <summary>An entry for one of an enumerator's values, which it passes on before all that is typed.</summary>
public sealed class CheatMethodReferenceEnum : CheatMethodReference
{
    private readonly CheatMethodReference template;
    private readonly object? value;

    /// <param name="template">The entry that is repeated.</param>
    /// <param name="value">The value; a name such as "{0}" shows it.</param>
    /// <param name="link">The number of the value.</param>
    public CheatMethodReferenceEnum(CheatMethodReference template, object? value, int link)
        : base(
            template, StringHelper.Fill(template.Name, value),
            template.Link != null ? new LinkedCheat { LinkId = link } : null)
    {
        this.template = template;
        this.value = value;
        SetDependencies(template.Dependencies.Select(entry => new CheatMethodReferenceEnum(entry, value, link)));
    }

    public override object? Execute(params object?[] arguments) => template.Execute([value, .. arguments]);
}

using System.Reflection;

namespace Shaftwell.Cheats;

/// <summary>A page or an entry as the cheat screen shows it.</summary>
public abstract class CheatInstanceReference(CheatAttribute data)
{
    public string Id => data.Id;

    public string Name => data.Name;

    public bool IsHidden { get; private init; }

    public int SortingOrder { get; protected init; } = -1;

    public CheatColorScheme? ColorScheme { get; private init; }

    /// <summary>The class or method that carries the declarations.</summary>
    protected MemberInfo Member
    {
        init
        {
            IsHidden = value.IsDefined(typeof(HideCheatView));
            SortingOrder = value.GetCustomAttribute<CheatSortingOrder>()?.Value ?? -1;
            ColorScheme = value.GetCustomAttribute<CheatColorScheme>();
        }
    }
}

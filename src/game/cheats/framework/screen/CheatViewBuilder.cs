namespace Shaftwell.Cheats;

internal static class CheatViewBuilder
{
    /// <summary>Puts a view below those that are there, in the colours of what it shows.</summary>
    public static T BuildView<T>(this Element container, T view, CheatColorScheme? scheme = null)
        where T : CheatViewBase
    {
        container.Add(view);

        if (scheme?.Resolve() is { } colours)
        {
            view.ApplyColors(colours.PrimaryColor, colours.SecondaryColor);
        }

        return view;
    }
}

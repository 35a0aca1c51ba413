namespace Shaftwell.Ui;

/// <summary>
/// Finds pictures whose names stand in documents; those that the code knows are in <see cref="Icons"/>. One that is
/// missing is told in the log, and nothing is shown in its place.
/// </summary>
public static class AtlasManager
{
    private static SpriteBook Sprites => Host.Current.Canvas.Sprites;

    /// <summary>All pictures of an atlas, or none if there is no such atlas.</summary>
    public static IReadOnlyList<Sprite>? Get(string atlas) =>
        Sprites.HasAtlas(atlas) ? [.. Sprites.NamesIn(atlas).Select(name => new Sprite(atlas, name))] : null;

    public static Sprite? Get(string atlas, string spriteName)
    {
        var sprite = Sprites.Find(atlas, spriteName);

        if (sprite == null && Sprites.HasAtlas(atlas))
        {
            Journal.Warning($"[{nameof(AtlasManager)}] Unbind  {atlas}.{spriteName}");
        }
        else if (sprite == null)
        {
            Journal.Error($"HANDLED EXCEPTION: There is no such atlas (atlas {atlas}, sprite {spriteName})");
        }

        return sprite;
    }

    public static void Assign(Image image, string atlas, string sprite) => image.Sprite = Get(atlas, sprite);
}

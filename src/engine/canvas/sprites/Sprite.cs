namespace Engine.Canvas;

/// <summary>A picture that comes with the game: an atlas is a folder, the name is a file in it without its ending.</summary>
public sealed record Sprite(string Atlas, string Name)
{
    public override string ToString() => $"{Atlas}/{Name}";
}

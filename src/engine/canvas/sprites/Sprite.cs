namespace Engine.Canvas;

/// <summary>A picture of the game. Its atlas is a folder, its name a file in it without the ending.</summary>
public sealed record Sprite(string Atlas, string Name)
{
    public override string ToString() => $"{Atlas}/{Name}";
}

namespace Engine.Picture;

/// <summary>What a face is made of, as far as light falls on it differently.</summary>
public enum Surface
{
    Plain,
    Lawn,
    Earth,
    Water,
    Gold,
    Glow,
    Glass,
    Road,
    Gem,
    Paving,
    Snow,
    Sand,
}

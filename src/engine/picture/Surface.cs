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

    /// <summary>Like <see cref="Plain"/>, in the colours of <see cref="Picture.Livery"/>.</summary>
    Livery,

    Paving,
    Snow,
    Sand,
}

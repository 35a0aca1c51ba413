using System.Numerics;

namespace Engine.Input;

/// <summary>A finger on the screen, or the left mouse button, which is finger 0.</summary>
/// <param name="Id">Stays the same until the finger is lifted.</param>
/// <param name="Position">In pixels from the top left corner of the screen.</param>
public readonly record struct Touch(int Id, Vector2 Position);

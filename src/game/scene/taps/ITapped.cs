namespace Shaftwell.Scene;

/// <summary>A thing of the world that the player taps, and that knows by itself which taps count.</summary>
public interface ITapped
{
    /// <summary>Raised after the thing itself has answered.</summary>
    Event OnClick { get; }
}

namespace Engine.Scene;

/// <summary>Has its place among all that are called together.</summary>
public interface IOrdered
{
    UpdateOrder Order => UpdateOrder.Normal;
}

/// <summary>Is called each frame.</summary>
public interface IUpdate : IOrdered
{
    void Update();
}

/// <summary>Is called each frame when every update has run.</summary>
public interface ILateUpdate : IOrdered
{
    void LateUpdate();
}

/// <summary>Is called each 0.02 seconds of game time, before the frame's updates.</summary>
public interface IFixedUpdate
{
    void FixedUpdate();
}

/// <summary>Hears when the player puts the game aside, so that it stands still, and when he takes it up again.</summary>
public interface IPauseHandler
{
    void PauseChanged(bool paused);
}

/// <summary>Is asked when the player closes the game's window.</summary>
public interface ICloseHandler
{
    /// <summary>Tells him what he would lose, if there is anything that he does not know yet.</summary>
    /// <returns>Whether the window stays open for that.</returns>
    bool HoldsBack();
}

/// <summary>Hears that the game is about to end.</summary>
public interface IQuitHandler
{
    void Quitting();
}

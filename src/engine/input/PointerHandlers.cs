namespace Engine.Input;

// Each call goes to the nearest object, at or above the one pointed at, that has such a component.

public interface IPointerDown
{
    void PointerDown(Pointer pointer);
}

/// <summary>Is called wherever the pointer is let go, or when a drag takes it away.</summary>
public interface IPointerUp
{
    void PointerUp(Pointer pointer);
}

/// <summary>Is called when the pointer is let go on the object on which it went down.</summary>
public interface IPointerClick
{
    /// <summary>Whether it takes no tap from a finger that taps on where something else has just been.</summary>
    bool IsWary => false;

    void PointerClick(Pointer pointer);
}

/// <summary>Is called when the pointer comes upon the object or something below it.</summary>
public interface IPointerEnter
{
    void PointerEnter(Pointer pointer);
}

/// <summary>Is called when the pointer leaves the object and all below it.</summary>
public interface IPointerExit
{
    void PointerExit(Pointer pointer);
}

/// <summary>Is called on the object with an <see cref="IDrag"/> when a drag begins.</summary>
public interface IDragBegin
{
    void DragBegin(Pointer pointer);
}

/// <summary>Is called when the pointer that went down here moves. Takes the click from whatever lies below.</summary>
public interface IDrag
{
    void Drag(Pointer pointer);
}

/// <summary>Is called on the object with an <see cref="IDrag"/> when a drag that began is over.</summary>
public interface IDragEnd
{
    void DragEnd(Pointer pointer);
}

public interface IScroll
{
    /// <summary>The wheel turned; away from the player is positive.</summary>
    void Scroll(Pointer pointer, float amount);
}

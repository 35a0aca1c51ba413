using System.Runtime.CompilerServices;
using Engine.Events;

namespace Wicker.Models;

/// <summary>An event that carries a text, most often the name of a property that changed.</summary>
public class TextEvent : Event<string>;

/// <summary>An event that carries the name of a property and by how much it changed.</summary>
public class DoubleEvent : Event<string, double>;

public class BoolEvent : Event<bool>;

public interface IModel
{
    /// <summary>Raised with the name of the property that changed.</summary>
    TextEvent Update { get; }
}

/// <summary>Holds a part of the game's state and tells by name what of it changed.</summary>
public abstract class Model : IModel
{
    /// <summary>What a model tells instead of a name when all of it came back at once.</summary>
    public const string Restored = "restore";

    public TextEvent Update { get; } = new();

    /// <summary>For the setter of a property: takes the value, and tells that it has come.</summary>
    protected void Set<T>(ref T property, T value, [CallerMemberName] string name = "")
    {
        property = value;
        Update.Raise(name);
    }
}

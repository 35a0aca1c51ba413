namespace Wicker.Toolbox;

/// <summary>Stays locked as long as any of its conditions holds.</summary>
public sealed class Guard
{
    private readonly HashSet<(Func<bool> Condition, bool RemoveIfUnlock)> locks = [];

    /// <param name="condition">Whether it has to stay locked.</param>
    /// <param name="removeIfUnlock">Whether the condition is forgotten once it no longer holds.</param>
    public void Add(Func<bool> condition, bool removeIfUnlock) => locks.Add((condition, removeIfUnlock));

    /// <summary>Asks every condition.</summary>
    public bool IsLocked()
    {
        var held = locks.ToDictionary(static entry => entry, static entry => entry.Condition());
        locks.RemoveWhere(entry => entry.RemoveIfUnlock && !held[entry]);
        return held.ContainsValue(true);
    }
}

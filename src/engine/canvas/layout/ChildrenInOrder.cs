using Engine.Scene;

namespace Engine.Canvas;

/// <summary>The children that an arrangement puts in order. Going through them leaves no garbage.</summary>
internal struct ChildrenInOrder(IReadOnlyList<SceneObject> children)
{
    private int next;

    public Element Current { get; private set; } = null!;

    public readonly ChildrenInOrder GetEnumerator() => this;

    public bool MoveNext()
    {
        while (next < children.Count)
        {
            if (children[next++] is Element { Active: true, IsInLayout: true } child)
            {
                Current = child;
                return true;
            }
        }

        return false;
    }

    public readonly int Count()
    {
        var count = 0;

        foreach (var _ in this)
        {
            count++;
        }

        return count;
    }
}

using System.Numerics;

namespace Wicker.Views;

/// <summary>A thing in the world that answers a tap.</summary>
public interface IComponentView
{
    bool Interactable { get; }

    Vector3 Position { get; }

    void OnTap();
}

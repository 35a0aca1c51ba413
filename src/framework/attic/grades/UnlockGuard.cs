using Engine.Log;

namespace Wicker.Grades;

/// <summary>Keeps a place locked until something is built on another one, if its model asks for that.</summary>
/// <param name="marker">Hears of the change that opens the place.</param>
public sealed class UnlockGuard(Action<string> marker)
{
    public bool Locked { get; private set; }

    /// <summary>Looks at the other place, and watches it as long as nothing stands there.</summary>
    public void Available(IComponentModel? component)
    {
        Locked = component?.Component == null;

        if (component == null)
        {
            Journal.Warning("Incorrect guard dependencies");
        }
        else if (Locked)
        {
            component.Update.Add(Open);
        }

        void Open(string change)
        {
            if (change == IComponentModel.Config)
            {
                Locked = false;
                component.Update.Remove(Open);
                marker(change);
            }
        }
    }
}

namespace Shaftwell.Cheats;

internal static class ListenerWords
{
    /// <summary>Lets a callback hear of an event from now on, or no more: what every listener of a page does.</summary>
    public static void Listen(this Event source, Action callback, bool isOn)
    {
        if (isOn)
        {
            source.Add(callback);
        }
        else
        {
            source.Remove(callback);
        }
    }
}

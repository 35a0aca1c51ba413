using Engine.Log;

namespace Engine.Device;

/// <summary>Opens web pages and mails outside the game.</summary>
public abstract class Links
{
    /// <summary>Opens the address if it is one of the web or a mail; anything else is refused.</summary>
    /// <returns>Whether a program took it, as soon as that is known.</returns>
    public Task<bool> Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http" or "mailto"))
        {
            Journal.Warning($"\"{address}\" is no address to open.");
            return Task.FromResult(false);
        }

        return Hand(uri.AbsoluteUri);
    }

    protected abstract Task<bool> Hand(string address);
}

/// <summary>Only writes down what it would open, for games without a window.</summary>
public sealed class NotedLinks : Links
{
    public List<string> Opened { get; } = [];

    /// <summary>Whether there is a program for them, as soon as that is known.</summary>
    public Task<bool> IsTaken { get; set; } = Task.FromResult(true);

    protected override Task<bool> Hand(string address)
    {
        Opened.Add(address);
        return IsTaken;
    }
}

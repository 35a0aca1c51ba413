namespace Shaftwell.Ui;

/// <summary>What a request does when its layer is busy.</summary>
public enum QueueOptions
{
    /// <summary>It is dropped, unless that window is just leaving.</summary>
    None = 0,

    /// <summary>It waits behind the others.</summary>
    Queued = 1,

    /// <summary>It takes the place of the open window and of all that wait, unless they bring the player something of his own.</summary>
    Force = 2,

    /// <summary>It takes the place of the open window, which comes back afterwards.</summary>
    ForceQueued = 3,
}

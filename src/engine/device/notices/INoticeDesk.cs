namespace Engine.Device;

/// <summary>The part of a desktop that shows notices.</summary>
public interface INoticeDesk
{
    /// <summary>Returns whether it can be seen now.</summary>
    Task<bool> Show(int id, Notice notice, NoticeChannel channel);

    /// <summary>Takes one away that is shown still.</summary>
    void Withdraw(int id);
}

/// <summary>Only notes what it would show, for games without a window.</summary>
public sealed class NotedNotices : INoticeDesk
{
    public List<Notice> Shown { get; } = [];

    /// <summary>Whether there is anything that could show them.</summary>
    public bool IsThere { get; set; } = true;

    public Task<bool> Show(int id, Notice notice, NoticeChannel channel)
    {
        Shown.Add(notice);
        return Task.FromResult(IsThere);
    }

    public void Withdraw(int id)
    {
    }
}

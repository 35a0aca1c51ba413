namespace Engine.Storage;

/// <summary>What the game knows of one of its files.</summary>
/// <param name="Unread">As it lay there when the game started, until its owner has taken it.</param>
/// <param name="Good">The last text that is known to be good. Only that gets into the copy.</param>
/// <param name="Older">What the copy said if the file was changed after it, for a start that fails with the newer text.</param>
internal sealed record StoredFile(string? Unread, Lazy<string>? Good, string? Older = null)
{
    public string Text => Unread ?? Good!.Value;
}

using Engine.Storage;
using Player;
using Shaftwell.Production;

namespace GameTests;

/// <summary>For tests in which one game begins after the other, each with the files of the last one.</summary>
public abstract class RestartTests : IDisposable
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory("game").FullName;

    public void Dispose() => Directory.Delete(Folder, true);

    protected string PathOf(string file) => Path.Combine(Folder, file);

    /// <summary>Lets the next game find this text in a file.</summary>
    protected void Write(string file, string text) => File.WriteAllText(PathOf(file), text);

    protected void Write<T>(string file, T record) => Write(file, Json.Write(record));

    protected void Write(PlayerSave player) => SavedPlayer.Write(Folder, player);
}

namespace Engine.Storage;

/// <summary>The steps in which files get to the disk and back. This one is quick and lets a power cut take what it wants.</summary>
public class Disk
{
    /// <summary>Whether changes had better gather for now. They go together as soon as the game stands still.</summary>
    public virtual bool IsResting => false;

    public virtual string Read(string path) => File.ReadAllText(path);

    public virtual void Write(string path, string text) => File.WriteAllText(path, text);

    /// <summary>Gives a file another name; whatever had it is gone.</summary>
    public virtual void Rename(string path, string newPath) => File.Move(path, newPath, overwrite: true);
}

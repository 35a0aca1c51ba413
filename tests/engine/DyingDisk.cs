using Engine.Storage;

namespace EngineTests;

/// <summary>Ends in the middle of a step, as the disk of a program does that is killed or loses its power.</summary>
public sealed class DyingDisk : Disk
{
    /// <summary>How many steps it does yet. The next one is left half done, and nothing happens after it.</summary>
    public int StepsLeft { get; set; } = int.MaxValue;

    public bool IsDead => StepsLeft < 0;

    public override void Write(string path, string text)
    {
        if (StepsLeft == 0)
        {
            base.Write(path, text[..(text.Length / 2)]);
        }

        TakeStep();
        base.Write(path, text);
    }

    public override void Rename(string path, string newPath)
    {
        TakeStep();
        base.Rename(path, newPath);
    }

    private void TakeStep()
    {
        if (--StepsLeft < 0)
        {
            throw new IOException("The power is gone.");
        }
    }
}

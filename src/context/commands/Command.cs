namespace Contexts.Commands;

/// <summary>One step of work that a signal starts. It is made for one run, injected, executed and forgotten.</summary>
public abstract class Command
{
    private CommandRun? run;
    private bool hasReturned;

    internal bool IsRetained { get; private set; }

    public abstract void Execute();

    /// <summary>Keeps the sequence waiting after this command has returned.</summary>
    public void Retain() => IsRetained = true;

    /// <summary>Ends the wait: the next command starts within this call.</summary>
    public void Release()
    {
        if (!IsRetained)
        {
            return;
        }

        IsRetained = false;

        if (hasReturned)
        {
            run?.Continue();
        }
    }

    /// <summary>Stops the sequence; no later command of this run starts.</summary>
    public void Fail() => run?.Fail();

    internal void ExecuteIn(CommandRun commandRun)
    {
        run = commandRun;
        Execute();
        hasReturned = true;
    }
}

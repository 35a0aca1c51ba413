namespace Engine.Time;

/// <summary>Does the work on the thread pool, as the real game wants it.</summary>
public sealed class ThreadBackground : IBackground
{
    public Task<T> Run<T>(Func<T> work)
    {
        var host = Host.Current;
#pragma warning disable RS0030 // the one place where other threads begin
        return Task.Run(() =>
        {
            using var scope = host.Enter();
            return work();
        });
#pragma warning restore RS0030
    }
}

using Contexts.Commands;
using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Scene;

namespace Contexts;

/// <summary>
/// The tables of a game: what is injected, which mediators views get and which commands signals run. The constructor
/// of the game's own context fills them.
/// </summary>
public abstract class Context : IDisposable
{
    private readonly SceneTree scene = Host.Current.Scene;

    protected Context(SceneObject root)
    {
        Commands = new CommandTable(Injector);
        Mediators = new MediatorTable(Injector);
        Injector.Bind<SceneObject>().ToValue(root);
        Injector.Bind<Injector>().ToValue(Injector);
        scene.Joining += Register;
        scene.Left += Remove;
    }

    public Injector Injector { get; } = new();

    protected CommandTable Commands { get; }

    protected MediatorTable Mediators { get; }

    public void Dispose()
    {
        scene.Joining -= Register;
        scene.Left -= Remove;
    }

    private void Register(Component component)
    {
        if (component is View view)
        {
            Injector.Inject(view);
            Mediators.Register(view);
        }
    }

    private void Remove(Component component)
    {
        if (component is View view)
        {
            view.StopFollowing();
            Mediators.Remove(view);
        }
    }
}

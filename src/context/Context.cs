using Contexts.Commands;
using Contexts.Injection;
using Contexts.Views;
using Engine.Scene;

namespace Contexts;

/// <summary>
/// The tables of a game: what is injected, which mediators views get and which commands signals run. They are mapped
/// while the context is made; it then waits for its launch.
/// </summary>
public abstract class Context : IDisposable
{
    private readonly SceneTree scene;

    protected Context(SceneObject root, SceneTree scene)
    {
        this.scene = scene;
        Commands = new CommandTable(Injector);
        Mediators = new MediatorTable(Injector);
        Injector.Bind(new BindingKey(typeof(SceneObject), ContextKeys.ContextView)).ToValue(root);
        Injector.Bind<Injector>().ToValue(Injector);
        MapBindings();
        scene.Joining += Register;
        scene.Left += Remove;
    }

    public Injector Injector { get; } = new();

    protected CommandTable Commands { get; }

    protected MediatorTable Mediators { get; }

    /// <summary>Begins the work; nothing has been sent before.</summary>
    public abstract void Launch();

    public void Dispose()
    {
        scene.Joining -= Register;
        scene.Left -= Remove;
        Injector.Release();
    }

    protected abstract void MapBindings();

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

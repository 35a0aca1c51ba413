namespace Contexts.Views;

/// <summary>Speaks with the rest of the game for a view, which only shows. It lives as long as its view.</summary>
public abstract class Mediator
{
    /// <summary>Runs when the view is injected and the mediator with it.</summary>
    public virtual void OnRegister()
    {
    }

    /// <summary>Runs when the view is gone.</summary>
    public virtual void OnRemove()
    {
    }

    internal abstract void Attach(View view);
}

/// <inheritdoc cref="Mediator"/>
public abstract class Mediator<TView> : Mediator
    where TView : View
{
    public TView View { get; private set; } = null!;

    internal override void Attach(View view) => View = (TView)view;
}

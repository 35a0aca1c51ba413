using Contexts.Injection;

namespace Contexts.Views;

/// <summary>Which mediator a view gets when it joins the context.</summary>
public sealed class MediatorTable(Injector injector)
{
    private readonly Dictionary<Type, Type> rows = [];
    private readonly Dictionary<View, Mediator> living = [];

    public void Bind<TView, TMediator>()
        where TView : View
        where TMediator : Mediator<TView> => rows.Add(typeof(TView), typeof(TMediator));

    internal void Register(View view)
    {
        if (!rows.TryGetValue(view.GetType(), out var type))
        {
            return;
        }

        var mediator = (Mediator)injector.Make(type);
        mediator.Attach(view);
        living[view] = mediator;
        mediator.OnRegister();
    }

    internal void Remove(View view)
    {
        if (living.Remove(view, out var mediator))
        {
            mediator.OnRemove();
        }
    }
}

namespace Shaftwell.Ui;

/// <summary>Something by the road. It comes nearer, passes and begins again far away.</summary>
internal interface IPassed
{
    /// <summary>How far it is away when the journey begins.</summary>
    float Start { get; }

    /// <summary>The distance at which it has passed.</summary>
    float Nearest { get; }

    /// <summary>How far it has to go until it begins again.</summary>
    float Way { get; }

    void ShowAt(float distance);
}

/// <summary>Lets the land run past whoever stands still on the road.</summary>
internal sealed class Journey(IReadOnlyList<IPassed> passed) : Component, IUpdate
{
    private const float Speed = 2.6f;

    private double travelled;

    public void Update()
    {
        travelled += Host.Current.Clock.Delta * Speed;
        Show();
    }

    protected override void Wake() => Show();

    private void Show()
    {
        for (var i = 0; i < passed.Count; i++)
        {
            var thing = passed[i];
            var rest = (thing.Start - thing.Nearest - travelled) % thing.Way;
            thing.ShowAt(thing.Nearest + (float)(rest < 0 ? rest + thing.Way : rest));
        }
    }
}

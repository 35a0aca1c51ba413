namespace Shaftwell.Ui;

/// <summary>A ring that fills while a vehicle is loaded.</summary>
public sealed class HUDRadialProgressbarView : HUDElementViewBase
{
    private readonly Ring ring = new();

    public override float FillAmount
    {
        get => ring.Value;
        set => ring.Value = value;
    }

    /// <summary>Whether there is anything to show. It keeps its place meanwhile.</summary>
    public bool IsBusy
    {
        set => ring.Alpha = value ? 1 : 0;
    }

    public override void SetText(string text) => throw new NotImplementedException("A ring has no text.");

    /// <summary>It lies behind all other signs: whatever the site tells is gone sooner.</summary>
    protected override void Wake()
    {
        ring.Add(new GivesWay(SignRank.Ring));
        SceneObject.Add(ring);
        SceneObject.SiblingIndex = 0;
    }
}

using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Lets a button lead to the next rank, once every mission of this one is done.</summary>
public sealed class RankUpView(Button rankUpButton) : View
{
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    /// <summary>To be called once, when the missions are there.</summary>
    public void Init() => rankUpButton.Clicked.Add(UnlockPrestigeHandler);

    private void UnlockPrestigeHandler()
    {
        Journal.Info($"[{nameof(RankUpView)}][{nameof(UnlockPrestigeHandler)}]EnterMethod!");
        OpenWindowSignal.Dispatch<RankUpPopupView>(options: new RankUpPopupViewOptions());
    }
}

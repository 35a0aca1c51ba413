using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>Darkens what lies behind a popup.</summary>
public interface IBackgroundShading
{
    void Init();

    void Show();

    void Hide();
}

/// <summary>Does that with the shade on which it lies.</summary>
public sealed class BackgroundShading : Component, IBackgroundShading
{
    private ShadingUI Shade => (ShadingUI)SceneObject;

    public void Init()
    {
        Shade.Alpha = 0;
        MoveToBack();
    }

    public void Show() => Shade.Show();

    public void Hide() => Shade.Hide();

    private void MoveToBack() => Shade.SiblingIndex = 0;
}

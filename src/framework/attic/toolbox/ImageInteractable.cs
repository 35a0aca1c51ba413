/*
 * Shows one of two sprites on its Image depending on Interactable, and passes clicks on to OnClick
 * only while that is true. The object must be an Image, since both the setter and Wake cast it.
 */
using Engine.Canvas;
using Engine.Input;
using Engine.Scene;

namespace Wicker.Toolbox;

/// <summary>A picture that can be clicked, and looks different when it cannot.</summary>
public sealed class ImageInteractable : Component, IPointerClick
{
    public required Sprite InteractableSprite { get; init; }

    public required Sprite UninteractableSprite { get; init; }

    public Action? OnClick { get; set; }

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            ((Image)SceneObject).Sprite = value ? InteractableSprite : UninteractableSprite;
        }
    }

    public void PointerClick(Pointer pointer)
    {
        if (Interactable)
        {
            OnClick?.Invoke();
        }
    }

    protected override void Wake()
    {
        ((Image)SceneObject).TakesTaps = true;
        // Goes through the setter, so the matching sprite is set too; a value given before Wake is
        // overwritten.
        Interactable = true;
    }
}

namespace Shaftwell.Ui;

/// <summary>Parts of a widget that take no room while they have nothing to show.</summary>
internal static class PartsInUse
{
    public static void ShowIfAny(this Label label, string text)
    {
        label.Text = text;
        label.Active = text.Length > 0;
    }

    public static void ShowIfAny(this Chip chip, string text)
    {
        chip.Text = text;
        chip.Active = text.Length > 0;
    }

    public static void ShowIfAny(this Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Active = sprite != null;
    }
}

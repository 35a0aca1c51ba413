namespace Shaftwell.Attic;

/// <summary>What a popup is told.</summary>
public interface IShowParameters;

/// <summary>For popups that need to know nothing.</summary>
public sealed class DefaultShowParameters : IShowParameters;

/// <summary>A popup as its manager sees it.</summary>
public interface IPopupWindow
{
    /// <summary>Raised with its id when it has appeared.</summary>
    Event<string> OnShow { get; }

    /// <summary>Raised with its id when it has gone.</summary>
    Event<string> OnHide { get; }

    string WindowID { get; }

    IShowParameters? ShowParameters { get; set; }

    void Show();

    void Hide();

    void DestroySelf();

    Vector2 GetStartPos();
}

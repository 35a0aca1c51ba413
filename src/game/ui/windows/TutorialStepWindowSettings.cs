namespace Shaftwell.Ui;

/// <summary>Which windows may not open at present.</summary>
/// <param name="BlockedWindowIds">The windows of which it speaks; none means all windows.</param>
/// <param name="BlockSelectedWindows">Whether these are blocked, or all others.</param>
internal sealed record TutorialStepWindowSettings(IReadOnlyList<Type>? BlockedWindowIds, bool BlockSelectedWindows);

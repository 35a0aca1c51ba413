using Engine.Assets;

namespace Shaftwell.Attic;

/// <summary>All popups that there are.</summary>
public sealed record PopupWindowManagerSettings(params IReadOnlyList<PopupWindowSetup> WindowSetups);

/// <param name="WindowPrefab">Makes the popup. Its name is the popup's id.</param>
public sealed record PopupWindowSetup(Template WindowPrefab);

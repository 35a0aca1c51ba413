using Shaftwell.Ui;

namespace Shaftwell.Settings;

/// <summary>Leads to the settings.</summary>
public sealed class SettingsButtonView : BaseScreenButton<SettingsWindow>;

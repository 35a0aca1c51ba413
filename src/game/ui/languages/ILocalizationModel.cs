using Wicker.Models;

namespace Shaftwell.Ui;

/// <summary>The player's choice of a language.</summary>
public interface ILocalizationModel : IModel
{
    string Language { get; set; }

    /// <summary>Whether the game speaks the language of the system instead.</summary>
    bool IsGetFromOS { get; set; }
}

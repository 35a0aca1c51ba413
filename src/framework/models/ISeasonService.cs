namespace Wicker.Models;

/// <summary>Tells in which season the scenery stands.</summary>
public interface ISeasonService
{
    /// <summary>Works the season out anew.</summary>
    void UpdateSeason();

    int GetSeason();
}

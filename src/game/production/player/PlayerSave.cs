using System.Text.Json.Serialization;
using Engine;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>The player as the file "player.save" keeps him.</summary>
public sealed class PlayerSave
{
    [JsonRequired]
    public int Level { get; set; }

    public int Exp { get; set; }

    [JsonRequired]
    public double Soft { get; set; }

    public double Hard { get; set; }

    public bool ADS { get; set; }

    public double PrestigeCurrency { get; set; }

    /// <summary>The level that was kept last, for what cannot wait until the player is restored.</summary>
    /// <returns>0 when nothing is known. Whoever restores him tells what is wrong with the file.</returns>
    public static int PeekLevel()
    {
        try
        {
            return Host.Current.Files.Peek("player.save") is { } text
                ? StoredTypes.Json.Read<PlayerSave>(text)?.Level ?? 0
                : 0;
        }
        catch (Exception)
        {
            return 0;
        }
    }
}

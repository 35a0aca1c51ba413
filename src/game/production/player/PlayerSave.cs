using System.Text.Json.Serialization;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>The player as his file keeps him.</summary>
public sealed class PlayerSave
{
    public const string FileName = "player.save";

    /// <summary>After it, no other rank can be reached.</summary>
    public const int LastRank = 30;

    [JsonRequired]
    public int Level { get; set; }

    public int Exp { get; set; }

    [JsonRequired]
    public double Soft { get; set; }

    public double Hard { get; set; }

    public bool ADS { get; set; }

    public double PrestigeCurrency { get; set; }

    /// <summary>The level that was kept last, or the nearest one that there is; 0 when nothing is known.</summary>
    public static int PeekLevel() => Math.Clamp(SaveService.Peek<PlayerSave>(FileName)?.Level ?? 0, 0, LastRank);
}

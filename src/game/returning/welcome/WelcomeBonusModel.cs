using System.Text.Json.Serialization;
using Shaftwell.Production;
using Wicker.Models;

namespace Shaftwell.Returning;

/// <summary>Remembers for which absence the player still has to be paid. Boosters make it worth more.</summary>
public sealed class WelcomeBonusModel : Model, IBoostable
{
    public BoostModifierProvider BoostProvider { get; } = new();

    public SaveDataClass SaveData { get; private set; } = new();

    /// <summary>How long he was away without having been paid.</summary>
    public float UnusedSeconds
    {
        get => SaveData.UnusedSeconds;
        set
        {
            SaveData.UnusedSeconds = value;
            Update.Raise("save");
        }
    }

    public BoostModifierProvider? GetBoost(BoosterTargets target) => target == BoosterTargets.Value ? BoostProvider : null;

    public void InitializeFromSavings(SaveDataClass save) => SaveData = save.UnusedSeconds >= 0
        ? save
        : throw new InvalidDataException($"Nobody is away for {save.UnusedSeconds} seconds.");

    /// <summary>What the file "WelcomeBonusModel.data" keeps.</summary>
    public sealed class SaveDataClass
    {
        [JsonRequired]
        public float UnusedSeconds { get; set; }
    }
}

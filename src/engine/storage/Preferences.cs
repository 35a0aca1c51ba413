using System.Text.Json;
using System.Text.Json.Serialization;
using Engine.Log;

namespace Engine.Storage;

/// <summary>
/// Small values that the game keeps on this device beside its saves. A change is on the disk by the end of its frame.
/// </summary>
public sealed class Preferences
{
    private static readonly JsonSerializerOptions Format = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        WriteIndented = true,
    };

    private readonly string path;
    private readonly Dictionary<string, Value> values;
    private bool hasChanged;

    internal Preferences(Host host)
    {
        path = Path.Combine(host.DataFolder, "preferences.json");
        values = Read();
        host.FrameEnded += Flush;
    }

    public int GetInt(string key, int otherwise = 0) => values.GetValueOrDefault(key)?.Whole ?? otherwise;

    public float GetFloat(string key, float otherwise = 0) => values.GetValueOrDefault(key)?.Number ?? otherwise;

    public string GetString(string key, string otherwise = "") => values.GetValueOrDefault(key)?.Text ?? otherwise;

    public void SetInt(string key, int value) => Set(key, new Value(Whole: value));

    public void SetFloat(string key, float value) => Set(key, new Value(Number: value));

    public void SetString(string key, string value) => Set(key, new Value(Text: value));

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key) => hasChanged |= values.Remove(key);

    public void DeleteAll()
    {
        hasChanged |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Writes what has changed at once.</summary>
    public void Flush()
    {
        if (hasChanged)
        {
            hasChanged = false;
            SafeFile.Write(path, JsonSerializer.Serialize(values, Format));
        }
    }

    private Dictionary<string, Value> Read()
    {
        if (!File.Exists(path))
        {
            return [];
        }

        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, Value>>(File.ReadAllText(path), Format)
                ?? throw new JsonException("It holds nothing.");
        }
        catch (Exception exception) when (exception is IOException or JsonException)
        {
            Journal.Error($"{path} could not be read; the game starts with its defaults", exception);
            SafeFile.SetAside(path);
            return [];
        }
    }

    private void Set(string key, Value value)
    {
        if (values.GetValueOrDefault(key) != value)
        {
            values[key] = value;
            hasChanged = true;
        }
    }

    /// <summary>One of the three: whoever asks for another type gets the default.</summary>
    private sealed record Value(int? Whole = null, float? Number = null, string? Text = null);
}

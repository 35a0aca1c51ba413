using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Storage;

/// <summary>
/// Small values that the game keeps on this device beside its saves. A change is on the disk by the end of its frame.
/// </summary>
public sealed class Preferences
{
    private static readonly JsonSerializerOptions Format = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        WriteIndented = true,
    };

    private const string FileName = "preferences.json";

    private readonly SafeFolder files;
    private Dictionary<string, Value> values = [];
    private bool hasChanged;

    internal Preferences(Host host)
    {
        // The window asks for its place before any game runs, and what can't be read is told to the log.
        using var scope = host.Enter();
        files = host.Files;
        files.Read(
            FileName,
            text => values = JsonSerializer.Deserialize<Dictionary<string, Value>>(text, Format) is { } read
                && !read.ContainsValue(new Value())
                    ? read
                    : throw new JsonException("It holds nothing."));
        host.FrameEnded.Add(HandOver);
    }

    public int GetInt(string key, int otherwise = 0) => values.GetValueOrDefault(key)?.Whole ?? otherwise;

    /// <summary>Whether it is 1: a switch is kept as a number.</summary>
    public bool GetBool(string key, bool otherwise = false) => GetInt(key, otherwise ? 1 : 0) == 1;

    public string GetString(string key, string otherwise = "") => values.GetValueOrDefault(key)?.Text ?? otherwise;

    public void SetInt(string key, int value) => Set(key, new Value(Whole: value));

    public void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public void SetString(string key, string value) => Set(key, new Value(Text: value));

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key) => hasChanged |= values.Remove(key);

    public void ClearAll()
    {
        hasChanged |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Sends what has changed to the disk without waiting for the end of the frame.</summary>
    public void Flush()
    {
        HandOver();
        files.Send();
    }

    private void HandOver()
    {
        if (hasChanged)
        {
            hasChanged = false;
            var kept = new Dictionary<string, Value>(values);
            files.Write(FileName, new Lazy<string>(() => JsonSerializer.Serialize(kept, Format)));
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

    /// <summary>One of the two: whoever asks for the other one gets the default.</summary>
    private sealed record Value(int? Whole = null, string? Text = null);
}

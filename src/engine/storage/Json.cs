using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Storage;

/// <summary>
/// How the game reads and writes documents. It writes compactly, with enumerations as numbers; it reads member names in
/// any letter case, enumerations by name or number, and texts and numbers in each other's place.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions Plain = Create();

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Plain);

    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Plain);

    internal static JsonSerializerOptions Create() => new()
    {
        AllowTrailingCommas = true,
        Converters =
        {
            new EnumConverterFactory(), new TextConverter(), new FiniteConverter<double>(), new FiniteConverter<float>(),
        },
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,

        // A record without its lists is refused here, not where somebody trips over them.
        RespectNullableAnnotations = true,
    };
}

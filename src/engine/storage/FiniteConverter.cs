using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Storage;

/// <summary>Refuses what has no end or is no number at all: a single one spoils every sum that it gets into.</summary>
internal sealed class FiniteConverter<T> : JsonConverter<T>
    where T : struct, IFloatingPoint<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.String)
        {
            return Check(T.CreateTruncating(reader.GetDouble()));
        }

        return T.TryParse(reader.GetString(), CultureInfo.InvariantCulture, out var value)
            ? Check(value)
            : throw new JsonException($"\"{reader.GetString()}\" is no number.");
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WriteRawValue(Check(value).ToString("R", CultureInfo.InvariantCulture));

    private static T Check(T value) => T.IsFinite(value) ? value : throw new JsonException($"{value} is no amount.");
}

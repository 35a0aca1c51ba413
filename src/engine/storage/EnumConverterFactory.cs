using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Storage;

/// <summary>Writes enumerations as numbers, reads them by name or number; as keys of a map they go by name.</summary>
internal sealed class EnumConverterFactory : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsEnum;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(EnumConverter<>).MakeGenericType(type))!;

    private sealed class EnumConverter<T> : JsonConverter<T>
        where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            Parse(reader.TokenType == JsonTokenType.Number ? $"{reader.GetInt32()}" : reader.GetString());

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(Convert.ToInt32(value));

        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            Parse(reader.GetString());

        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WritePropertyName(value.ToString());

        private static T Parse(string? text) =>
            Enum.TryParse<T>(text, true, out var value) && Enum.IsDefined(value)
                ? value
                : throw new JsonException($"\"{text}\" is none of {typeof(T).Name}.");
    }
}

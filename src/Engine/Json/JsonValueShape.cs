using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Writes and reads a single value: a number, a boolean, a text, or an enumeration, which is written as its number. A text that is null
/// becomes an empty one. Infinity and NaN are written as texts, because JSON has no numbers for them.
/// </summary>
internal sealed class JsonValueShape(Action<Utf8JsonWriter, object?> write, Func<JsonElement, object> read) : JsonShape
{
    /// <summary>Returns the shape for a type, or null if its values aren't single ones.</summary>
    public static JsonShape? For(Type type)
    {
        TypeCode code = Type.GetTypeCode(type); // for an enumeration, that of its underlying number
        switch (code)
        {
            case TypeCode.Boolean:
                return new JsonValueShape((writer, value) => writer.WriteBooleanValue((bool)value!), element => element.GetBoolean());
            case TypeCode.String:
                return new JsonValueShape(
                    (writer, value) => writer.WriteStringValue((string?)value ?? ""), element => element.GetString() ?? "");
            case TypeCode.Single:
                return new JsonValueShape(
                    WriteFraction, element => IsNumber(element) ? element.GetSingle() : (float)ReadNonFinite(element));
            case TypeCode.Double:
                return new JsonValueShape(WriteFraction, element => IsNumber(element) ? element.GetDouble() : ReadNonFinite(element));
            case TypeCode.Decimal:
                return new JsonValueShape((writer, value) => writer.WriteNumberValue((decimal)value!), element => element.GetDecimal());
            case TypeCode.Char:
            case TypeCode.SByte or TypeCode.Int16 or TypeCode.Int32 or TypeCode.Int64:
            case TypeCode.Byte or TypeCode.UInt16 or TypeCode.UInt32 or TypeCode.UInt64:
                return new JsonValueShape(WriteInteger, element => ReadInteger(element, type, code));
            default:
                return null;
        }
    }

    public override void Write(Utf8JsonWriter writer, object? value) => write(writer, value);

    public override void Validate(JsonElement element) => read(element); // throws if the element doesn't fit the type

    public override object Read(JsonElement element, object? present) => read(element);

    private static void WriteInteger(Utf8JsonWriter writer, object? value)
    {
        // Decimal can hold the values of all integer types. Only letters can't be converted to it by this method.
        decimal number = value is char letter ? letter : Convert.ToDecimal(value, CultureInfo.InvariantCulture);
        writer.WriteNumberValue(number);
    }

    private static object ReadInteger(JsonElement element, Type type, TypeCode code)
    {
        object widest = code == TypeCode.UInt64 ? element.GetUInt64() : element.GetInt64();
        object number = Convert.ChangeType(widest, code, CultureInfo.InvariantCulture); // throws if the type is too small for it
        return type.IsEnum ? Enum.ToObject(type, number) : number;
    }

    private static void WriteFraction(Utf8JsonWriter writer, object? value)
    {
        if (value is float single && float.IsFinite(single)) writer.WriteNumberValue(single);
        else if (value is double wide && double.IsFinite(wide)) writer.WriteNumberValue(wide);
        else writer.WriteStringValue(Convert.ToString(value, CultureInfo.InvariantCulture));
    }

    private static bool IsNumber(JsonElement element) => element.ValueKind == JsonValueKind.Number;

    private static double ReadNonFinite(JsonElement element) =>
        double.Parse(element.GetString() ?? "", CultureInfo.InvariantCulture);
}

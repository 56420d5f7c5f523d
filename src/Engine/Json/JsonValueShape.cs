using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>Writes a single value: a number, a boolean, a text, or an enumeration, which is written as its number.</summary>
internal sealed class JsonValueShape(Action<Utf8JsonWriter, object?> write, Func<JsonElement, object> read) : JsonShape
{
    /// <summary>Returns the shape for a type, or null if its values aren't single ones.</summary>
    public static JsonShape? For(Type type)
    {
        TypeCode code = Type.GetTypeCode(type); // for an enumeration, that of its underlying number
        return code switch
        {
            TypeCode.Boolean => new JsonValueShape((to, value) => to.WriteBooleanValue((bool)value!), from => from.GetBoolean()),
            TypeCode.String => new((to, value) => to.WriteStringValue((string?)value ?? ""), from => from.GetString() ?? ""),
            TypeCode.Single => new(WriteFraction, from => IsNumber(from) ? from.GetSingle() : (float)ReadNonFinite(from)),
            TypeCode.Double => new(WriteFraction, from => IsNumber(from) ? from.GetDouble() : ReadNonFinite(from)),
            TypeCode.Decimal => new((to, value) => to.WriteNumberValue((decimal)value!), from => from.GetDecimal()),
            >= TypeCode.Char and <= TypeCode.UInt64 => new(WriteInteger, from => ReadInteger(from, type, code)),
            _ => null,
        };
    }

    public override void Write(Utf8JsonWriter writer, object? value) => write(writer, value);

    public override void Validate(JsonElement element) => read(element);

    public override object Read(JsonElement element, object? present) => read(element);

    private static void WriteInteger(Utf8JsonWriter writer, object? value)
    {
        decimal number = value is char letter ? letter : Convert.ToDecimal(value, CultureInfo.InvariantCulture);
        writer.WriteNumberValue(number);
    }

    private static object ReadInteger(JsonElement element, Type type, TypeCode code)
    {
        object number = code == TypeCode.UInt64 ? element.GetUInt64() : element.GetInt64();
        object converted = Convert.ChangeType(number, code, CultureInfo.InvariantCulture);
        return type.IsEnum ? Enum.ToObject(type, converted) : converted;
    }

    // Infinity and NaN are written as texts, because JSON has no numbers for them.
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

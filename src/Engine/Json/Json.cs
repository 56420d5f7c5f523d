using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Turns the saved fields of an object into JSON and back, on any thread. Fields that refer to engine objects are left
/// out, unless these have names. The top level is always an object: wrap an array in one.
/// </summary>
public static class Json
{
    private const char BYTE_ORDER_MARK = '\uFEFF';

    /// <summary>The saved fields of <paramref name="record"/> by name. Unset text is "", an unset list [].</summary>
    public static string Write(object record, bool pretty = false)
    {
        var bytes = new ArrayBufferWriter<byte>();
        var options = new JsonWriterOptions
        {
            Indented = pretty,
            IndentSize = 4,
            NewLine = "\n",
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // never part of a web page
        };
        using (var writer = new Utf8JsonWriter(bytes, options)) JsonShape.ForRecord(record.GetType()).Write(writer, record);
        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    /// <summary>The same, with references under the names that objects are given.</summary>
    public static string Write(object record, IObjectNames names) =>
        JsonReferenceShape.WithNames(names, () => Write(record));

    /// <summary>A new object; what the text does not name stays as the constructor left it. A last comma may follow.</summary>
    /// <exception cref="JsonException">The text is malformed, or a value does not fit its field.</exception>
    public static T Read<T>(string text) => (T)ReadInto(null, typeof(T), text);

    /// <inheritdoc cref="Read{T}"/>
    public static object Read(string text, Type type) => ReadInto(null, type, text);

    /// <summary>Replaces the fields of <paramref name="record"/> that the text names, and keeps the others.</summary>
    /// <exception cref="JsonException">The text is malformed, or a value does not fit its field. Nothing has changed.</exception>
    public static void Overwrite(string text, object record) => ReadInto(record, record.GetType(), text);

    /// <inheritdoc cref="Overwrite(string, object)"/>
    /// <exception cref="FormatException">A reference leads nowhere. Some fields have changed.</exception>
    public static void Overwrite(string text, object record, IObjectNames names) =>
        JsonReferenceShape.WithNames(names, () => ReadInto(record, record.GetType(), text));

    private static object ReadInto(object? present, Type type, string text)
    {
        using var document = JsonDocument.Parse(text.TrimStart(BYTE_ORDER_MARK), new() { AllowTrailingCommas = true });
        JsonElement root = document.RootElement;
        if (root.ValueKind != JsonValueKind.Object) throw new JsonException($"A {type.Name} must be a JSON object.");

        var shape = JsonShape.ForRecord(type);
        try
        {
            shape.Validate(root);
        }
        catch (Exception misfit) when (misfit is InvalidOperationException or FormatException or OverflowException)
        {
            throw new JsonException($"A value does not fit its field in {type.Name}: {misfit.Message}", misfit);
        }
        return shape.Read(root, present)!;
    }
}

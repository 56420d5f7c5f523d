using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Writes the saved fields of an object as JSON, and reads them again. This can be done on any thread. Fields that refer to engine objects
/// are left out, unless the caller passes names for these. A single list can't be written: it has to be in a field of an object.
/// </summary>
public static class Json
{
    private const char BYTE_ORDER_MARK = '\uFEFF';

    /// <summary>
    /// Returns the saved fields of an object as JSON. A text that is null becomes "", and a list that is null becomes [].
    /// </summary>
    public static string Write(object record, bool pretty = false)
    {
        var bytes = new ArrayBufferWriter<byte>();
        var options = new JsonWriterOptions
        {
            Indented = pretty,
            IndentSize = 4,
            NewLine = "\n",
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // "unsafe" only matters in web pages
        };
        using (var writer = new Utf8JsonWriter(bytes, options)) JsonShape.ForRecord(record.GetType()).Write(writer, record);
        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    /// <summary>Returns the saved fields of an object as JSON. Fields that refer to engine objects contain the names of these.</summary>
    public static string Write(object record, IObjectNames names) =>
        JsonReferenceShape.WithNames(names, () => Write(record));

    /// <summary>
    /// Creates an object with the values from the JSON. Fields that the JSON doesn't have keep the values that the constructor has set.
    /// </summary>
    /// <exception cref="JsonException">The text is malformed, or a value does not fit its field.</exception>
    public static T Read<T>(string text) => (T)ReadInto(null, typeof(T), text);

    /// <inheritdoc cref="Read{T}"/>
    public static object Read(string text, Type type) => ReadInto(null, type, text);

    /// <summary>Sets those fields of an object that the JSON has, and leaves the others as they are.</summary>
    /// <exception cref="JsonException">The text is malformed, or a value does not fit its field. The object hasn't changed.</exception>
    public static void Overwrite(string text, object record) => ReadInto(record, record.GetType(), text);

    /// <inheritdoc cref="Overwrite(string, object)"/>
    /// <exception cref="FormatException">There is no object with one of the names. Some fields may have changed.</exception>
    public static void Overwrite(string text, object record, IObjectNames names) =>
        JsonReferenceShape.WithNames(names, () => ReadInto(record, record.GetType(), text));

    /// <param name="present">The object to change, or null to create one.</param>
    private static object ReadInto(object? present, Type type, string text)
    {
        using var document = JsonDocument.Parse(text.TrimStart(BYTE_ORDER_MARK), new() { AllowTrailingCommas = true });
        JsonElement root = document.RootElement;
        if (root.ValueKind != JsonValueKind.Object) throw new JsonException($"A {type.Name} must be a JSON object.");

        JsonShape shape = JsonShape.ForRecord(type);
        try
        {
            shape.Validate(root); // so that a misfit is found before anything has changed
        }
        catch (Exception misfit) when (misfit is InvalidOperationException or FormatException or OverflowException)
        {
            throw new JsonException($"A value does not fit its field in {type.Name}: {misfit.Message}", misfit);
        }
        return shape.Read(root, present)!;
    }
}

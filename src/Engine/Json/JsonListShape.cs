using System.Text.Json;

namespace Engine;

/// <summary>Writes an array or a list as a JSON array. When it is read, a new list with new elements replaces the old one.</summary>
/// <param name="type">The type of the whole array or list.</param>
/// <param name="elements">The shape of each element.</param>
internal sealed class JsonListShape(Type type, Type elementType, JsonShape elements) : JsonShape
{
    public override bool IsSkipped => elements.IsSkipped;

    public override void Write(Utf8JsonWriter writer, object? value)
    {
        writer.WriteStartArray();
        foreach (object? item in (IList?)value ?? Array.Empty<object>()) elements.Write(writer, item);
        writer.WriteEndArray();
    }

    public override void Validate(JsonElement element)
    {
        foreach (JsonElement item in ItemsOf(element)) elements.Validate(item);
    }

    public override object Read(JsonElement element, object? present)
    {
        JsonElement[] items = ItemsOf(element);
        var array = Array.CreateInstance(elementType, items.Length);
        for (int i = 0; i < items.Length; i++) array.SetValue(elements.Read(items[i], present: null), i);
        return type.IsArray ? array : SavedFields.NewList(type, array);
    }

    private static JsonElement[] ItemsOf(JsonElement list) =>
        list.ValueKind == JsonValueKind.Null ? [] : [.. list.EnumerateArray()];
}

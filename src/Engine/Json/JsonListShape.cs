using System.Text.Json;

namespace Engine;

/// <summary>An array or a list. Reading replaces it whole, and its records start as their constructors leave them.</summary>
internal sealed class JsonListShape(Type type, Type elementType, JsonShape elements) : JsonShape
{
    public override bool IsSkipped => elements.IsSkipped;

    public override void Write(Utf8JsonWriter writer, object? value)
    {
        writer.WriteStartArray();
        foreach (var item in (IList?)value ?? Array.Empty<object>()) elements.Write(writer, item);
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
        for (var i = 0; i < items.Length; i++) array.SetValue(elements.Read(items[i], null), i);
        return type.IsArray ? array : SavedFields.NewList(type, array);
    }

    private static JsonElement[] ItemsOf(JsonElement list) =>
        list.ValueKind == JsonValueKind.Null ? [] : [.. list.EnumerateArray()];
}

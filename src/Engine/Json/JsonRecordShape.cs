using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>A class or struct, as an object of its saved fields.</summary>
internal sealed class JsonRecordShape(Type type) : JsonShape
{
    private sealed record Member(string Key, FieldInfo Field, JsonShape Shape);

    // Found on first use, since a record may hold others of its own type.
    private readonly Lazy<Member[]> _members = new(() => [.. MembersOf(type)]);

    public override void Write(Utf8JsonWriter writer, object? value)
    {
        if (value is null)
        {
            writer.WriteNullValue();
            return;
        }
        (value as ISaveCallbacks)?.BeforeSave();
        writer.WriteStartObject();
        foreach (var (key, field, shape) in _members.Value)
        {
            writer.WritePropertyName(key);
            shape.Write(writer, field.GetValue(value));
        }
        writer.WriteEndObject();
    }

    public override void Check(JsonElement element)
    {
        if (IsNone(element)) return;
        foreach (var (member, value) in ValuesIn(element)) member.Shape.Check(value);
    }

    public override object? Read(JsonElement element, object? present)
    {
        if (IsNone(element)) return null;

        var record = present ?? Create();
        foreach (var ((_, field, shape), value) in ValuesIn(element))
            field.SetValue(record, shape.Read(value, field.GetValue(record)));
        (record as ISaveCallbacks)?.AfterLoad();
        return record;
    }

    private bool IsNone(JsonElement element) => element.ValueKind == JsonValueKind.Null && !type.IsValueType;

    private IEnumerable<(Member, JsonElement)> ValuesIn(JsonElement record)
    {
        foreach (var member in _members.Value)
            if (record.TryGetProperty(member.Key, out var value)) yield return (member, value);
    }

    private object Create() =>
        type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])?.Invoke(null)
        ?? RuntimeHelpers.GetUninitializedObject(type);

    private static IEnumerable<Member> MembersOf(Type type)
    {
        // Other programs read these files too, and know the parts of vectors and colours by small letters.
        var isPlainValue = type.Namespace == typeof(Vector2).Namespace || type == typeof(Color) || type == typeof(Rect);
        foreach (var field in SavedFields.Of(type))
        {
            var key = isPlainValue ? field.Name.ToLowerInvariant() : field.Name;
            if (Of(field.FieldType) is { } shape) yield return new(key, field, shape);
        }
    }
}

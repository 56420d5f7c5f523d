using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>A class or struct, as an object of its saved fields.</summary>
internal sealed class JsonRecordShape(Type type) : JsonShape
{
    private const BindingFlags INSTANCE = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Type[] _values =
    [
        typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Quaternion), typeof(IntVector2), typeof(IntVector3),
        typeof(Color), typeof(ByteColor), typeof(Rect), typeof(IntRect), typeof(Bounds),
    ];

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
            if (shape.IsSkipped) continue;
            writer.WritePropertyName(key);
            shape.Write(writer, field.GetValue(value));
        }
        writer.WriteEndObject();
    }

    public override void Validate(JsonElement element)
    {
        if (IsNone(element)) return;
        foreach (var (member, value) in ValuesIn(element)) member.Shape.Validate(value);
    }

    public override object? Read(JsonElement element, object? present)
    {
        if (IsNone(element)) return null;

        var record = present ?? SavedFields.NewRecord(type);
        foreach (var ((_, field, shape), value) in ValuesIn(element))
            field.SetValue(record, shape.Read(value, field.GetValue(record)));
        (record as ISaveCallbacks)?.AfterLoad();
        return record;
    }

    private bool IsNone(JsonElement element) => element.ValueKind == JsonValueKind.Null && !type.IsValueType;

    private IEnumerable<(Member, JsonElement)> ValuesIn(JsonElement record)
    {
        foreach (Member member in _members.Value)
            if (!member.Shape.IsSkipped && record.TryGetProperty(member.Key, out JsonElement value)) yield return (member, value);
    }

    private static IEnumerable<Member> MembersOf(Type type)
    {
        // Vectors, colours and the like go by their parts, in small letters: other programs read these files too.
        var isValue = _values.Contains(type);
        foreach (FieldInfo field in isValue ? type.GetFields(INSTANCE) : SavedFields.Of(type))
        {
            if (ForField(field.FieldType) is { } shape) yield return new(isValue ? PartName(field) : field.Name, field, shape);
        }
    }

    // The field behind a property is named after it, in angle brackets.
    private static string PartName(FieldInfo field) => field.Name.TrimStart('<').Split('>')[0].ToLowerInvariant();
}

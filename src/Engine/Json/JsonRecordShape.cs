using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Writes a class or struct as a JSON object with its saved fields (<see cref="SavedFields"/>). When it is read, fields that the JSON
/// doesn't have keep their values.
/// </summary>
internal sealed class JsonRecordShape(Type type) : JsonShape
{
    private const BindingFlags INSTANCE = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    // Their parts, such as x and y, are written with small letters, because other programs read some of these files.
    private static readonly Type[] _typesWithSmallLetters =
    [
        typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Quaternion), typeof(IntVector2), typeof(IntVector3),
        typeof(Color), typeof(ByteColor), typeof(Rect), typeof(IntRect), typeof(Bounds),
    ];

    // The members are looked up when they are first needed. In the constructor, this would never end for a record that can contain another
    // one of its own type.
    private readonly Lazy<Member[]> _members = new(() => [.. MembersOf(type)]);

    private sealed record Member(string Key, FieldInfo Field, JsonShape Shape);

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
        if (MeansNull(element)) return;
        foreach (var (member, value) in ValuesIn(element)) member.Shape.Validate(value);
    }

    public override object? Read(JsonElement element, object? present)
    {
        if (MeansNull(element)) return null;

        object record = present ?? SavedFields.NewRecord(type);
        foreach (var ((_, field, shape), value) in ValuesIn(element))
            field.SetValue(record, shape.Read(value, field.GetValue(record)));
        (record as ISaveCallbacks)?.AfterLoad();
        return record;
    }

    private bool MeansNull(JsonElement element) => element.ValueKind == JsonValueKind.Null && !type.IsValueType;

    /// <summary>Returns those members that the JSON contains, with their values.</summary>
    private IEnumerable<(Member, JsonElement)> ValuesIn(JsonElement record)
    {
        foreach (Member member in _members.Value)
        {
            if (!member.Shape.IsSkipped && record.TryGetProperty(member.Key, out JsonElement value)) yield return (member, value);
        }
    }

    private static IEnumerable<Member> MembersOf(Type type)
    {
        bool hasSmallLetters = _typesWithSmallLetters.Contains(type);
        foreach (FieldInfo field in hasSmallLetters ? type.GetFields(INSTANCE) : SavedFields.Of(type))
        {
            string key = hasSmallLetters ? PartName(field).ToLowerInvariant() : field.Name;
            if (ForField(field.FieldType) is { } shape) yield return new(key, field, shape);
        }
    }

    // The compiler stores the property X in a field with the name "<X>k__BackingField".
    private static string PartName(FieldInfo field) => field.Name.TrimStart('<').Split('>')[0];
}

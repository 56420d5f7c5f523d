using System.Collections.Concurrent;
using System.Text.Json;

namespace Engine;

/// <summary>How the values of one type look in JSON.</summary>
internal abstract class JsonShape
{
    private static readonly ConcurrentDictionary<Type, JsonShape?> _shapes = new();
    private static readonly ConcurrentDictionary<Type, JsonShape> _records = new();

    /// <summary>The shape of a field; none for one that no text can hold.</summary>
    public static JsonShape? ForField(Type type) => _shapes.GetOrAdd(type, Choose);

    public static JsonShape ForRecord(Type type) => _records.GetOrAdd(type, static type => new JsonRecordShape(type));

    /// <summary>Whether fields of this shape are passed over just now.</summary>
    public virtual bool IsSkipped => false;

    public abstract void Write(Utf8JsonWriter writer, object? value);

    /// <summary>Throws whatever reading would, but changes no object.</summary>
    public abstract void Validate(JsonElement element);

    /// <summary>The value that replaces <paramref name="present"/>; a record is filled in place.</summary>
    public abstract object? Read(JsonElement element, object? present);

    private static JsonShape? Choose(Type type)
    {
        if (type.IsAssignableTo(typeof(Object))) return new JsonReferenceShape(type);
        if (SavedFields.ElementTypeOf(type) is { } element)
            return ForField(element) is { } shape ? new JsonListShape(type, element, shape) : null;
        return JsonValueShape.For(type) ?? ForRecord(type);
    }
}

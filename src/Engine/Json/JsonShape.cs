using System.Collections.Concurrent;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Writes and reads values of one type as JSON. <see cref="Json"/> uses one for each type of field: a single value, a list, a record with
/// fields of its own, or a reference to an engine object.
/// </summary>
internal abstract class JsonShape
{
    private static readonly ConcurrentDictionary<Type, JsonShape?> _fieldShapes = new();
    private static readonly ConcurrentDictionary<Type, JsonShape> _recordShapes = new();

    /// <summary>Returns the shape for fields of a type, or null if JSON can't contain its values.</summary>
    public static JsonShape? ForField(Type type) => _fieldShapes.GetOrAdd(type, CreateForField);

    /// <summary>
    /// Returns the shape for a whole object that is written with its fields. An engine object, too, is written so if it is the one to which
    /// <see cref="Json"/> was applied. In a field, <see cref="ForField"/> makes it a reference.
    /// </summary>
    public static JsonShape ForRecord(Type type) => _recordShapes.GetOrAdd(type, static type => new JsonRecordShape(type));

    /// <summary>Whether fields of this type are left out at the moment. Only references are, if objects have no names.</summary>
    public virtual bool IsSkipped => false;

    public abstract void Write(Utf8JsonWriter writer, object? value);

    /// <summary>Throws the exception that <see cref="Read"/> would throw, but changes nothing.</summary>
    public abstract void Validate(JsonElement element);

    /// <summary>Returns the value of a field.</summary>
    /// <param name="present">The present value of the field. A record is changed and returned, all other values are replaced.</param>
    public abstract object? Read(JsonElement element, object? present);

    private static JsonShape? CreateForField(Type type)
    {
        if (type.IsAssignableTo(typeof(Object))) return new JsonReferenceShape(type);
        if (SavedFields.ElementTypeOf(type) is { } elementType)
        {
            JsonShape? elements = ForField(elementType);
            return elements is null ? null : new JsonListShape(type, elementType, elements);
        }
        return JsonValueShape.For(type) ?? ForRecord(type);
    }
}

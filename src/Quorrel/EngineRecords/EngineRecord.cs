namespace Quorrel;

/// <summary>
/// Helps the serializers of the engine's own types, such as <see cref="BoxCollider2DSerializer"/>. Each of them writes the properties of an
/// object as fields, and reads them again. Every field has an id, which is the same in both methods. Saves of earlier versions contain
/// these ids, so an id must never change or get another meaning. A new field needs a new id. If a record has no field for a property, the
/// object keeps the property's default value.
/// </summary>
internal static class EngineRecord
{
    public static void Register<T>(ObjectSerializeDelegate serialize, ObjectDeserializeDelegate deserialize) =>
        SerializationMappings.RegisterObjectSerializeDeserializeMethods(serialize, deserialize, typeof(T));

    /// <summary>Reads the id of the next field. Its value must be read or ignored next.</summary>
    public static int ReadFieldId(this SerializationReader reader) => reader.ReadInt();

    /// <summary>Writes a field without a value, and only if the flag is set. So this takes less space than a bool field.</summary>
    public static void WriteFlag(this SerializationWriter writer, int id, bool isSet)
    {
        if (isSet) writer.WriteEmptyField(id);
    }

    /// <summary>
    /// Reads a field that <see cref="WriteFlag"/> has written. It always returns true, because there is no field if the flag is not set.
    /// </summary>
    public static bool ReadFlag(this SerializationReader reader)
    {
        reader.OfsetPosition(sizeof(int)); // the length, which is 0
        return true;
    }

    /// <summary>Reads a field that refers to an object, and returns this object.</summary>
    public static T? ReadReference<T>(this DeserializationTree tree) where T : Object =>
        tree.DeserializeObject<T>(DeserializeLoadFlags.DependencyLoad);

    /// <summary>Reads a field that refers to several objects, and returns these objects.</summary>
    public static T?[] ReadReferences<T>(this DeserializationTree tree) where T : Object =>
        tree.DeserializeArrayObject<T>(DeserializeLoadFlags.DependencyLoad) ?? [];
}

namespace Quorrel;

/// <summary>
/// What the records of the engine's own types share. Their fields have small ids of their own, and a field that is absent
/// leaves the property as a new component has it.
/// </summary>
internal static class EngineRecord
{
    public static void Register<T>(ObjectSerializeDelegate serialize, ObjectDeserializeDelegate deserialize) =>
        SerializationMappings.RegisterObjectSerializeDeserializeMethods(serialize, deserialize, typeof(T));

    /// <summary>Passes over the length word of an empty field, which says all by being there.</summary>
    public static void SkipFlag(this SerializationReader reader) => reader.OfsetPosition(sizeof(int));

    public static T? ReadReference<T>(this DeserializationTree tree) where T : Object =>
        tree.DeserializeObject<T>(DeserializeLoadFlags.DependencyLoad);

    public static T?[] ReadReferences<T>(this DeserializationTree tree) where T : Object =>
        tree.DeserializeArrayObject<T>(DeserializeLoadFlags.DependencyLoad) ?? [];
}

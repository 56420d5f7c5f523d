using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>
/// Writes and reads structs that a saved object has in its fields. Each is stored as its length in bytes and its own fields. An array or a
/// list begins with the number of its elements.
/// </summary>
public static class StructSerialization<T> where T : struct
{
    /// <summary>Writes the fields of one struct.</summary>
    public delegate void StructSerializer(T instance, SerializationTree serializationTree);

    /// <summary>Creates a struct from the fields that lie before the position <paramref name="end"/>.</summary>
    public delegate T StructDeserializer(DeserializationTree deserializationTree, int end);

    public static void Serialize(int fieldHash, T instance, SerializationTree serializationTree, StructSerializer serializer)
    {
        serializationTree.writer.WriteInt(fieldHash);
        WriteOne(instance, serializationTree, serializer);
    }

    public static void SerializeArray(int fieldHash, T[]? objects, SerializationTree tree, StructSerializer serializer)
    {
        if (objects is null) tree.writer.WriteNullField(fieldHash);
        else WriteAll(fieldHash, objects, tree, serializer);
    }

    public static void SerializeList(int fieldHash, List<T>? objects, SerializationTree tree, StructSerializer serializer)
    {
        if (objects is null) tree.writer.WriteNullField(fieldHash);
        else WriteAll(fieldHash, CollectionsMarshal.AsSpan(objects), tree, serializer);
    }

    public static T Deserialize(DeserializationTree deserializationTree, StructDeserializer deserializer)
    {
        int length = deserializationTree.reader.ReadLengthOrNull();
        if (length == SerializationReader.NULL_LENGTH) return default;
        using SerializationReader.Scope value = deserializationTree.reader.BeginNested(length);
        return deserializer(deserializationTree, value.End);
    }

    public static T[]? DeserializeArray(DeserializationTree tree, StructDeserializer deserializer)
    {
        int length = tree.reader.ReadLengthOrNull();
        if (length == SerializationReader.NULL_LENGTH) return null;
        using SerializationReader.Scope field = tree.reader.BeginNested(length);
        int count = tree.reader.ReadCount(sizeof(int)); // each element takes at least the bytes of its length
        var values = new T[count];
        for (int i = 0; i < count; i++) values[i] = Deserialize(tree, deserializer);
        return values;
    }

    public static List<T>? DeserializeList(DeserializationTree tree, StructDeserializer deserializer) =>
        DeserializeArray(tree, deserializer) is { } values ? ListMeta<T>.Adopt(values) : null;

    private static void WriteAll(int fieldHash, ReadOnlySpan<T> values, SerializationTree tree, StructSerializer serializer)
    {
        int start = tree.writer.BeginObject(); // leaves room for the id and the length, which EndObject writes
        tree.writer.WriteInt(values.Length);
        foreach (T value in values) WriteOne(value, tree, serializer);
        tree.writer.EndObject(fieldHash, start);
    }

    private static void WriteOne(T value, SerializationTree tree, StructSerializer serializer)
    {
        int start = tree.writer.BeginLengthTracker();
        serializer(value, tree);
        tree.writer.EndLengthTracker(start);
    }
}

/*
 * Writes objects of a class that isn't an engine object as fields of a record, and reads them
 * back. The caller's delegates handle the fields of a value, while this code adds the lengths,
 * counts and null marks around them. Single values and elements share one framing, so each write
 * method has to be matched by its read counterpart. Lists have the same format as arrays.
 */
using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>Frames plain objects, which may be null, inside a record: one, or [count] and each behind its length.</summary>
public static class ClassSerialization<T> where T : class
{
    /// <summary>Writes the value's fields, without a header.</summary>
    public delegate void ClassSerializer(T instance, SerializationTree serializationTree);

    /// <summary>Makes a value of the fields up to <paramref name="end"/>.</summary>
    public delegate T ClassDeserializer(DeserializationTree deserializationTree, int end);

    public static void Serialize(int fieldHash, T? instance, SerializationTree serializationTree, ClassSerializer serializer)
    {
        serializationTree.writer.WriteInt(fieldHash);
        WriteValue(instance, serializationTree, serializer);
    }

    public static void SerializeArray(int fieldHash, T?[]? objects, SerializationTree tree, ClassSerializer serializer)
    {
        if (objects is null) tree.writer.WriteNullField(fieldHash);
        else WriteValues(fieldHash, objects, tree, serializer);
    }

    /// <summary>
    /// The span is a view of the list's own storage, so the serializer must not add or remove items
    /// of this list.
    /// </summary>
    public static void SerializeList(int fieldHash, List<T>? objects, SerializationTree tree, ClassSerializer serializer)
    {
        if (objects is null) tree.writer.WriteNullField(fieldHash);
        else WriteValues(fieldHash, CollectionsMarshal.AsSpan(objects), tree, serializer);
    }

    /// <summary>
    /// Reads no field hash, so the caller must be past it already. Elements have none, which lets
    /// DeserializeArray use this method for them too.
    /// </summary>
    public static T? Deserialize(DeserializationTree deserializationTree, ClassDeserializer deserializer)
    {
        int length = deserializationTree.reader.ReadLengthOrNull();
        if (length == SerializationReader.NULL_LENGTH) return null;
        using SerializationReader.Scope value = deserializationTree.reader.BeginNested(length);
        return deserializer(deserializationTree, value.End);
    }

    public static T[]? DeserializeArray(DeserializationTree tree, ClassDeserializer deserializer)
    {
        int length = tree.reader.ReadLengthOrNull();
        if (length == SerializationReader.NULL_LENGTH) return null;
        using SerializationReader.Scope field = tree.reader.BeginNested(length);
        // Even a null element takes up an int, its null mark, so this size limits which counts are
        // plausible before the array is created.
        var values = new T[tree.reader.ReadCount(sizeof(int))];
        // The array can contain nulls despite its type, because null elements keep their places.
        for (int i = 0; i < values.Length; i++) values[i] = Deserialize(tree, deserializer)!;
        return values;
    }

    public static List<T>? DeserializeList(DeserializationTree tree, ClassDeserializer deserializer) =>
        DeserializeArray(tree, deserializer) is { } values ? ListMeta<T>.Adopt(values) : null;

    /// <summary>
    /// For [a, null] the content is: 2, the length of a, the fields of a, NULL_LENGTH.
    /// </summary>
    private static void WriteValues(int fieldHash, ReadOnlySpan<T?> values, SerializationTree tree, ClassSerializer serializer)
    {
        int start = tree.writer.BeginObject();
        tree.writer.WriteInt(values.Length);
        foreach (T? value in values) WriteValue(value, tree, serializer);
        tree.writer.EndObject(fieldHash, start);
    }

    private static void WriteValue(T? value, SerializationTree tree, ClassSerializer serializer)
    {
        if (value is null)
        {
            tree.writer.WriteInt(SerializationWriter.NULL_LENGTH);
            return;
        }

        // The length is known only once the serializer has run, so the start is kept until then.
        int start = tree.writer.BeginLengthTracker();
        serializer(value, tree);
        tree.writer.EndLengthTracker(start);
    }
}

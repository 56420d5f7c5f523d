using System.Runtime.InteropServices;

namespace Quorrel;

// Writes arrays and lists of plain values. Both give the same bytes, so an array can be read as a list, and a list as an array.
public sealed partial class SerializationWriter
{
    public void WriteUnsafeArray<T>(T[]? array) where T : unmanaged => PutBlock<T>(array, array is null);

    public void WriteUnsafeList<T>(List<T>? list) where T : unmanaged =>
        PutBlock<T>(CollectionsMarshal.AsSpan(list), list is null);

    public void WriteByteArray(byte[]? array) => WriteUnsafeArray(array);
    public void WriteIntArray(int[]? array) => WriteUnsafeArray(array);
    public void WriteIntList(List<int>? list) => WriteUnsafeList(list);

    public void WriteEmptyArrayField(int hash) => WriteEmptyField(hash);

    /// <summary>Writes an array as one block of memory.</summary>
    public void WriteUnsafeArrayField<T>(int hash, T[]? array) where T : unmanaged =>
        PutBlockField<T>(hash, array, array is null);

    public void WriteUnsafeListField<T>(int hash, List<T>? list) where T : unmanaged =>
        PutBlockField<T>(hash, CollectionsMarshal.AsSpan(list), list is null);

    public void WriteBoolArrayField(int hash, bool[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteByteArrayField(int hash, byte[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteSByteArrayField(int hash, sbyte[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteCharArrayField(int hash, char[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteShortArrayField(int hash, short[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteUShortArrayField(int hash, ushort[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteIntArrayField(int hash, int[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteUIntArrayField(int hash, uint[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteLongArrayField(int hash, long[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteULongArrayField(int hash, ulong[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteFloatArrayField(int hash, float[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteDoubleArrayField(int hash, double[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteVector2ArrayField(int hash, Vector2[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteVector2IntArrayField(int hash, IntVector2[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteVector3ArrayField(int hash, Vector3[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteVector3IntArrayField(int hash, IntVector3[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteVector4ArrayField(int hash, Vector4[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteQuaternionArrayField(int hash, Quaternion[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteColorArrayField(int hash, Color[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteColor32ArrayField(int hash, ByteColor[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteRectArrayField(int hash, Rect[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteRectIntArrayField(int hash, IntRect[]? array) => WriteUnsafeArrayField(hash, array);
    public void WriteEnumArrayField<T>(int hash, T[]? array) where T : unmanaged, Enum => WriteUnsafeArrayField(hash, array);

    public void WriteBoolListField(int hash, List<bool>? list) => WriteUnsafeListField(hash, list);
    public void WriteByteListField(int hash, List<byte>? list) => WriteUnsafeListField(hash, list);
    public void WriteSByteListField(int hash, List<sbyte>? list) => WriteUnsafeListField(hash, list);
    public void WriteCharListField(int hash, List<char>? list) => WriteUnsafeListField(hash, list);
    public void WriteShortListField(int hash, List<short>? list) => WriteUnsafeListField(hash, list);
    public void WriteUShortListField(int hash, List<ushort>? list) => WriteUnsafeListField(hash, list);
    public void WriteIntListField(int hash, List<int>? list) => WriteUnsafeListField(hash, list);
    public void WriteUIntListField(int hash, List<uint>? list) => WriteUnsafeListField(hash, list);
    public void WriteLongListField(int hash, List<long>? list) => WriteUnsafeListField(hash, list);
    public void WriteULongListField(int hash, List<ulong>? list) => WriteUnsafeListField(hash, list);
    public void WriteFloatListField(int hash, List<float>? list) => WriteUnsafeListField(hash, list);
    public void WriteDoubleListField(int hash, List<double>? list) => WriteUnsafeListField(hash, list);
    public void WriteVector2ListField(int hash, List<Vector2>? list) => WriteUnsafeListField(hash, list);
    public void WriteVector2IntListField(int hash, List<IntVector2>? list) => WriteUnsafeListField(hash, list);
    public void WriteVector3ListField(int hash, List<Vector3>? list) => WriteUnsafeListField(hash, list);
    public void WriteVector3IntListField(int hash, List<IntVector3>? list) => WriteUnsafeListField(hash, list);
    public void WriteVector4ListField(int hash, List<Vector4>? list) => WriteUnsafeListField(hash, list);
    public void WriteQuaternionListField(int hash, List<Quaternion>? list) => WriteUnsafeListField(hash, list);
    public void WriteColorListField(int hash, List<Color>? list) => WriteUnsafeListField(hash, list);
    public void WriteColor32ListField(int hash, List<ByteColor>? list) => WriteUnsafeListField(hash, list);
    public void WriteRectListField(int hash, List<Rect>? list) => WriteUnsafeListField(hash, list);
    public void WriteRectIntListField(int hash, List<IntRect>? list) => WriteUnsafeListField(hash, list);

    public void WriteDecimalArrayField(int hash, decimal[]? array) =>
        WriteUnsafeArrayField(hash, array is null ? null : Array.ConvertAll(array, StoredDecimal.From));

    public void WriteDecimalListField(int hash, List<decimal>? list) =>
        WriteUnsafeListField(hash, list?.ConvertAll(StoredDecimal.From));

    /// <summary>
    /// Writes the number of texts, and each text behind its number of characters. A text that is null is read back as an empty one.
    /// </summary>
    public void WriteStringArrayField(int hash, string?[]? stringArray) => PutTextsField(hash, stringArray, stringArray is null);

    public void WriteStringListField(int hash, List<string>? stringList) =>
        PutTextsField(hash, CollectionsMarshal.AsSpan(stringList), stringList is null);

    private void PutTextsField(int hash, ReadOnlySpan<string?> texts, bool isNull)
    {
        if (texts.IsEmpty)
        {
            WriteHashAndLength(hash, isNull ? NULL_LENGTH : 0);
            return;
        }

        int start = BeginObject();
        WriteInt(texts.Length);
        foreach (string? text in texts)
        {
            ReadOnlySpan<byte> bytes = MemoryMarshal.AsBytes(text.AsSpan());
            WriteInt(bytes.Length / sizeof(char));
            bytes.CopyTo(Reserve(bytes.Length));
        }
        EndObject(hash, start);
    }
}

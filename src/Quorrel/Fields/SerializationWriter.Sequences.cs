using System.Runtime.InteropServices;

namespace Quorrel;

// Writes arrays and lists of plain values. Both give the same bytes, so an array can be read as a list, and a list as an array. There is a
// method for each type, because the code that is generated for saved types calls them by these names.
public sealed partial class SerializationWriter
{
    public void WriteUnsafeArray<T>(T[]? array) where T : unmanaged => PutBlock<T>(array, array is null);

    public void WriteUnsafeList<T>(List<T>? list) where T : unmanaged =>
        PutBlock<T>(CollectionsMarshal.AsSpan(list), list is null);

    public void WriteByteArray(byte[]? array) => WriteUnsafeArray(array);
    public void WriteIntArray(int[]? array) => WriteUnsafeArray(array);
    public void WriteIntList(List<int>? list) => WriteUnsafeList(list);

    public void WriteEmptyArrayField(int fieldId) => WriteEmptyField(fieldId);

    /// <summary>Writes an array as one block of memory.</summary>
    public void WriteUnsafeArrayField<T>(int fieldId, T[]? array) where T : unmanaged =>
        PutBlockField<T>(fieldId, array, array is null);

    public void WriteUnsafeListField<T>(int fieldId, List<T>? list) where T : unmanaged =>
        PutBlockField<T>(fieldId, CollectionsMarshal.AsSpan(list), list is null);

    public void WriteBoolArrayField(int fieldId, bool[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteByteArrayField(int fieldId, byte[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteSByteArrayField(int fieldId, sbyte[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteCharArrayField(int fieldId, char[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteShortArrayField(int fieldId, short[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteUShortArrayField(int fieldId, ushort[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteIntArrayField(int fieldId, int[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteUIntArrayField(int fieldId, uint[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteLongArrayField(int fieldId, long[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteULongArrayField(int fieldId, ulong[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteFloatArrayField(int fieldId, float[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteDoubleArrayField(int fieldId, double[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteVector2ArrayField(int fieldId, Vector2[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteVector2IntArrayField(int fieldId, IntVector2[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteVector3ArrayField(int fieldId, Vector3[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteVector3IntArrayField(int fieldId, IntVector3[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteVector4ArrayField(int fieldId, Vector4[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteQuaternionArrayField(int fieldId, Quaternion[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteColorArrayField(int fieldId, Color[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteColor32ArrayField(int fieldId, ByteColor[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteRectArrayField(int fieldId, Rect[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteRectIntArrayField(int fieldId, IntRect[]? array) => WriteUnsafeArrayField(fieldId, array);
    public void WriteEnumArrayField<T>(int fieldId, T[]? array) where T : unmanaged, Enum => WriteUnsafeArrayField(fieldId, array);

    public void WriteBoolListField(int fieldId, List<bool>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteByteListField(int fieldId, List<byte>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteSByteListField(int fieldId, List<sbyte>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteCharListField(int fieldId, List<char>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteShortListField(int fieldId, List<short>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteUShortListField(int fieldId, List<ushort>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteIntListField(int fieldId, List<int>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteUIntListField(int fieldId, List<uint>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteLongListField(int fieldId, List<long>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteULongListField(int fieldId, List<ulong>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteFloatListField(int fieldId, List<float>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteDoubleListField(int fieldId, List<double>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteVector2ListField(int fieldId, List<Vector2>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteVector2IntListField(int fieldId, List<IntVector2>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteVector3ListField(int fieldId, List<Vector3>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteVector3IntListField(int fieldId, List<IntVector3>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteVector4ListField(int fieldId, List<Vector4>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteQuaternionListField(int fieldId, List<Quaternion>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteColorListField(int fieldId, List<Color>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteColor32ListField(int fieldId, List<ByteColor>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteRectListField(int fieldId, List<Rect>? list) => WriteUnsafeListField(fieldId, list);
    public void WriteRectIntListField(int fieldId, List<IntRect>? list) => WriteUnsafeListField(fieldId, list);

    public void WriteDecimalArrayField(int fieldId, decimal[]? array) =>
        WriteUnsafeArrayField(fieldId, array is null ? null : Array.ConvertAll(array, StoredDecimal.From));

    public void WriteDecimalListField(int fieldId, List<decimal>? list) =>
        WriteUnsafeListField(fieldId, list?.ConvertAll(StoredDecimal.From));

    /// <summary>
    /// Writes the number of texts, and each text behind its number of characters. An array that is null is read back as null, but a text in
    /// it that is null as an empty one.
    /// </summary>
    public void WriteStringArrayField(int fieldId, string?[]? stringArray) => PutTextsField(fieldId, stringArray, stringArray is null);

    public void WriteStringListField(int fieldId, List<string>? texts) =>
        PutTextsField(fieldId, CollectionsMarshal.AsSpan(texts), texts is null);

    /// <param name="isNull">Whether the array or list is null. The span can't tell: it is empty then.</param>
    private void PutTextsField(int fieldId, ReadOnlySpan<string?> texts, bool isNull)
    {
        if (texts.IsEmpty)
        {
            WriteHashAndLength(fieldId, isNull ? NULL_LENGTH : 0);
            return;
        }

        int start = BeginObject();
        WriteInt(texts.Length);
        foreach (string? text in texts)
        {
            WriteInt(text?.Length ?? 0);
            ReadOnlySpan<byte> bytes = MemoryMarshal.AsBytes(text.AsSpan());
            bytes.CopyTo(Reserve(bytes.Length));
        }
        EndObject(fieldId, start);
    }
}

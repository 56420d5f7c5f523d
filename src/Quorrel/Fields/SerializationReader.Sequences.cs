/*
 * Reads arrays and lists from the reader's current position, which every read moves on. Arrays of
 * unmanaged types are copied as one block by ReadUnsafeArrayField, and the typed methods and the
 * list versions build on it. Decimals take the same path as StoredDecimal and are converted
 * afterwards. Texts differ in length, so ReadStringArrayField reads them one by one inside a
 * nested scope. A stored null comes back as null and stays distinct from an empty array or list.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorrel;

// Reads arrays and lists of plain values, from their length on. So these methods also read an array that is no field, and has no id.
public sealed partial class SerializationReader
{
    /// <summary>Reads an array as one block of memory.</summary>
    public T[]? ReadUnsafeArrayField<T>() where T : unmanaged
    {
        // The size of one element is passed in because the result is a number of elements, not of
        // bytes. NULL_LENGTH stands for a null array and must be checked before the array is
        // created.
        int count = ReadElementCountOrNull(Unsafe.SizeOf<T>());
        if (count == NULL_LENGTH) return null;
        var array = new T[count];
        // This is a view of the array's own memory, so copying into it fills the elements
        // directly. The saved bytes must therefore match the memory layout of T: reordering or
        // resizing the fields of a struct that is read this way changes what existing saves mean.
        Span<byte> content = MemoryMarshal.AsBytes(array.AsSpan());
        // Takes exactly the bytes of the elements: three ints need 3 * 4 = 12. With no elements,
        // it takes 0 bytes and the empty array is returned.
        Take(content.Length).CopyTo(content);
        return array;
    }

    /// <summary>
    /// The pattern matches any array that isn't null, also an empty one, so only a stored null
    /// gives a null list.
    /// </summary>
    public List<T>? ReadUnsafeListField<T>() where T : unmanaged =>
        ReadUnsafeArrayField<T>() is { } array ? ListMeta<T>.Adopt(array) : null;

    /// <summary>
    /// FieldMethods finds these methods by reflection: the name must end in "Field", there must be
    /// no parameters, and the return type is the key. Renaming one can remove it from the look-up,
    /// and a second method that returns bool[] would make building the dictionary throw.
    /// </summary>
    public bool[]? ReadBoolArrayField() => ReadUnsafeArrayField<bool>();
    public byte[]? ReadByteArrayField() => ReadUnsafeArrayField<byte>();
    public sbyte[]? ReadSByteArrayField() => ReadUnsafeArrayField<sbyte>();
    public char[]? ReadCharArrayField() => ReadUnsafeArrayField<char>();
    public short[]? ReadShortArrayField() => ReadUnsafeArrayField<short>();
    public ushort[]? ReadUShortArrayField() => ReadUnsafeArrayField<ushort>();
    public int[]? ReadIntArrayField() => ReadUnsafeArrayField<int>();
    public uint[]? ReadUIntArrayField() => ReadUnsafeArrayField<uint>();
    public long[]? ReadLongArrayField() => ReadUnsafeArrayField<long>();
    public ulong[]? ReadULongArrayField() => ReadUnsafeArrayField<ulong>();
    public float[]? ReadFloatArrayField() => ReadUnsafeArrayField<float>();
    public double[]? ReadDoubleArrayField() => ReadUnsafeArrayField<double>();
    public Vector2[]? ReadVector2ArrayField() => ReadUnsafeArrayField<Vector2>();
    public IntVector2[]? ReadVector2IntArrayField() => ReadUnsafeArrayField<IntVector2>();
    public Vector3[]? ReadVector3ArrayField() => ReadUnsafeArrayField<Vector3>();
    public IntVector3[]? ReadVector3IntArrayField() => ReadUnsafeArrayField<IntVector3>();
    public Vector4[]? ReadVector4ArrayField() => ReadUnsafeArrayField<Vector4>();
    public Quaternion[]? ReadQuaternionArrayField() => ReadUnsafeArrayField<Quaternion>();
    public Color[]? ReadColorArrayField() => ReadUnsafeArrayField<Color>();
    public ByteColor[]? ReadColor32ArrayField() => ReadUnsafeArrayField<ByteColor>();
    public Rect[]? ReadRectArrayField() => ReadUnsafeArrayField<Rect>();
    public IntRect[]? ReadRectIntArrayField() => ReadUnsafeArrayField<IntRect>();
    /// <summary>
    /// An element takes the size of the enum's underlying type, for instance 1 byte if that is
    /// byte. Single enum values, such as the modes of an animator, are saved as ints instead.
    /// </summary>
    public T[]? ReadEnumArrayField<T>() where T : unmanaged, Enum => ReadUnsafeArrayField<T>();

    /// <summary>
    /// A list is read from the same bytes as an array with the same elements, so a change to the
    /// array format affects both.
    /// </summary>
    public List<bool>? ReadBoolListField() => ReadUnsafeListField<bool>();
    public List<byte>? ReadByteListField() => ReadUnsafeListField<byte>();
    public List<sbyte>? ReadSByteListField() => ReadUnsafeListField<sbyte>();
    public List<char>? ReadCharListField() => ReadUnsafeListField<char>();
    public List<short>? ReadShortListField() => ReadUnsafeListField<short>();
    public List<ushort>? ReadUShortListField() => ReadUnsafeListField<ushort>();
    public List<int>? ReadIntListField() => ReadUnsafeListField<int>();
    public List<uint>? ReadUIntListField() => ReadUnsafeListField<uint>();
    public List<long>? ReadLongListField() => ReadUnsafeListField<long>();
    public List<ulong>? ReadULongListField() => ReadUnsafeListField<ulong>();
    public List<float>? ReadFloatListField() => ReadUnsafeListField<float>();
    public List<double>? ReadDoubleListField() => ReadUnsafeListField<double>();
    public List<Vector2>? ReadVector2ListField() => ReadUnsafeListField<Vector2>();
    public List<IntVector2>? ReadVector2IntListField() => ReadUnsafeListField<IntVector2>();
    public List<Vector3>? ReadVector3ListField() => ReadUnsafeListField<Vector3>();
    public List<IntVector3>? ReadVector3IntListField() => ReadUnsafeListField<IntVector3>();
    public List<Vector4>? ReadVector4ListField() => ReadUnsafeListField<Vector4>();
    public List<Quaternion>? ReadQuaternionListField() => ReadUnsafeListField<Quaternion>();
    public List<Color>? ReadColorListField() => ReadUnsafeListField<Color>();
    public List<ByteColor>? ReadColor32ListField() => ReadUnsafeListField<ByteColor>();
    public List<Rect>? ReadRectListField() => ReadUnsafeListField<Rect>();
    public List<IntRect>? ReadRectIntListField() => ReadUnsafeListField<IntRect>();

    /// <summary>
    /// The block holds StoredDecimal values, whose layout decides the format. Each one is converted
    /// after the whole block is read.
    /// </summary>
    public decimal[]? ReadDecimalArrayField() =>
        ReadUnsafeArrayField<StoredDecimal>() is { } stored ? Array.ConvertAll(stored, each => each.ToDecimal()) : null;

    public List<decimal>? ReadDecimalListField() => ReadUnsafeListField<StoredDecimal>()?.ConvertAll(each => each.ToDecimal());

    public string[]? ReadStringArrayField()
    {
        int length = ReadLengthOrNull();
        if (length == NULL_LENGTH) return null;
        // A field of length 0 has no count behind it, so reading one here would run into whatever
        // follows.
        if (length == 0) return [];

        using Scope field = BeginNested(length);
        // The texts "ab" and "" take 16 bytes: 4 for the count, 4 for the first length, 2 * 2 for
        // its characters, and 4 for the second length.
        int count = ReadCount(sizeof(int)); // each text takes at least the bytes of its length
        var texts = new string[count];
        for (int i = 0; i < count; i++)
        {
            // The length counts characters, not bytes. A negative one is treated as 0, so that
            // text takes no bytes of its own.
            int characters = Math.Max(ReadInt(), 0);
            // Dividing the bytes left avoids an overflow: 1,500,000,000 characters * 2 wouldn't
            // fit into an int. With 11 bytes left, 11 / 2 allows 5 characters, and 6 are too many.
            if (characters > BytesLeft / sizeof(char)) Fail("a text is cut off");
            texts[i] = TakeText(characters * sizeof(char));
        }
        return texts;
    }

    public List<string>? ReadStringListField() => ReadStringArrayField() is { } texts ? ListMeta<string>.Adopt(texts) : null;
}

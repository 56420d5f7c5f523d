using System.Runtime.InteropServices;

namespace Quorrel;

// Reads single values. Read…Field is for the value of a field, which has its length before it.
public sealed partial class SerializationReader
{
    public bool ReadBool() => Take<byte>() == 1;
    public byte ReadByte() => Take<byte>();
    public ushort ReadUShort() => Take<ushort>();
    public int ReadInt() => Take<int>();
    public uint ReadUInt() => Take<uint>();
    public long ReadLong() => Take<long>();
    public float ReadFloat() => Take<float>();
    public Vector2 ReadVector2() => Take<Vector2>();
    public Vector3 ReadVector3() => Take<Vector3>();
    public Vector4 ReadVector4() => Take<Vector4>();
    public Quaternion ReadQuaternion() => Take<Quaternion>();
    public Rect ReadRect() => Take<Rect>();

    public bool ReadBoolField() => TakeField<byte>() == 1;
    public byte ReadByteField() => TakeField<byte>();
    public sbyte ReadSByteField() => TakeField<sbyte>();
    public char ReadCharField() => TakeField<char>();
    public short ReadShortField() => TakeField<short>();
    public ushort ReadUShortField() => TakeField<ushort>();
    public int ReadIntField() => TakeField<int>();
    public uint ReadUIntField() => TakeField<uint>();
    public long ReadLongField() => TakeField<long>();
    public ulong ReadULongField() => TakeField<ulong>();
    public float ReadFloatField() => TakeField<float>();
    public double ReadDoubleField() => TakeField<double>();
    public Vector2 ReadVector2Field() => TakeField<Vector2>();
    public IntVector2 ReadVector2IntField() => TakeField<IntVector2>();
    public Vector3 ReadVector3Field() => TakeField<Vector3>();
    public IntVector3 ReadVector3IntField() => TakeField<IntVector3>();
    public Vector4 ReadVector4Field() => TakeField<Vector4>();
    public Quaternion ReadQuaternionField() => TakeField<Quaternion>();
    public ByteColor ReadColor32Field() => TakeField<ByteColor>();
    public Rect ReadRectField() => TakeField<Rect>();
    public IntRect ReadRectIntField() => TakeField<IntRect>();
    public decimal ReadDecimalField() => TakeField<StoredDecimal>().ToDecimal();

    public Color ReadColorField()
    {
        Vector4 stored = TakeField<Vector4>(); // alpha, red, green, blue
        return new Color(stored.Y, stored.Z, stored.W, stored.X);
    }

    /// <summary>Reads a text that was written by <c>WriteStringField</c> or <c>WriteString</c>.</summary>
    public string? ReadStringField()
    {
        int length = ReadLengthOrNull();
        return length == NULL_LENGTH ? null : TakeText(length);
    }

    private string TakeText(int byteLength) => new(MemoryMarshal.Cast<byte, char>(Take(byteLength)));
}

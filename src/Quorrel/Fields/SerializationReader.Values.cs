using System.Runtime.InteropServices;

namespace Quorrel;

// Single values: bare, and as fields.
public sealed partial class SerializationReader
{
    public bool ReadBool() => Get<byte>() == 1;
    public byte ReadByte() => Get<byte>();
    public ushort ReadUShort() => Get<ushort>();
    public int ReadInt() => Get<int>();
    public uint ReadUInt() => Get<uint>();
    public long ReadLong() => Get<long>();
    public float ReadFloat() => Get<float>();
    public Vector2 ReadVector2() => Get<Vector2>();
    public Vector3 ReadVector3() => Get<Vector3>();
    public Vector4 ReadVector4() => Get<Vector4>();
    public Quaternion ReadQuaternion() => Get<Quaternion>();
    public Rect ReadRect() => Get<Rect>();

    public bool ReadBoolField() => GetField<byte>() == 1;
    public byte ReadByteField() => GetField<byte>();
    public sbyte ReadSByteField() => GetField<sbyte>();
    public char ReadCharField() => GetField<char>();
    public short ReadShortField() => GetField<short>();
    public ushort ReadUShortField() => GetField<ushort>();
    public int ReadIntField() => GetField<int>();
    public uint ReadUIntField() => GetField<uint>();
    public long ReadLongField() => GetField<long>();
    public ulong ReadULongField() => GetField<ulong>();
    public float ReadFloatField() => GetField<float>();
    public double ReadDoubleField() => GetField<double>();
    public Vector2 ReadVector2Field() => GetField<Vector2>();
    public IntVector2 ReadVector2IntField() => GetField<IntVector2>();
    public Vector3 ReadVector3Field() => GetField<Vector3>();
    public IntVector3 ReadVector3IntField() => GetField<IntVector3>();
    public Vector4 ReadVector4Field() => GetField<Vector4>();
    public Quaternion ReadQuaternionField() => GetField<Quaternion>();
    public ByteColor ReadColor32Field() => GetField<ByteColor>();
    public Rect ReadRectField() => GetField<Rect>();
    public IntRect ReadRectIntField() => GetField<IntRect>();
    public decimal ReadDecimalField() => GetField<StoredDecimal>().ToDecimal();

    public Color ReadColorField()
    {
        Vector4 alphaFirst = GetField<Vector4>();
        return new Color(alphaFirst.Y, alphaFirst.Z, alphaFirst.W, alphaFirst.X);
    }

    /// <summary>Reads a string field, or a bare string: from the length word on they are the same.</summary>
    public string? ReadStringField()
    {
        int length = ReadLengthOrNull();
        return length == NULL_LENGTH ? null : GetText(length);
    }

    private string GetText(int byteLength) => new(MemoryMarshal.Cast<byte, char>(Take(byteLength)));
}

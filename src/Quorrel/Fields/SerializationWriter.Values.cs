namespace Quorrel;

// Writes single values. Write…Field adds the id of a field (its hash) and the length before the value.
public sealed partial class SerializationWriter
{
    public void WriteBool(bool value) => Put(value ? (byte)1 : (byte)0);
    public void WriteByte(byte value) => Put(value);
    public void WriteUShort(ushort value) => Put(value);
    public void WriteInt(int value) => Put(value);
    public void WriteUInt(uint value) => Put(value);
    public void WriteLong(long value) => Put(value);
    public void WriteFloat(float value) => Put(value);
    public void WriteVector2(Vector2 value) => Put(value);
    public void WriteVector3(Vector3 value) => Put(value);
    public void WriteVector4(Vector4 value) => Put(value);
    public void WriteQuaternion(Quaternion value) => Put(value);
    public void WriteRect(Rect value) => Put(value);

    /// <summary>Writes the length in bytes, or -1 for null, and then the text in UTF-16.</summary>
    public void WriteString(string? value) => PutBlock(value.AsSpan(), value is null);

    public void WriteBoolField(int hash, bool value) => PutField(hash, value ? (byte)1 : (byte)0);
    public void WriteByteField(int hash, byte value) => PutField(hash, value);
    public void WriteSByteField(int hash, sbyte value) => PutField(hash, value);
    public void WriteCharField(int hash, char value) => PutField(hash, value);
    public void WriteShortField(int hash, short value) => PutField(hash, value);
    public void WriteUShortField(int hash, ushort value) => PutField(hash, value);
    public void WriteIntField(int hash, int value) => PutField(hash, value);
    public void WriteUIntField(int hash, uint value) => PutField(hash, value);
    public void WriteLongField(int hash, long value) => PutField(hash, value);
    public void WriteULongField(int hash, ulong value) => PutField(hash, value);
    public void WriteFloatField(int hash, float value) => PutField(hash, value);
    public void WriteDoubleField(int hash, double value) => PutField(hash, value);
    public void WriteVector2Field(int hash, Vector2 value) => PutField(hash, value);
    public void WriteVector2IntField(int hash, IntVector2 value) => PutField(hash, value);
    public void WriteVector3Field(int hash, Vector3 value) => PutField(hash, value);
    public void WriteVector3IntField(int hash, IntVector3 value) => PutField(hash, value);
    public void WriteVector4Field(int hash, Vector4 value) => PutField(hash, value);
    public void WriteQuaternionField(int hash, Quaternion value) => PutField(hash, value);
    public void WriteColor32Field(int hash, ByteColor value) => PutField(hash, value);
    public void WriteRectField(int hash, Rect value) => PutField(hash, value);
    public void WriteRectIntField(int hash, IntRect value) => PutField(hash, value);
    public void WriteDecimalField(int hash, decimal value) => PutField(hash, StoredDecimal.From(value));
    public void WriteStringField(int hash, string? value) => PutBlockField(hash, value.AsSpan(), value is null);

    /// <summary>Writes a colour as alpha, red, green, blue. In arrays and lists, alpha comes last.</summary>
    public void WriteColorField(int hash, Color value) => PutField(hash, new Vector4(value.A, value.R, value.G, value.B));
}

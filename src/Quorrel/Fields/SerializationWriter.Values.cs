namespace Quorrel;

// Writes single values. Write…Field adds the id of a field and the length before the value.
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

    public void WriteBoolField(int fieldId, bool value) => PutField(fieldId, value ? (byte)1 : (byte)0);
    public void WriteByteField(int fieldId, byte value) => PutField(fieldId, value);
    public void WriteSByteField(int fieldId, sbyte value) => PutField(fieldId, value);
    public void WriteCharField(int fieldId, char value) => PutField(fieldId, value);
    public void WriteShortField(int fieldId, short value) => PutField(fieldId, value);
    public void WriteUShortField(int fieldId, ushort value) => PutField(fieldId, value);
    public void WriteIntField(int fieldId, int value) => PutField(fieldId, value);
    public void WriteUIntField(int fieldId, uint value) => PutField(fieldId, value);
    public void WriteLongField(int fieldId, long value) => PutField(fieldId, value);
    public void WriteULongField(int fieldId, ulong value) => PutField(fieldId, value);
    public void WriteFloatField(int fieldId, float value) => PutField(fieldId, value);
    public void WriteDoubleField(int fieldId, double value) => PutField(fieldId, value);
    public void WriteVector2Field(int fieldId, Vector2 value) => PutField(fieldId, value);
    public void WriteVector2IntField(int fieldId, IntVector2 value) => PutField(fieldId, value);
    public void WriteVector3Field(int fieldId, Vector3 value) => PutField(fieldId, value);
    public void WriteVector3IntField(int fieldId, IntVector3 value) => PutField(fieldId, value);
    public void WriteVector4Field(int fieldId, Vector4 value) => PutField(fieldId, value);
    public void WriteQuaternionField(int fieldId, Quaternion value) => PutField(fieldId, value);
    public void WriteColor32Field(int fieldId, ByteColor value) => PutField(fieldId, value);
    public void WriteRectField(int fieldId, Rect value) => PutField(fieldId, value);
    public void WriteRectIntField(int fieldId, IntRect value) => PutField(fieldId, value);
    public void WriteDecimalField(int fieldId, decimal value) => PutField(fieldId, StoredDecimal.From(value));
    public void WriteStringField(int fieldId, string? value) => PutBlockField(fieldId, value.AsSpan(), value is null);

    /// <summary>Writes a colour as alpha, red, green, blue. In arrays and lists, alpha comes last.</summary>
    public void WriteColorField(int fieldId, Color value) => PutField(fieldId, new Vector4(value.A, value.R, value.G, value.B));
}

using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>
/// Writes values and fields into a buffer that grows as needed. A field is stored as [id][length][value]. The id tells the reader which
/// field this is. It is mostly a hash of the field's name and type.
/// </summary>
/// <remarks>
/// Values are copied as they are in memory. Save files are little-endian, as is every machine that the game runs on.
/// </remarks>
public sealed partial class SerializationWriter(int capacity)
{
    /// <summary>Stands in place of a length if the value is null.</summary>
    internal const int NULL_LENGTH = -1;

    private const int FIELD_HEADER_SIZE = 2 * sizeof(int); // the id and the length
    private const uint MAX_DOUBLED_SIZE = 0x3FFFFFFF; // bytes, about a gigabyte; a larger buffer grows only by what it needs

    private byte[] _buffer = new byte[capacity];
    private int _position; // where the next value is written; it can be moved back, to replace something
    private int _length; // how many bytes of the buffer are content

    /// <summary>The length of the content, in bytes.</summary>
    public int Length => _length;

    /// <summary>Returns the method that writes a field with a value of this type, or null if there is none.</summary>
    public static System.Reflection.MethodInfo? GetWriterMethod(Type type) => FieldMethods.Writers.GetValueOrDefault(type);

    public byte[] GetBuffer() => _buffer;

    public int GetPosition() => _position;

    /// <summary>Moves the position. If it is then behind the end, the content becomes longer.</summary>
    public void SetPosition(int position)
    {
        _position = position;
        EnsureSize(position);
    }

    public void OffsetPosition(int offset) => SetPosition(_position + offset);

    /// <summary>Cuts the content, or makes it longer as far as the buffer goes. The position stays the same.</summary>
    public void SetLength(int length) => _length = length;

    public void Clear() => _position = _length = 0;

    /// <summary>
    /// Starts anew, and writes into the caller's array. If that becomes too short, the writer goes on in an array of its own.
    /// </summary>
    public void ResetAndUseBuffer(byte[] buffer)
    {
        _buffer = buffer;
        Clear();
    }

    /// <summary>Makes the content at least this long, in bytes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void EnsureSize(int size)
    {
        if (size > _buffer.Length) Grow(size);
        if (size > _length) _length = size;
    }

    public void CopyTo(Stream stream) => stream.Write(_buffer, 0, _length);

    /// <summary>Writes the content to a stream, and starts anew, even if the stream fails.</summary>
    public void FlushContent(Stream stream)
    {
        int length = _length;
        Clear();
        stream.Write(_buffer, 0, length);
    }

    /// <summary>Returns a reader for what has been written so far. It uses the same array.</summary>
    public SerializationReader GetReader() => new(_buffer, _length);

    /// <summary>Adds bytes that another writer has written.</summary>
    public void WriteBytes(ReadOnlySpan<byte> content) => content.CopyTo(Reserve(content.Length));

    /// <summary>Begins a field. The caller then has to write a value of exactly this length, in bytes.</summary>
    public void WriteHashAndLength(int fieldId, int length)
    {
        Span<byte> header = Reserve(FIELD_HEADER_SIZE);
        BinaryPrimitives.WriteInt32LittleEndian(header, fieldId);
        BinaryPrimitives.WriteInt32LittleEndian(header[sizeof(int)..], length);
    }

    public void WriteNullField(int fieldId) => WriteHashAndLength(fieldId, NULL_LENGTH);

    public void WriteEmptyField(int fieldId) => WriteHashAndLength(fieldId, 0);

    public void WriteIntZeroField(int fieldId) => WriteIntField(fieldId, 0);

    /// <summary>Begins a field whose length is not known yet. Call <see cref="EndObject"/> when its value is written.</summary>
    /// <returns>The start of the value, for <see cref="EndObject"/>.</returns>
    public int BeginObject()
    {
        OffsetPosition(FIELD_HEADER_SIZE);
        return _position;
    }

    /// <summary>Writes the id and the length of a field, for which <see cref="BeginObject"/> has left room.</summary>
    public void EndObject(int fieldId, int startPosition)
    {
        WriteIntAt(startPosition - FIELD_HEADER_SIZE, fieldId);
        EndLengthTracker(startPosition);
    }

    /// <summary>Leaves room for the length of what comes next. Call <see cref="EndLengthTracker"/> when that is written.</summary>
    /// <returns>The start of what comes next, for <see cref="EndLengthTracker"/>.</returns>
    public int BeginLengthTracker()
    {
        OffsetPosition(sizeof(int));
        return _position;
    }

    public void EndLengthTracker(int startPosition) => WriteIntAt(startPosition - sizeof(int), _position - startPosition);

    /// <summary>Replaces four bytes of the content. The position stays the same.</summary>
    public void WriteIntAt(int bufferPosition, int value)
    {
        if (bufferPosition < 0 || bufferPosition > _length - sizeof(int)) throw new IndexOutOfRangeException();
        BinaryPrimitives.WriteInt32LittleEndian(_buffer.AsSpan(bufferPosition), value);
    }

    public void WriteUIntAt(int bufferPosition, uint value) => WriteIntAt(bufferPosition, (int)value);

    private void Grow(int size)
    {
        int doubled = (int)Math.Min((uint)_buffer.Length * 2, MAX_DOUBLED_SIZE);
        var larger = new byte[Math.Max(doubled, size)];
        _buffer.AsSpan(0, _length).CopyTo(larger);
        _buffer = larger;
    }

    /// <summary>Makes room for some bytes at the position, and moves the position behind them.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Span<byte> Reserve(int size)
    {
        int start = _position;
        EnsureSize(start + size);
        _position = start + size;
        return _buffer.AsSpan(start, size);
    }

    private void Put<T>(T value) where T : unmanaged => MemoryMarshal.Write(Reserve(Unsafe.SizeOf<T>()), in value);

    private void PutField<T>(int fieldId, T value) where T : unmanaged
    {
        Span<byte> field = Reserve(FIELD_HEADER_SIZE + Unsafe.SizeOf<T>());
        BinaryPrimitives.WriteInt32LittleEndian(field, fieldId);
        BinaryPrimitives.WriteInt32LittleEndian(field[sizeof(int)..], Unsafe.SizeOf<T>());
        MemoryMarshal.Write(field[FIELD_HEADER_SIZE..], in value);
    }

    /// <summary>Writes the length in bytes, and then all values as one block of memory.</summary>
    private void PutBlock<T>(ReadOnlySpan<T> values, bool isNull) where T : unmanaged
    {
        ReadOnlySpan<byte> bytes = MemoryMarshal.AsBytes(values);
        Span<byte> block = Reserve(sizeof(int) + bytes.Length);
        BinaryPrimitives.WriteInt32LittleEndian(block, isNull ? NULL_LENGTH : bytes.Length);
        bytes.CopyTo(block[sizeof(int)..]);
    }

    private void PutBlockField<T>(int fieldId, ReadOnlySpan<T> values, bool isNull) where T : unmanaged
    {
        EnsureSize(_position + FIELD_HEADER_SIZE + values.Length * Unsafe.SizeOf<T>()); // so that the buffer grows only once
        Put(fieldId);
        PutBlock(values, isNull);
    }
}

using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>A growing buffer of little-endian values and tagged fields: [id][length][payload].</summary>
/// <remarks>Values are copied as they lie in memory, which is the format's byte order on every machine we run on.</remarks>
public sealed partial class SerializationWriter(int capacity)
{
    internal const int NULL_LENGTH = -1;
    private const int HEADER_SIZE = 2 * sizeof(int);
    private const uint LARGEST_DOUBLING = 0x3FFFFFFF;

    private byte[] _buffer = new byte[capacity];
    private int _position;
    private int _length;

    /// <summary>How many bytes of the buffer are content.</summary>
    public int Length => _length;

    /// <summary>The operation that writes a field of this type, or null.</summary>
    public static System.Reflection.MethodInfo? GetWriterMethod(Type type) => FieldMethods.Writers.GetValueOrDefault(type);

    public byte[] GetBuffer() => _buffer;

    public int GetPosition() => _position;

    /// <summary>Moves the position; moving past the end makes the content longer.</summary>
    public void SetPosition(int position)
    {
        _position = position;
        EnsureSize(position);
    }

    public void OffsetPosition(int offset) => SetPosition(_position + offset);

    public void SetLength(int length) => _length = length;

    public void Clear() => _position = _length = 0;

    /// <summary>Starts anew in the caller's array, until a write needs more room than that has.</summary>
    public void ResetAndUseBuffer(byte[] buffer)
    {
        _buffer = buffer;
        Clear();
    }

    /// <summary>Makes the content reach at least this offset.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void EnsureSize(int size)
    {
        if (size > _buffer.Length) Grow(size);
        if (size > _length) _length = size;
    }

    public void CopyTo(Stream stream) => stream.Write(_buffer, 0, _length);

    /// <summary>Hands the content to the stream and starts anew, also if the stream fails.</summary>
    public void FlushContent(Stream stream)
    {
        int length = _length;
        Clear();
        stream.Write(_buffer, 0, length);
    }

    /// <summary>A reader of the content so far, over the same array.</summary>
    public SerializationReader GetReader() => new(_buffer, _length);

    /// <summary>Adds what a writer has written before.</summary>
    public void WriteBytes(ReadOnlySpan<byte> content) => content.CopyTo(Reserve(content.Length));

    /// <summary>Opens a field whose payload, of exactly this length, the caller writes next.</summary>
    public void WriteHashAndLength(int hash, int length) => Put((uint)hash | (long)length << 32);

    public void WriteNullField(int hash) => WriteHashAndLength(hash, NULL_LENGTH);

    public void WriteEmptyField(int hash) => WriteHashAndLength(hash, 0);

    public void WriteIntZeroField(int hash) => WriteIntField(hash, 0);

    /// <summary>Leaves room for a field's header and returns the start that <see cref="EndObject"/> needs.</summary>
    public int BeginObject()
    {
        OffsetPosition(HEADER_SIZE);
        return _position;
    }

    public void EndObject(int hash, int startPosition)
    {
        WriteIntAt(startPosition - HEADER_SIZE, hash);
        EndLengthTracker(startPosition);
    }

    /// <summary>Leaves room for a length and returns the start that <see cref="EndLengthTracker"/> needs.</summary>
    public int BeginLengthTracker()
    {
        OffsetPosition(sizeof(int));
        return _position;
    }

    public void EndLengthTracker(int startPosition) => WriteIntAt(startPosition - sizeof(int), _position - startPosition);

    /// <summary>Overwrites four bytes inside the content; the position stays.</summary>
    public void WriteIntAt(int bufferPosition, int value)
    {
        if (bufferPosition < 0 || bufferPosition > _length - sizeof(int)) throw new IndexOutOfRangeException();
        BinaryPrimitives.WriteInt32LittleEndian(_buffer.AsSpan(bufferPosition), value);
    }

    public void WriteUIntAt(int bufferPosition, uint value) => WriteIntAt(bufferPosition, (int)value);

    private void Grow(int size)
    {
        int doubled = (int)Math.Min((uint)_buffer.Length * 2, LARGEST_DOUBLING);
        var larger = new byte[Math.Max(doubled, size)];
        _buffer.AsSpan(0, _length).CopyTo(larger);
        _buffer = larger;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Span<byte> Reserve(int size)
    {
        int start = _position;
        EnsureSize(start + size);
        _position = start + size;
        return _buffer.AsSpan(start, size);
    }

    private void Put<T>(T value) where T : unmanaged => MemoryMarshal.Write(Reserve(Unsafe.SizeOf<T>()), in value);

    private void PutField<T>(int hash, T value) where T : unmanaged
    {
        Span<byte> field = Reserve(HEADER_SIZE + Unsafe.SizeOf<T>());
        BinaryPrimitives.WriteInt32LittleEndian(field, hash);
        BinaryPrimitives.WriteInt32LittleEndian(field[sizeof(int)..], Unsafe.SizeOf<T>());
        MemoryMarshal.Write(field[HEADER_SIZE..], in value);
    }

    private void PutBlock<T>(ReadOnlySpan<T> values, bool isNull) where T : unmanaged
    {
        ReadOnlySpan<byte> bytes = MemoryMarshal.AsBytes(values);
        Span<byte> block = Reserve(sizeof(int) + bytes.Length);
        BinaryPrimitives.WriteInt32LittleEndian(block, isNull ? NULL_LENGTH : bytes.Length);
        bytes.CopyTo(block[sizeof(int)..]);
    }

    private void PutBlockField<T>(int hash, ReadOnlySpan<T> values, bool isNull) where T : unmanaged
    {
        EnsureSize(_position + HEADER_SIZE + values.Length * Unsafe.SizeOf<T>());
        Put(hash);
        PutBlock(values, isNull);
    }
}

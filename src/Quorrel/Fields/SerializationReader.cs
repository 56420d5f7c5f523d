using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>A cursor over what a <see cref="SerializationWriter"/> wrote. Field readers start on the length word.</summary>
/// <remarks>
/// No read passes the fence, which is the end of the data or of the record or nested value being read. One that would
/// raises <see cref="DamagedDataException"/>, so the code that reads a type's fields checks nothing itself.
/// </remarks>
public sealed partial class SerializationReader
{
    internal const int NULL_LENGTH = SerializationWriter.NULL_LENGTH;

    private byte[] _buffer = [];
    private int _position;
    private int _fence;

    public SerializationReader()
    {
    }

    public SerializationReader(byte[] buffer) => Reset(buffer, buffer.Length);

    public SerializationReader(byte[] buffer, int length) => Reset(buffer, length);

    /// <summary>How many bytes of the buffer are data.</summary>
    public int Length
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)value, (uint)_buffer.Length);
            field = _fence = value;
        }
    }

    internal int BytesLeft => _fence - _position;

    /// <summary>The operation that reads a field of this type, or null.</summary>
    public static System.Reflection.MethodInfo? GetReaderMethod(Type type) => FieldMethods.Readers.GetValueOrDefault(type);

    public void Reset(byte[] buffer, int length)
    {
        _buffer = buffer;
        _position = 0;
        Length = length;
    }

    public byte[] GetBuffer() => _buffer;

    public int GetPosition() => _position;

    public void SetPosition(int position)
    {
        if (position < 0 || position > _fence) Fail($"position {position} lies outside the data");
        _position = position;
    }

    /// <summary>Moves the cursor by a signed number of bytes.</summary>
    public void OfsetPosition(int position) => SetPosition(_position + position);

    public bool InObject(int end) => _position < end;

    /// <summary>Passes over the field whose id was just read.</summary>
    public void IgnoreField() => Take(Math.Max(ReadLengthOrNull(), 0));

    /// <summary>Reads a number of things that follow, each at least this many bytes long, and makes sure that they can.</summary>
    public int ReadCount(int bytesEach)
    {
        int count = ReadInt();
        if (count < 0 || count > BytesLeft / bytesEach) Fail($"{count} × {bytesEach} bytes are announced, {BytesLeft} are left");
        return count;
    }

    /// <summary>Reads a length word: <see cref="NULL_LENGTH"/>, or a number of bytes that are really there.</summary>
    internal int ReadLengthOrNull()
    {
        int length = ReadInt();
        if (length < NULL_LENGTH || length > BytesLeft) Fail($"{length} bytes are announced, {BytesLeft} are left");
        return length;
    }

    /// <summary>Reads the length word of a block of equal elements: their number, or <see cref="NULL_LENGTH"/>.</summary>
    internal int ReadElementCountOrNull(int elementSize)
    {
        int length = ReadLengthOrNull();
        if (length == NULL_LENGTH) return NULL_LENGTH;
        if (length % elementSize != 0) Fail($"{length} bytes are no whole number of {elementSize}-byte elements");
        return length / elementSize;
    }

    /// <summary>Fences in the next bytes, whose length was checked; leaving the scope puts the cursor behind them.</summary>
    internal Scope BeginNested(int length) => EnterRange(_position, _position + length, resumeAt: _position + length);

    /// <summary>Goes to the checked length word of another record; leaving the scope comes back here.</summary>
    internal Scope BeginRecordAt(int lengthPosition)
    {
        int start = lengthPosition + sizeof(int);
        return EnterRange(start, start + MemoryMarshal.Read<int>(_buffer.AsSpan(lengthPosition)), resumeAt: _position);
    }

    [DoesNotReturn]
    internal void Fail(string what) => throw new DamagedDataException($"Saved data is damaged near byte {_position}: {what}.");

    private Scope EnterRange(int start, int end, int resumeAt)
    {
        if (!RuntimeHelpers.TryEnsureSufficientExecutionStack()) Fail("it is nested deeper than can be followed");
        var scope = new Scope(this, end, resumeAt, _fence);
        _position = start;
        _fence = end;
        return scope;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ReadOnlySpan<byte> Take(int size)
    {
        int start = _position;
        if (size > _fence - start) Fail("a value is cut off");
        _position = start + size;
        return _buffer.AsSpan(start, size);
    }

    private T Get<T>() where T : unmanaged => MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));

    private T GetField<T>() where T : unmanaged
    {
        if (ReadInt() != Unsafe.SizeOf<T>()) Fail("a field has another length than its kind");
        return Get<T>();
    }

    private void Fill<T>(Span<T> values) where T : unmanaged
    {
        Span<byte> bytes = MemoryMarshal.AsBytes(values);
        Take(bytes.Length).CopyTo(bytes);
    }

    /// <summary>A stretch of the data that reads cannot leave.</summary>
    internal readonly ref struct Scope(SerializationReader reader, int end, int resumeAt, int outerFence)
    {
        public int End => end;

        public void Dispose()
        {
            reader._position = resumeAt;
            reader._fence = outerFence;
        }
    }
}

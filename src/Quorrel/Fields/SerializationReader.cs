using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>
/// Reads values and fields that a <see cref="SerializationWriter"/> has written. A field is stored as [id][length][value]. The caller first
/// reads the id with <see cref="ReadInt"/>, and then calls the <c>Read…Field</c> method for the type of the value, or
/// <see cref="IgnoreField"/>. These methods are in the other files of this class.
/// </summary>
/// <remarks>
/// Nothing can be read beyond the end of the current record or nested value. A method that is asked to do so throws a
/// <see cref="DamagedDataException"/>. So the code that reads the fields of a type needs no checks of its own.
/// </remarks>
public sealed partial class SerializationReader
{
    /// <summary>Stands in place of a length if the value is null.</summary>
    internal const int NULL_LENGTH = SerializationWriter.NULL_LENGTH;

    private byte[] _buffer = [];
    private int _position;
    private int _limit; // the end of the record or nested value that is being read, or else of all data

    public SerializationReader()
    {
    }

    public SerializationReader(byte[] buffer) => Reset(buffer, buffer.Length);

    public SerializationReader(byte[] buffer, int length) => Reset(buffer, length);

    /// <summary>How many bytes of the buffer are data. If this is set, reading is limited to these bytes.</summary>
    public int Length
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)value, (uint)_buffer.Length);
            field = _limit = value;
        }
    }

    internal int BytesLeft => _limit - _position;

    /// <summary>Returns the method that reads a field with a value of this type, or null if there is none.</summary>
    public static System.Reflection.MethodInfo? GetReaderMethod(Type type) => FieldMethods.Readers.GetValueOrDefault(type);

    /// <summary>Starts to read other data, from its beginning.</summary>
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
        if (position < 0 || position > _limit) Fail($"position {position} lies outside the data");
        _position = position;
    }

    /// <summary>Moves the position by a number of bytes, forwards or backwards.</summary>
    public void OfsetPosition(int bytes) => SetPosition(_position + bytes);

    /// <summary>Whether there is more to read before the position <paramref name="end"/>.</summary>
    public bool InObject(int end) => _position < end;

    /// <summary>Skips the value of a field whose id has just been read.</summary>
    public void IgnoreField()
    {
        int length = ReadLengthOrNull();
        if (length != NULL_LENGTH) Take(length);
    }

    /// <summary>Reads the number of some elements that follow. Fails if the data that is left is too short for so many.</summary>
    /// <param name="bytesEach">The least number of bytes that an element takes.</param>
    public int ReadCount(int bytesEach)
    {
        int count = ReadInt();
        if (count < 0 || count > BytesLeft / bytesEach) Fail($"{count} × {bytesEach} bytes are announced, {BytesLeft} are left");
        return count;
    }

    /// <summary>Reads a length in bytes, or <see cref="NULL_LENGTH"/>. Fails if the data that is left is shorter.</summary>
    internal int ReadLengthOrNull()
    {
        int length = ReadInt();
        if (length < NULL_LENGTH || length > BytesLeft) Fail($"{length} bytes are announced, {BytesLeft} are left");
        return length;
    }

    /// <summary>Reads the length in bytes of an array, and returns how many elements this is, or <see cref="NULL_LENGTH"/>.</summary>
    internal int ReadElementCountOrNull(int elementSize)
    {
        int length = ReadLengthOrNull();
        if (length == NULL_LENGTH) return NULL_LENGTH;
        if (length % elementSize != 0) Fail($"{length} bytes are no whole number of {elementSize}-byte elements");
        return length / elementSize;
    }

    /// <summary>
    /// Begins to read a nested value, which takes the next <paramref name="length"/> bytes. When the returned scope is disposed, the
    /// position is right behind the value, even if not all of it was read.
    /// </summary>
    /// <param name="length">A length that <see cref="ReadLengthOrNull"/> has returned.</param>
    internal Scope BeginNested(int length)
    {
        int end = _position + length;
        return BeginRange(_position, end, positionAfter: end);
    }

    /// <summary>
    /// Begins to read the content of another record, in the middle of the current one. When the returned scope is disposed, the position is
    /// the former one.
    /// </summary>
    /// <param name="lengthPosition">
    /// Where the record's length is. The caller must have checked before that the record lies within the data.
    /// </param>
    internal Scope BeginRecordAt(int lengthPosition)
    {
        int length = MemoryMarshal.Read<int>(_buffer.AsSpan(lengthPosition));
        int start = lengthPosition + sizeof(int);
        return BeginRange(start, start + length, positionAfter: _position);
    }

    [DoesNotReturn]
    internal void Fail(string what) => throw new DamagedDataException($"Saved data is damaged near byte {_position}: {what}.");

    private Scope BeginRange(int start, int end, int positionAfter)
    {
        if (!RuntimeHelpers.TryEnsureSufficientExecutionStack()) Fail("it is nested deeper than can be followed");
        var scope = new Scope(this, end, positionAfter, _limit);
        _position = start;
        _limit = end;
        return scope;
    }

    /// <summary>Returns the next bytes, and moves the position behind them.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ReadOnlySpan<byte> Take(int size)
    {
        int start = _position;
        if (size > _limit - start) Fail("a value is cut off");
        _position = start + size;
        return _buffer.AsSpan(start, size);
    }

    private T Take<T>() where T : unmanaged => MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));

    private T TakeField<T>() where T : unmanaged
    {
        if (ReadInt() != Unsafe.SizeOf<T>()) Fail("a field has another length than its kind");
        return Take<T>();
    }

    /// <summary>A part of the data to which reading is limited, until the scope is disposed.</summary>
    /// <param name="positionAfter">Where the reader goes on afterwards.</param>
    /// <param name="outerLimit">The limit that holds again afterwards.</param>
    internal readonly ref struct Scope(SerializationReader reader, int end, int positionAfter, int outerLimit)
    {
        public int End => end;

        public void Dispose()
        {
            reader._position = positionAfter;
            reader._limit = outerLimit;
        }
    }
}

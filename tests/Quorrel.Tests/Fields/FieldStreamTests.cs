using System.Reflection;

namespace Quorrel.Tests;

/// <summary>
/// Tests how single fields are written and read. Each field has an id and the length of its value in bytes, both as words of four bytes,
/// and then the value.
/// </summary>
public class FieldStreamTests
{
    // A value of each kind that a field can have.
    private static readonly object[] Samples =
    [
        true, (byte)200, (sbyte)-3, 'ß', (short)-300, (ushort)60000, -7, 4000000000u, long.MinValue, ulong.MaxValue, 1.5f, 0.1,
        -1.5m, "kettle 🫖", new Vector2(1, 2), new IntVector2(1, 2), new Vector3(1, 2, 3), new IntVector3(1, 2, 3),
        new Vector4(1, 2, 3, 4), new Quaternion(1, 2, 3, 4), new Color(0.1f, 0.2f, 0.3f, 0.4f), new ByteColor(1, 2, 3, 4),
        new Rect(1, 2, 3, 4), new IntRect(1, 2, 3, 4),
    ];

    [Fact]
    public void The_bytes_are_those_of_the_format()
    {
        var color = new Color(1, 2, 3, 4);
        (Action<SerializationWriter> Write, string Bytes)[] cases =
        [
            (w => w.WriteIntField(7, 258), "07000000 04000000 02010000"),
            (w => w.WriteNullField(-7), "F9FFFFFF FFFFFFFF"),
            (w => w.WriteBoolField(1, true), "01000000 01000000 01"),
            (w => w.WriteEmptyField(509938046), "7E09651E 00000000"),
            (w => w.WriteStringField(1, "abc"), "01000000 06000000 6100 6200 6300"),
            (w => w.WriteStringField(1, ""), "01000000 00000000"),
            (w => w.WriteStringField(1, null), "01000000 FFFFFFFF"),
            (w => w.WriteDecimalField(1, -1.5m), "01000000 10000000 0F000000 00000000 00000000 00000180"),

            // A single colour begins with its alpha. In an array, the alpha comes last.
            (w => w.WriteColorField(1, color), "01000000 10000000 00008040 0000803F 00000040 00004040"),
            (w => w.WriteColorArrayField(1, [color]), "01000000 10000000 0000803F 00000040 00004040 00008040"),

            (w => w.WriteRectField(1, new Rect(1, 2, 3, 4)), "01000000 10000000 0000803F 00000040 00004040 00008040"),
            (w => w.WriteColor32Field(1, new ByteColor(1, 2, 3, 4)), "01000000 04000000 01020304"),
            (w => w.WriteIntListField(1, new List<int>(10) { 5 }), "01000000 04000000 05000000"),
            (w => w.WriteEnumArrayField(1, [DayOfWeek.Monday, DayOfWeek.Friday]), "01000000 08000000 01000000 05000000"),
            (w => w.WriteIntArray([]), "00000000"),
            (w => w.WriteStringArrayField(1, []), "01000000 00000000"),
            (w => w.WriteStringArrayField(1, ["a", "", "bc"]),
                "01000000 16000000 03000000 01000000 6100 00000000 02000000 6200 6300"),
            (WriteNestedObject, "05000000 0C000000 07000000 04000000 02010000"),
        ];

        Assert.All(cases, expected =>
        {
            var writer = new SerializationWriter(0);
            expected.Write(writer);
            Assert.Equal(Hex.Bytes(expected.Bytes), writer.GetBuffer()[..writer.Length]);
        });

        static void WriteNestedObject(SerializationWriter writer)
        {
            int start = writer.BeginObject();
            writer.WriteIntField(7, 258);
            writer.EndObject(5, start);
        }
    }

    [Fact]
    public void Every_kind_comes_back_alone_in_an_array_and_in_a_list_and_can_be_skipped()
    {
        foreach (object sample in Samples)
        {
            Type kind = sample.GetType();
            Type arrayKind = kind.MakeArrayType();
            Type listKind = typeof(List<>).MakeGenericType(kind);
            var pair = Array.CreateInstance(kind, 2);
            pair.SetValue(sample, 0);
            pair.SetValue(sample, 1);

            Assert.Equal(sample, WriteAndRead(sample, kind, kind));

            // What was written as an array can be read as a list, and the other way round.
            Assert.Equal(pair, WriteAndRead(pair, arrayKind, listKind));
            Assert.Equal(pair, WriteAndRead(Activator.CreateInstance(listKind, pair), listKind, arrayKind));
            Assert.Empty((IList)WriteAndRead(Array.CreateInstance(kind, 0), arrayKind, listKind)!);
            Assert.Null(WriteAndRead(null, arrayKind, listKind));
            Assert.Null(WriteAndRead(null, listKind, arrayKind));
        }
        Assert.Null(SerializationWriter.GetWriterMethod(typeof(DateTime))); // no field can have this kind
    }

    [Fact]
    public void The_buffer_doubles_or_takes_what_is_asked_and_only_content_can_be_patched()
    {
        var writer = new SerializationWriter(0);
        writer.WriteIntField(1, 1);
        Assert.Equal(3 * sizeof(int), writer.GetBuffer().Length);

        writer.SetPosition(3000); // more than the double
        Assert.Equal(3000, writer.GetBuffer().Length);
        writer.EnsureSize(3001); // one more than there are, so the buffer doubles
        writer.SetPosition(0);
        Assert.Equal(6000, writer.GetBuffer().Length);
        Assert.Equal(3001, writer.Length);

        writer.WriteIntAt(writer.Length - sizeof(int), 1);
        Assert.Throws<IndexOutOfRangeException>(() => writer.WriteIntAt(writer.Length - sizeof(int) + 1, 1));
    }

    [Fact]
    public void Odd_but_harmless_values_are_read()
    {
        Assert.False(ReaderOf("01000000 02").ReadBoolField()); // a truth value of 2

        SerializationReader reader = ReaderOf("07000000 6100 6200 6300 FF"); // three letters of two bytes, and half a letter
        Assert.Equal("abc", reader.ReadStringField());
        Assert.Equal(sizeof(int) + 7, reader.GetPosition()); // behind the length and all 7 bytes
    }

    [Fact]
    public void A_length_that_cannot_be_true_is_the_read_error()
    {
        (string Bytes, Action<SerializationReader> Read)[] cases =
        [
            ("040000", r => r.ReadInt()), // three bytes for a word of four
            ("08000000 01000000 02000000", r => r.ReadIntField()), // a number of 8 bytes
            ("FFFFFF7F 6100", r => r.ReadStringField()), // a text that is longer than the file
            ("F8FFFFFF 00000000", r => r.IgnoreField()), // a negative length
            ("06000000 010000000200", r => r.ReadIntArrayField()), // one and a half numbers
            ("04000000 FFFFFF7F", r => r.ReadStringArrayField()), // more texts than the field has bytes
            ("08000000 01000000 01000000 6100", r => r.ReadStringArrayField()), // a text of one byte, though a letter has two
            ("10000000 01000000 00000000 00000000 01000000", r => r.ReadDecimalField()), // flags that no decimal has
            ("00000000", r => r.OfsetPosition(5)), // a step beyond the end
        ];
        Assert.All(cases, damaged => Assert.Throws<DamagedDataException>(() => damaged.Read(ReaderOf(damaged.Bytes))));
    }

    private static SerializationReader ReaderOf(string hex) => new(Hex.Bytes(hex));

    /// <summary>Writes a value into two fields, skips the first one, and reads the second one.</summary>
    private static object? WriteAndRead(object? value, Type writtenAs, Type readAs)
    {
        var writer = new SerializationWriter(0);
        MethodInfo write = SerializationWriter.GetWriterMethod(writtenAs)!;
        write.Invoke(writer, [1, value]);
        write.Invoke(writer, [2, value]);

        SerializationReader reader = writer.GetReader();
        reader.ReadInt();
        reader.IgnoreField();
        Assert.Equal(2, reader.ReadInt());
        object? read = SerializationReader.GetReaderMethod(readAs)!.Invoke(reader, null);
        Assert.False(reader.InObject(reader.Length)); // everything was read
        return read;
    }
}

namespace Quorrel.Tests;

/// <summary>
/// Tests how values are saved that hold fields of their own. All numbers are words of four bytes. A field is its id, the length of its
/// value in bytes, and the value. A length of −1 stands for null. An array has the number of its elements first, and each element has a
/// length.
/// </summary>
public class NestedValueTests : LibraryTest
{
    private const int POCKETS = 99; // the id of a field that holds pockets
    private const int COINS = Pocket.COINS; // the id of a field within a pocket

    private static readonly Pocket SevenCoins = new() { coins = 7 };

    [Fact]
    public void The_bytes_are_those_of_the_format()
    {
        AssertWrites([POCKETS, 12, COINS, 4, 7], tree => ClassSerialization<Pocket>.Serialize(POCKETS, SevenCoins, tree, Pocket.Write));
        AssertWrites([POCKETS, -1], tree => ClassSerialization<Pocket>.Serialize(POCKETS, null, tree, Pocket.Write));
        AssertWrites([POCKETS, -1], tree => ClassSerialization<Pocket>.SerializeList(POCKETS, null, tree, Pocket.Write));
        AssertWrites([POCKETS, 4, 0], tree => ClassSerialization<Pocket>.SerializeList(POCKETS, [], tree, Pocket.Write));
        AssertWrites(
            [POCKETS, 24, 2, 12, COINS, 4, 7, -1],
            tree => ClassSerialization<Pocket>.SerializeArray(POCKETS, [SevenCoins, null], tree, Pocket.Write));
        AssertWrites(
            [POCKETS, 20, 1, 12, COINS, 4, 7],
            tree => StructSerialization<int>.SerializeList(POCKETS, [7], tree, (value, to) => to.writer.WriteIntField(COINS, value)));
    }

    [Fact]
    public void Null_empty_and_unknown_parts_leave_the_rest_in_step()
    {
        // Three pockets: null, one without fields, and one in which an unknown field comes before the coins.
        const int UNKNOWN = 55;
        DeserializationTree tree = TreeOver(36, 3, -1, 0, 20, UNKNOWN, -1, COINS, 4, 7);
        List<Pocket> pockets = ClassSerialization<Pocket>.DeserializeList(tree, Pocket.Read)!;
        Assert.Equal([null, 0, 7], pockets.Select(pocket => pocket?.coins));
        Assert.Equal(0, StructSerialization<int>.Deserialize(TreeOver(-1), (_, _) => 1));
    }

    [Theory]
    [InlineData(4, int.MaxValue)] // so many elements in four bytes
    [InlineData(4, -2)]
    [InlineData(8, 1, 12, COINS, 4, 7)] // an element that is longer than the array
    [InlineData(20, 1, 8, COINS, 4, 7)] // a field that is longer than its element
    public void No_count_or_element_reaches_beyond_its_frame(params int[] words) =>
        Assert.Throws<DamagedDataException>(() => ClassSerialization<Pocket>.DeserializeArray(TreeOver(words), Pocket.Read));

    [Fact]
    public void Endless_nesting_is_the_read_error_and_no_stack_overflow()
    {
        const int DEPTH = 300_000;
        const int LEVEL_BYTES = 16;
        DeserializationTree tree = TreeOver([.. Enumerable.Range(0, DEPTH).Reverse().SelectMany(PocketAround), 0]);

        var error = Assert.Throws<DamagedDataException>(() => ClassSerialization<Pocket>.Deserialize(tree, Pocket.Read));
        Assert.Contains("nested deeper", error.Message);

        // The beginning of a pocket that holds one other pocket, in which are so many further levels.
        static IEnumerable<int> PocketAround(int levelsBelow) =>
            [levelsBelow * LEVEL_BYTES + LEVEL_BYTES, Pocket.INNER, levelsBelow * LEVEL_BYTES + 8, 1];
    }

    private DeserializationTree TreeOver(params int[] words) => new(new SerializationReader(Words(words)), Database);

    private void AssertWrites(int[] words, Action<SerializationTree> write)
    {
        var writer = new SerializationWriter(0);
        write(new SerializationTree(writer, Database));
        Assert.Equal(Words(words), writer.GetBuffer()[..writer.Length]);
    }
}

namespace Quorrel.Tests;

public class NestedValueTests : LibraryTest
{
    // The ids of a field that holds pockets, and of one within a pocket.
    private const int F = 99;
    private const int A = Pocket.COINS;

    private static readonly Pocket Seven = new() { coins = 7 };

    [Fact]
    public void The_bytes_are_those_of_the_format()
    {
        AssertWrites([F, 12, A, 4, 7], tree => ClassSerialization<Pocket>.Serialize(F, Seven, tree, Pocket.Write));
        AssertWrites([F, -1], tree => ClassSerialization<Pocket>.Serialize(F, null, tree, Pocket.Write));
        AssertWrites([F, -1], tree => ClassSerialization<Pocket>.SerializeList(F, null, tree, Pocket.Write));
        AssertWrites([F, 4, 0], tree => ClassSerialization<Pocket>.SerializeList(F, [], tree, Pocket.Write));
        AssertWrites(
            [F, 24, 2, 12, A, 4, 7, -1], tree => ClassSerialization<Pocket>.SerializeArray(F, [Seven, null], tree, Pocket.Write));
        AssertWrites(
            [F, 20, 1, 12, A, 4, 7],
            tree => StructSerialization<int>.SerializeList(F, [7], tree, (value, to) => to.writer.WriteIntField(A, value)));
    }

    [Fact]
    public void Null_empty_and_unknown_parts_leave_the_rest_in_step()
    {
        DeserializationTree tree = TreeOver(36, 3, -1, 0, 20, 55, -1, A, 4, 7);
        List<Pocket> pockets = ClassSerialization<Pocket>.DeserializeList(tree, Pocket.Read)!;
        Assert.Equal([null, 0, 7], pockets.Select(pocket => pocket?.coins));
        Assert.Equal(0, StructSerialization<int>.Deserialize(TreeOver(-1), (_, _) => 1));
    }

    [Theory]
    [InlineData(4, int.MaxValue)]
    [InlineData(4, -2)]
    [InlineData(8, 1, 12, A, 4, 7)]
    [InlineData(20, 1, 8, A, 4, 7)]
    public void No_count_or_element_reaches_beyond_its_frame(params int[] words) =>
        Assert.Throws<DamagedDataException>(() => ClassSerialization<Pocket>.DeserializeArray(TreeOver(words), Pocket.Read));

    [Fact]
    public void Endless_nesting_is_the_read_error_and_no_stack_overflow()
    {
        const int DEPTH = 300_000;
        const int LEVEL = 16;
        IEnumerable<int> Level(int below) => [below * LEVEL + LEVEL, Pocket.INNER, below * LEVEL + 8, 1];
        DeserializationTree tree = TreeOver([.. Enumerable.Range(0, DEPTH).Reverse().SelectMany(Level), 0]);

        var error = Assert.Throws<DamagedDataException>(() => ClassSerialization<Pocket>.Deserialize(tree, Pocket.Read));
        Assert.Contains("nested deeper", error.Message);
    }

    private DeserializationTree TreeOver(params int[] words) => new(new SerializationReader(Words(words)), Database);

    private void AssertWrites(int[] words, Action<SerializationTree> write)
    {
        var writer = new SerializationWriter(0);
        write(new SerializationTree(writer, Database));
        Assert.Equal(Words(words), writer.GetBuffer()[..writer.Length]);
    }
}

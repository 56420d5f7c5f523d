namespace Quorrel.Tests;

/// <summary>
/// Tests the collections with which files are saved and loaded. Some of their capacities and orders decide what is in a file.
/// </summary>
public class CollectionTests
{
    [Fact]
    public void An_int_dictionary_is_walked_in_slot_order_and_grows_by_primes()
    {
        var map = new IntDictionary<int>(2);
        foreach (int key in new[] { 1, 2, 3, 4 }) map.Add(key, key);
        var visited = new List<int>();
        map.Foreach(visited.Add);
        Assert.Equal([3, 1, 4, 2], visited); // in slots that follow from the keys, and not in the order in which they were added
        Assert.Equal(7, map.Capacity);

        Assert.False(map.Add(4, 40)); // replaces the value, and adds nothing
        Assert.True(map.Add(-1, 5));
        Assert.Equal(5, map.Count);
        Assert.Equal(17, map.Capacity); // a prime after the double of 7
        Assert.True(map.TryGetValue(4, out int replaced));
        Assert.Equal(40, replaced);

        // No key can be 0, and no dictionary can be without slots.
        Assert.False(map.ContainsKey(0));
        Assert.Throws<ArgumentOutOfRangeException>("key", () => map.Add(0, 1));
        Assert.Throws<ArgumentOutOfRangeException>(() => new IntDictionary<int>(0));

        // Large primes are calculated, and the largest capacity is that of an array.
        Assert.Equal(7199371, PrimeHelpers.GetPrime(7199370));
        Assert.Equal(2146435069, PrimeHelpers.ExpandPrime(1100000000));
    }

    [Fact]
    public void In_a_non_zero_table_the_first_value_stays()
    {
        var map = new NonZeroLongMap<int>(4);
        long[] colliding = [0x1_00000001, 0x2_00000002, 0x3_00000003]; // the halves of each are equal, and so all have the same hash
        for (int i = 0; i < colliding.Length; i++) Assert.True(map.Insert(colliding[i], i));
        Assert.False(map.Insert(colliding[1], 99));

        Assert.Equal(8, map.Capacity);
        Assert.Equal([0, 1, 2], colliding.Select(key => map.TryGetValue(key, out int value) ? value : -1));
        Assert.False(map.TryGetValue(0, out _));
    }

    [Fact]
    public void The_tables_agree_with_the_standard_one_through_growth_and_removal()
    {
        var random = new Random(1);
        var expected = new Dictionary<int, int>();
        var flat = new InstanceToIdentifierMap(1);
        var chained = new StrippedDictionary<int, int>();
        for (int step = 1; step <= 3000; step++)
        {
            int key = random.Next(-200, 200) | 1; // odd, and so never 0
            bool adds = random.Next(3) > 0;
            if (adds)
            {
                Assert.Equal(!expected.ContainsKey(key), flat.Set(key, step));
                expected[key] = chained[key] = step;
            }
            else
            {
                bool wasThere = expected.Remove(key);
                Assert.Equal(wasThere, chained.Remove(key));
                Assert.Equal(wasThere ? 1 : 0, flat.RemoveItems((each, _) => each == key));
            }
        }

        Assert.Equal((expected.Count, expected.Count), (flat.Count, chained.Count));
        foreach ((int key, int value) in expected)
        {
            Assert.True(flat.TryGetValue(key, out int found));
            Assert.Equal((value, value), (found, chained[key]));
        }
    }

    [Fact]
    public void A_chained_table_uses_freed_entries_again()
    {
        var map = new UIntDictionary<string>(0);
        for (uint key = 0; key < 5; key++) map.Insert(key, $"{key}");
        foreach (uint key in new uint[] { 0, 3, 1 }) map.Remove(key);
        Assert.Equal(7, map.Capacity);
        int count = map.GetValues(out string?[] values);
        Assert.Equal(2, count);
        Assert.Equal<IEnumerable<string?>>(["2", "4", null, null, null], values);

        map.Insert(9, "9");
        Assert.Equal(1, map.FindEntry(9)); // the entry that was freed last

        var named = new StrippedDictionary<string, int>(StringComparer.OrdinalIgnoreCase);
        named.Add("cup", 1);
        Assert.Equal("Argument_AddingDuplicate", Assert.Throws<InvalidOperationException>(() => named.Add("CUP", 2)).Message);
        Assert.Equal(1, named["Cup"]);
        Assert.Equal(0, named["mug"]); // a missing key gives the default value
    }

    [Theory]
    [InlineData(2, 2, 8)] // doubled, though four items would just fit
    [InlineData(1, 1, 4)]
    [InlineData(0, 10, 10)] // as long as the array, which is more than the double
    public void A_simple_list_grows_when_an_array_would_fill_it(int held, int added, uint capacity)
    {
        var list = new SimpleList<int, string>(4);
        for (int i = 0; i < held; i++) list.Add(i, "held");
        list.AddArray([.. Enumerable.Range(held, added)]);
        Assert.Equal(capacity, list.Capacity);

        list.RemoveAt(0);
        Assert.Equal([.. Enumerable.Range(1, held + added - 1), 0], list.FirstBuffer[..(held + added)]); // the last place is cleared
        Assert.Null(list.GetSecondAtIndex(list.Count - 1));
    }

    [Fact]
    public void A_lists_own_storage_can_be_reached()
    {
        var list = new List<string>(8) { "a", "b", "c" };
        string[] storage = NoAllocHelpers.ExtractArrayFromList(list);
        storage[1] = "changed";
        Assert.Equal((8, "changed"), (storage.Length, list[1]));
    }
}

namespace Core.Tests;

/// <summary>Small helpers of the framework for numbers, texts, lists and files, each with a test or two.</summary>
public class HelperTests : GameTest
{
    [Fact]
    public void A_randomizer_repeats_nothing_until_it_has_run_out()
    {
        var numbers = new Randomizer(4, 0); // the larger end may come first

        Assert.Equal([0, 1, 2, 3, 4], Enumerable.Range(0, 5).Select(_ => numbers.GetRandom()).Order());
        var noneLeft = Assert.Throws<InvalidOperationException>(() => numbers.GetRandom());
        Assert.EndsWith("again.(4,0)", noneLeft.Message); // the message ends with the range

        // GetSemi only avoids the number before. A range of one number has no other.
        var single = new Randomizer(3, 3);
        Assert.Equal(3, single.GetSemi());
        Assert.Equal(3, single.GetSemi());
    }

    [Fact]
    public void Numbers_come_out_as_saved_content_expects()
    {
        // The sorting order falls from 31000 below the floor to 0 at the top of a room, which is 7.68 units high.
        float[] heights = [-0.5f, 0, 1, 3.84f];
        Assert.Equal([31000, 30995, 26959, 15495], heights.Select(ComponentExtensions.GetOrderByY));

        // Halves are rounded to the even digit.
        float[] halves = [0.125f, 0.375f];
        Assert.Equal([0.12f, 0.38f], halves.Select(value => value.Simplify(2)));

        // A number is written with so many decimals, but without its point.
        Assert.Equal(1250, Randomizer.NormalizeFloat(1.25f, decimals: 3));
        Assert.Equal(-15, Randomizer.NormalizeFloat(-1.5f, decimals: 1));
    }

    [Fact]
    public void Only_a_path_within_the_resources_has_a_name_there()
    {
        Assert.True(new ObjectPath("Assets/Resources/Sub/Thing.asset").TryGetPathInResources(out string? name));
        Assert.Equal("Thing", name);
        Assert.False(new ObjectPath("Assets/Art/Thing.png").TryGetPathInResources(out _));
    }

    [Fact]
    public void A_bare_JSON_array_is_read()
    {
        Assert.Equal([3, 1, 2], JsonHelper.GetJsonArray<int>("[3, 1, 2]"));
        Assert.Empty(JsonHelper.GetJsonArray<int>("[]"));
    }

    [Fact]
    public void Runs_of_equals_are_found_and_removed_in_a_sorted_list()
    {
        List<string> list = ["a", "bb", "cc", "dd", "eee"];
        var byLength = Comparer<string>.Create((one, other) => one.Length - other.Length);

        Assert.Equal(["cc", "bb", "dd"], list.BinarySearchRange("xx", byLength)); // all words as long as "xx", in the order of the search
        list.BinarySearchRemove("xx", byLength, word => word != "cc");
        Assert.Equal(["a", "cc", "eee"], list);
    }

    [Fact]
    public void A_list_lends_its_own_buffer_and_can_be_made_from_one()
    {
        List<string> list = ["a"];

        ListUtilities<string>.ExtractBuffer(list)[0] = "changed";

        Assert.Equal(["changed"], list);
        Assert.Equal([1, 2], ListUtilities<int>.CreateFromBuffer([1, 2]));
    }

    [Fact]
    public void A_safe_directory_is_there_once_it_is_asked_for()
    {
        string root = Device.Folders.PersistentData;
        string wanted = Path.Combine(root, "photos", "summer");
        var directory = new SafeDirectory(root, "photos", "summer");
        Assert.False(Device.Files.DirectoryExists(wanted));

        for (int call = 0; call < 2; call++)
        {
            Assert.Equal(wanted, directory.GetDirectory());
            Assert.True(Device.Files.DirectoryExists(wanted));
        }
    }
}

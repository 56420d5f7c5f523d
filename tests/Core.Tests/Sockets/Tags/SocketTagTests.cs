using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Tests the tags that say what kind of place a socket is, and which items fit into it.</summary>
public class SocketTagTests : FrameworkTest
{
    [Fact]
    public void Namesakes_are_equal_and_yet_two_assets()
    {
        SocketTag hat = SocketTagValues.CHARACTER_HAT!;
        SocketTag namesake = new() { Name = "CHARACTER_HAT" };

        Assert.True(hat == namesake && hat.Equals(namesake) && hat != SocketTagValues.SHELF);
        Assert.Equal(2, new HashSet<SocketTag> { hat, namesake }.Count);
    }

    [Fact]
    public void Keys_are_exact_and_parts_of_names_are_in_lower_case()
    {
        Socket hand = Build(() => AddSocket(1, 1, SocketTagValues.CHARACTER_HAND_LEFT));

        Assert.NotNull(SocketTagValues.GetSocketTag("AREA_YETI_SLLEEPING"));
        Assert.Null(SocketTagValues.GetSocketTag("shelf"));
        Assert.Equal((true, false, false), (hand.HasTag("hand", false), hand.HasTag("HAND", false), hand.HasTag("hand", true)));
    }

    [Fact]
    public void The_registry_has_the_bytes_that_stored_files_have()
    {
        byte[] stored = Hex.Bytes("45880842 12000000 01000000 0A000000 F9B088F3 02000000 4100");
        using var store = new SaveStore();
        var loaded = new SocketTagValues();

        store.ReadFields(loaded, stored);

        Assert.Equal(stored, store.WriteFields(new SocketTagValues { tags = [new() { Key = "A" }] }));
        Assert.Equal(("A", null), (Assert.Single(loaded.tags).Key, loaded.tags[0].Value));
    }

    [Fact]
    public void A_discarder_that_is_switched_off_has_the_marker_that_stored_files_have()
    {
        using var store = new SaveStore();
        SocketAutoDiscarder discarder = Build(() => new GameObject().AddComponent<SocketAutoDiscarder>());
        byte[] on = store.WriteFields(discarder);
        discarder.IsEnabled = false;

        Assert.Equal([.. Hex.Bytes("7E09651E 00000000"), .. on], store.WriteFields(discarder));
    }
}

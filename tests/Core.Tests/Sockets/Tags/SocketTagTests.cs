using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Tests the tags that say what kind of place a socket is, and which items fit into it, and how tags and sockets are stored.
/// </summary>
public class SocketTagTests : FrameworkTest
{
    [Fact]
    public void Namesakes_are_equal_and_yet_two_assets()
    {
        SocketTag hat = SocketTagValues.CHARACTER_HAT!;
        SocketTag namesake = new() { Name = "CHARACTER_HAT" };

        Assert.True(hat == namesake && hat.Equals(namesake) && hat != SocketTagValues.SHELF);
        Assert.Equal(2, new HashSet<SocketTag> { hat, namesake }.Count); // as keys, tags with the same name stay apart
    }

    [Fact]
    public void Keys_are_exact_and_parts_of_names_are_in_lower_case()
    {
        Socket hand = Build(() => AddSocket(1, 1, SocketTagValues.CHARACTER_HAND_LEFT));

        Assert.NotNull(SocketTagValues.GetSocketTag("AREA_YETI_SLLEEPING")); // this key is misspelt in stored files, too
        Assert.Null(SocketTagValues.GetSocketTag("shelf")); // the key is "SHELF"

        Assert.True(hand.HasTag("hand", exactComparison: false));
        Assert.False(hand.HasTag("HAND", exactComparison: false)); // a part of a name is given in lower case
        Assert.False(hand.HasTag("hand", exactComparison: true));
    }

    [Fact]
    public void The_registry_has_the_bytes_that_stored_files_have()
    {
        byte[] stored =
        [
            .. Hex.Bytes("45880842 12000000 01000000"), // the field "tags", its length in bytes, and one tag
            .. Hex.Bytes("0A000000"), // the length of the tag
            .. Hex.Bytes("F9B088F3 02000000 4100"), // the field "Key", its length, and "A"
        ];
        using var store = new SaveStore();
        var loaded = new SocketTagValues();

        store.ReadFields(loaded, stored);

        Assert.Equal(stored, store.WriteFields(new SocketTagValues { tags = [new() { Key = "A" }] }));
        Assert.Equal("A", Assert.Single(loaded.tags).Key);
        Assert.Null(loaded.tags[0].Value);
    }

    [Fact]
    public void A_discarder_that_is_switched_off_has_the_marker_that_stored_files_have()
    {
        using var store = new SaveStore();
        SocketAutoDiscarder discarder = Build(() => new GameObject().AddComponent<SocketAutoDiscarder>());
        byte[] on = store.WriteFields(discarder);
        discarder.IsEnabled = false;

        byte[] marker = Hex.Bytes("7E09651E 00000000"); // a field without content, which is stored only if the component is off
        Assert.Equal([.. marker, .. on], store.WriteFields(discarder));
    }
}

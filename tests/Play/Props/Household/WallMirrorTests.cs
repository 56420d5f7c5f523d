using Content.Household;

namespace Play;

public class WallMirrorTests : PropTest
{
    [Theory, InlineData(599, "mirror-plain"), InlineData(600, "mirror-reflection")]
    public void It_reflects_where_there_is_memory_for_that(int megabytes, string shown)
    {
        Device.MemoryMegabytes = megabytes;
        Furnish(room => room.AddWallMirror(683, 100));
        Assert.Equal([shown], All<SpriteRenderer>().Select(glass => glass.Name).Intersect(["mirror-plain", "mirror-reflection"]));
    }
}

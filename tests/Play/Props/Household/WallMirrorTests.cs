using Content;
using Content.Household;
using Framework.Custom;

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

    [Fact]
    public void Whoever_comes_before_it_sees_themselves_until_they_leave()
    {
        Furnish(room =>
        {
            room.AddWallMirror(683, 100);
            room.AddPerson(Cast.Pia, 300, 720);
        });
        Assert.False(IsSomebodyInIt);

        Carry(Toy("Pia"), 700, 720);
        Restart();
        Assert.True(IsSomebodyInIt);

        Carry(Toy("Pia"), 1100, 720);
        Assert.False(IsSomebodyInIt);
    }

    private static bool IsSomebodyInIt => Part<LookingGlass>("Wall mirror/Glass").GetComponentBelow<MeshRenderer>()!.IsEnabled;
}

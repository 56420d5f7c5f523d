using Content;
using Content.Water;
using static Content.Pictures.Pool;

namespace Play;

public class CabinTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddCabin(683, 602, CabinDoorSeaClosed, CabinDoorSeaOpen, Icons.Seal);
        room.AddPerson(Cast.Tilly, 300, 740);
        room.AddToy(Icons.RollOfPaper, Stuff.Cloth, 1000, 740, height: 40).Named("towel");
    }

    [Fact]
    public void Something_looks_over_the_shut_door_only_if_nobody_is_in_it()
    {
        Tap("cabin-door-sea-open");
        Assert.True(SealRises());

        Tap("cabin-door-sea-closed");
        Carry(Toy("Tilly"), Part<Socket>("Cabin's doorway/Standing place"));
        Tap("cabin-door-sea-open");
        Assert.False(SealRises());
    }

    [Fact]
    public void A_towel_lies_on_its_bench()
    {
        Carry(Toy("towel"), 690, 490);
        Assert.Equal("Cabin", Toy("towel").Transform.Parent!.Parent!.Name);
    }

    private bool SealRises() => MeasureMovement(() => Part<Transform>("Cabin/seal").Y) > 0.1f;
}

using Content;
using Content.Water;
using static Content.Pictures.Pool;

namespace Play;

public class CabinTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddCabin(683, 602, CabinDoorSeaClosed, CabinDoorSeaOpen, Icons.Seal);
        room.Person(Cast.Tilly, 300, 740);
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

    private bool SealRises() => Travel(() => Part<Transform>("Cabin/seal").Y) > 0.1f;
}

using Content;
using Content.Rides;

namespace Play;

public class RockingHorseTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddRockingHorse(683, 720).AddPerson(Cast.Mila);

    [Fact]
    public void It_rocks_at_a_touch_on_its_head_and_stops_by_itself()
    {
        Restart();
        Tap("Rocking horse/Body/Head");
        Assert.NotEqual(0, TiltOf(Part<Transform>("Rocking")), tolerance: 1f);
        WaitSeconds(9);
        Assert.Equal(0, TiltOf(Part<Transform>("Rocking")), tolerance: 0.1f);
    }
}

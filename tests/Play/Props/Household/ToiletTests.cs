using Content;
using Content.Household;

namespace Play;

public class ToiletTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddToilet(683, 640);
        room.Person(Cast.Kofi, 300, 740);
    }

    [Fact]
    public void Whoever_is_sat_on_it_shut_lifts_its_lid_and_stays()
    {
        Tap("Toilet/Open");

        Carry(Toy("Kofi"), Part<Socket>("Toilet/Seat"));
        LeaveAndComeBack();

        Assert.True(IsShown("Toilet/Open"));
        Assert.True(Part<Socket>("Toilet/Seat").IsHoldingMe(Toy("Kofi").GameObject));
    }
}

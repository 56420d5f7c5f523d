using Content;
using Content.Rides;

namespace Play;

public class RocketRideTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddRocketRide(600, 716);
        room.Person(Cast.Max, 1000, 740);
        room.Person(Cast.Greta, 1150, 740);
        room.Person(Cast.Juno, 1300, 740);
    }

    [Theory, InlineData("Max", true), InlineData("Juno", true), InlineData("Greta", false)]
    public void It_takes_children_only(string name, bool flies)
    {
        Socket seat = Part<Socket>("Rocket ride/Seat");

        Carry(Toy(name), seat);

        Assert.Equal(flies, seat.IsHoldingMe(Toy(name).GameObject));
        Assert.Equal(flies, IsShown("Rocket ride/rocket-ride-flame"));
    }

    [Fact]
    public void Its_flame_is_as_straight_after_a_ride_as_before()
    {
        Transform flame = Part<Transform>("rocket-ride-flame");
        float straight = flame.LocalAngle;
        Carry(Toy("Max"), Part<Socket>("Rocket ride/Seat"));
        PassUntil(() => MathF.Abs(TiltOf(Part<Transform>("Rocket ride/Flying"))) > 6);
        Carry(Toy("Max"), 1000, 700);
        Pass(2);
        Assert.Equal(straight, flame.LocalAngle, tolerance: 0.1f);
    }
}

using Content;
using Content.Rides;

namespace Play;

public class RocketRideTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddRocketRide(600, 716);
        room.AddPerson(Cast.Max, 1000, 740);
        room.AddPerson(Cast.Greta, 1150, 740);
        room.AddPerson(Cast.Juno, 1300, 740);
    }

    [Theory, InlineData("Max"), InlineData("Juno"), InlineData("Greta")]
    public void It_flies_with_whoever_sits_in_it(string name)
    {
        Socket seat = Part<Socket>("Rocket ride/Seat");

        Carry(Toy(name), seat);

        Assert.True(seat.IsHoldingMe(Toy(name).GameObject));
        Assert.True(IsShown("Rocket ride/rocket-ride-flame"));
    }

    [Fact]
    public void Its_flame_is_as_straight_after_a_ride_as_before()
    {
        Transform flame = Part<Transform>("rocket-ride-flame");
        float straight = flame.LocalAngle;
        Carry(Toy("Max"), Part<Socket>("Rocket ride/Seat"));
        WaitUntil(() => MathF.Abs(TiltOf(Part<Transform>("Rocket ride/Flying"))) > 6);
        Carry(Toy("Max"), 1000, 700);
        WaitSeconds(2);
        Assert.Equal(straight, flame.LocalAngle, tolerance: 0.1f);
    }
}

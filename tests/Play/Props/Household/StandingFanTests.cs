using Content;
using Content.Household;

namespace Play;

public class StandingFanTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddStandingFan(1100, 618);
        room.AddToy(Icons.RacingCar, Stuff.Metal, 200, 690, height: 40).Rolls();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_toy_car_rolls_on_unless_it_blows_at_it(bool blows)
    {
        if (blows) Tap("Fan");
        LeaveAndComeBack();
        Carry(Toy("racing-car"), 770, 690);
        WaitSeconds(2);

        Assert.Equal(blows, Toy("racing-car").Transform.X < 8.8f);
    }

    [Fact]
    public void Its_motor_runs_on_after_a_return_and_runs_down_when_it_is_off()
    {
        Tap("Fan");
        LeaveAndComeBack();
        Rigidbody2D blades = Part<Rigidbody2D>("Fan/fan-blades");
        WaitSeconds(2);
        Assert.True(MathF.Abs(blades.AngularVelocity) > 900);

        Tap("Fan");
        WaitSeconds(8);
        Assert.True(MathF.Abs(blades.AngularVelocity) < 5);
        AssertNear(Part<Transform>("Fan/fan-cage").PositionXY, blades.Transform.PositionXY, within: 0.02f);
    }
}

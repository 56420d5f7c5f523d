using Content;
using Content.Vehicles;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the small helicopter. It takes off at a touch, flies past the place a few times, and lands by itself, or earlier if a finger
/// touches its empty pad.
/// </summary>
public class SmallHelicopterTests() : PropTest(FurnishRoom)
{
    private const string BODY = "Helicopter/Body";
    private const string SEAT = "Helicopter/Body/Seat";
    private const float RISING_SECONDS = 2; // after which the helicopter is in the air, but still above its pad

    private static Transform Helicopter => Part<Transform>("Helicopter");

    private static int SortingOrder => Helicopter.GetRequiredComponent<SortingGroup>().SortingOrder;

    private static bool IsHeard => Part<AudioSource>("Helicopter").IsPlaying;

    /// <summary>Whether the helicopter flies past in the distance. It is then smaller, or mirrored.</summary>
    private static bool IsFlyingPast => Helicopter.LocalScale.X != 1;

    private static void FurnishRoom(Stage room)
    {
        room.AddSmallHelicopter(700, 690);
        room.AddPerson(Cast.Max, 200, 730);
    }

    [Fact]
    public void It_takes_off_at_a_tap_flies_about_and_comes_back_by_itself_or_when_it_is_called()
    {
        Vector2 pad = Helicopter.PositionXY;
        Carry(Toy("Max"), Part<Socket>(SEAT));
        Tap(Toy("Max").Transform.PositionXY - new Vector2(0, 0.2f)); // on the helicopter's side, which hides Max up to there
        WaitSeconds(RISING_SECONDS);
        Vector2 rising = Helicopter.PositionXY;
        Assert.True(rising.Y > pad.Y + 1);
        Assert.True(IsHeard);

        // Another take-off would put the helicopter back on its pad, so it is ignored.
        Part<SimpleHelicopterControl>("Helipad").TakeOff();
        Tick();
        Assert.True(Helicopter.Y > rising.Y);
        Assert.True(Person("Max").IsInSocket);

        WaitSeconds(4);
        Assert.True(IsFlyingPast);
        AwaitLanding(pad);

        // Called back before it has flown past for the first time, it lands soon.
        Tap(BODY);
        WaitSeconds(RISING_SECONDS);
        Tap("Helipad");
        WaitSeconds(6);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);
    }

    [Theory]
    [InlineData(RISING_SECONDS)]
    [InlineData(7)] // while the helicopter flies past
    public void Paused_or_left_in_flight_it_stands_on_its_pad_with_its_passenger_and_can_take_off_again(float secondsInFlight)
    {
        Vector2 pad = Helicopter.PositionXY;
        int orderOnPad = SortingOrder;
        Carry(Toy("Max"), Part<Socket>(SEAT));
        Tap(BODY);
        WaitSeconds(secondsInFlight);
        PauseAndResume();
        WaitSeconds(1);

        Tap(BODY);
        WaitSeconds(secondsInFlight);
        Assert.True(Helicopter.Y > pad.Y + 1);
        Restart();
        WaitSeconds(1);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);
        Assert.Equal(orderOnPad, SortingOrder);
        Assert.False(IsHeard);

        Tap(BODY);
        WaitSeconds(RISING_SECONDS);
        Assert.True(Helicopter.Y > pad.Y + 1);
        AwaitLanding(pad);
        Carry(Toy("Max"), 200, 730);
        Assert.False(Person("Max").IsInSocket);
    }

    private void AwaitLanding(Vector2 pad) => WaitUntil(() => !IsHeard && Vector2.Distance(pad, Helicopter.PositionXY) < 0.01f);
}

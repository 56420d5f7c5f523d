using Content;
using Content.Vehicles;
using Framework.Custom;

namespace Play;

public class SmallHelicopterTests() : PropTest(FurnishRoom)
{
    private const string BODY = "Helicopter/Body";
    private const string SEAT = "Helicopter/Body/Seat";

    private static Transform Helicopter => Part<Transform>("Helicopter");

    private static bool IsHeard => Part<AudioSource>("Helicopter").IsPlaying;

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
        Tap(Toy("Max").Transform.PositionXY - new Vector2(0, 0.2f)); // he sits behind its side
        WaitSeconds(2);
        Vector2 rising = Helicopter.PositionXY;
        Assert.True(rising.Y > pad.Y + 1 && IsHeard);
        Part<SimpleHelicopterControl>("Helipad").TakeOff(); // it does not jump back to its pad
        Tick();
        Assert.True(Helicopter.Y > rising.Y && Person("Max").IsInSocket);

        WaitSeconds(4);
        Assert.NotEqual(1, Helicopter.LocalScale.X);
        AwaitLanding(pad);

        Tap(BODY);
        WaitSeconds(2);
        Tap("Helipad"); // before its first round
        WaitSeconds(6);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);
    }

    [Theory, InlineData(2), InlineData(7)]
    public void Paused_or_left_in_flight_it_stands_on_its_pad_with_its_passenger_and_can_take_off_again(float after)
    {
        Vector2 pad = Helicopter.PositionXY;
        int depth = Helicopter.GetRequiredComponent<SortingGroup>().SortingOrder;
        Carry(Toy("Max"), Part<Socket>(SEAT));
        Tap(BODY);
        WaitSeconds(after);
        PauseAndResume();
        WaitSeconds(1);
        Tap(BODY);
        WaitSeconds(after);
        Assert.True(Helicopter.Y > pad.Y + 1);

        Restart();
        WaitSeconds(1);
        AssertNear(pad, Helicopter.PositionXY, within: 0.01f);
        Assert.Equal((depth, false), (Helicopter.GetRequiredComponent<SortingGroup>().SortingOrder, IsHeard));
        Tap(BODY);
        WaitSeconds(2);
        Assert.True(Helicopter.Y > pad.Y + 1);
        AwaitLanding(pad);
        Carry(Toy("Max"), 200, 730);
        Assert.False(Person("Max").IsInSocket);
    }

    private void AwaitLanding(Vector2 pad) => WaitUntil(() => !IsHeard && Vector2.Distance(pad, Helicopter.PositionXY) < 0.01f);
}

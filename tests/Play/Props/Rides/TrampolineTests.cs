using Content;
using Content.Rides;

namespace Play;

/// <summary>
/// A trampoline, on which people and things bounce. Each bounce goes a little to the right, so that everybody gets off in the end.
/// </summary>
public class TrampolineTests() : PropTest(FurnishRoom)
{
    // A point above the trampoline, in pixels.
    private const float ABOVE_X = 470;
    private const float ABOVE_Y = 450;

    private static void FurnishRoom(Stage room)
    {
        room.AddTrampoline(500, 746);
        room.AddPerson(Cast.Max, 1000, 740);
        room.AddToy(Icons.SoccerBall, Stuff.Ball, 1200, 740, height: 56);
    }

    [Theory, InlineData("Max"), InlineData("soccer-ball")]
    public void It_throws_what_lands_on_it_until_it_is_off(string name)
    {
        Draggable jumper = Toy(name);
        Carry(jumper, ABOVE_X, ABOVE_Y);

        float jumpHeight = MeasureMovement(() => jumper.Transform.Y);
        Assert.True(jumpHeight > 1.5f);
        WaitSeconds(12); // until the jumper has got off
        Assert.Equal(0, MeasureMovement(() => jumper.Transform.Y), 0.01f);
    }

    [Fact]
    public void Left_just_as_somebody_takes_off_they_still_stand_still_afterwards()
    {
        Hold(Toy("Max"), Here.Place.Point(ABOVE_X, ABOVE_Y)).Up();
        WaitUntil(() => !ComesToRest("Max"), maxSeconds: 4);
        LeaveAndComeBack();
        Assert.True(ComesToRest("Max"));
    }

    /// <summary>Returns whether somebody stands still where they land. While they jump on the trampoline, they bounce instead.</summary>
    private static bool ComesToRest(string name) => Toy(name).kinematicWhenDown;
}

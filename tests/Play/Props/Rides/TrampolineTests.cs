using Content;
using Content.Rides;

namespace Play;

public class TrampolineTests() : PropTest(FurnishRoom)
{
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
        Carry(jumper, 470, 450);

        Assert.True(MeasureMovement(() => jumper.Transform.Y) > 1.5f);
        WaitSeconds(12);
        Assert.Equal(0, MeasureMovement(() => jumper.Transform.Y), 0.01f);
    }

    [Fact]
    public void Left_just_as_somebody_takes_off_they_still_stand_still_afterwards()
    {
        Hold(Toy("Max"), Here.Place.Point(470, 450)).Up();
        WaitUntil(() => !Toy("Max").kinematicWhenDown, maxSeconds: 4);
        LeaveAndComeBack();
        Assert.True(Toy("Max").kinematicWhenDown);
    }
}

using Content.Rides;
using Content;

namespace Play;

public class SledgeTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddSledgeHill(620, 600);
        room.AddToy(Sledges.Sledge, 1100, 740);
        room.AddPerson(Cast.Max, 200, 730);
        room.AddPerson(Cast.Poppy, 330, 730);
    }

    [Fact]
    public void It_whizzes_down_with_who_is_put_in_and_climbs_up_again()
    {
        Transform sledge = Part<Transform>("Sledge hill/Steep part/Gentle part/Sledge");
        Vector2 top = sledge.PositionXY;
        Carry(Toy("Max"), Part<Socket>("Sledge hill/Steep part/Gentle part/Sledge/Seat"));
        WaitSeconds(1);
        Assert.True(Person("Max").IsInSocket);
        AssertNear(top + new Vector2(5.8f, -2.42f), sledge.PositionXY, within: 0.1f);

        Restart();
        sledge = Part<Transform>("Sledge hill/Steep part/Gentle part/Sledge");
        WaitSeconds(8);
        AssertNear(top, sledge.PositionXY, within: 0.1f);
        Assert.Equal(0, TiltOf(sledge), 1f);
    }

    [Fact]
    public void One_to_take_along_glides_on_with_its_rider()
    {
        Carry(Toy("Poppy"), Part<Socket>("Sledge/Picture/Seat"));
        Carry(Toy("Sledge"), 1000, 690);
        WaitSeconds(2);
        Assert.InRange(Toy("Sledge").Transform.X, 6, 9.5f);
        Assert.InRange(Toy("Poppy").Transform.X - Toy("Sledge").Transform.X, -0.3f, 0.3f);
    }

    [Fact]
    public void By_its_middle_a_finger_takes_the_sledge_along_and_leaves_its_rider_in_it()
    {
        Draggable sledge = Toy("Sledge");
        Carry(Toy("Poppy"), Part<Socket>("Sledge/Picture/Seat"));
        Vector2 middle = sledge.Transform.PositionXY + new Vector2(0, 0.5f);
        FingerDown(middle).MoveTo(middle + new Vector2(-3, 2), frames: 10).Rest().Up();
        WaitSeconds(4);

        Assert.True(Person("Poppy").IsInSocket);
        Assert.InRange(middle.X - sledge.Transform.X, 2, 9);
    }

    [Fact]
    public void Whoever_sits_in_the_sledge_on_the_hill_goes_again_when_a_finger_presses_its_middle()
    {
        Carry(Toy("Max"), Part<Socket>("Sledge hill/Steep part/Gentle part/Sledge/Seat"));
        WaitSeconds(8);
        Transform sledge = Part<Transform>("Sledge hill/Steep part/Gentle part/Sledge");
        Vector2 top = sledge.PositionXY;
        FingerDown(top + new Vector2(0, 0.5f)).Up();
        WaitSeconds(2);

        Assert.InRange(Vector2.Distance(top, sledge.PositionXY), 3, 8);
        Assert.True(Person("Max").IsInSocket);
    }
}

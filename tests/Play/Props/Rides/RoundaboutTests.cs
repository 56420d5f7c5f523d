using Content;
using Content.Rides;

namespace Play;

public class RoundaboutTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddRoundabout(683, 700).Left.AddToy(Icons.TeddyBear, Stuff.Plush, height: 76).BehavesLikeDoll();
        room.AddPerson(Cast.Max, 200, 740);
    }

    [Fact]
    public void It_carries_its_rider_round_and_back_to_their_place()
    {
        Transform teddy = Toy("teddy-bear").Transform;
        float place = teddy.X;

        Tap("Roundabout");
        Tap("Roundabout");

        Assert.InRange(MeasureMovement(() => teddy.X), 1.7f, 2);
        WaitSeconds(9);
        Assert.Equal(place, teddy.X, 0.01f);
    }

    [Fact]
    public void It_seats_whoever_is_let_go_at_its_pole()
    {
        Carry(Toy("Max"), 683, 640);
        Assert.True(Person("Max").IsInSocket);
    }
}

using Content;
using Content.Rides;

namespace Play;

public class SlideTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddSlide(600, 614);
        room.AddPerson(Cast.Max, 1110, 740); // who comes down beside him would step aside
        room.AddPerson(Cast.Greta, 1200, 740);
        room.AddPerson(Cast.Juno, 1300, 740);
        room.AddToy(Icons.SoccerBall, Stuff.Ball, 100, 740, height: 56);
    }

    [Theory, InlineData("Max"), InlineData("Greta"), InlineData("Juno"), InlineData("soccer-ball")]
    public void Whoever_goes_down_can_go_again(string name)
    {
        for (int turn = 0; turn < 2; turn++)
        {
            Carry(Toy(name), Part<Socket>("Slide/Top"));
            WaitSeconds(3);

            Assert.Equal(Part<Transform>("Slide/Foot").X, Toy(name).Transform.X, 0.1f);
            Assert.Equal(0, Part<Socket>("Slide/Top").Count);
        }
    }

    [Theory, InlineData("Max"), InlineData("Juno")]
    public void Whoever_is_let_go_in_the_tower_stands_on_its_platform(string name)
    {
        Carry(Toy(name), 445, 520); // from behind its rail

        Assert.Equal(Part<Transform>("Slide/Shelf").Y, Toy(name).draggableCollider.Bounds.Min.Y, 0.2f);
    }
}

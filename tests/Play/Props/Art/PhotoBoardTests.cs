using Content;
using Content.Art;

namespace Play;

public class PhotoBoardTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddPhotoBoard(683, 600);
        room.AddPerson(Cast.Dad, 200, 720);
        room.AddPerson(Cast.Teddy, 1100, 720);
    }

    [Fact]
    public void The_faces_of_tall_and_small_people_are_seen_in_its_holes()
    {
        AssertFaceFillsHole("Dad", "Mermaid", 591, 374);
        AssertFaceFillsHole("Teddy", "Diver", 781, 410);
    }

    /// <param name="x">The middle of the hole.</param>
    private void AssertFaceFillsHole(string person, string hole, float x, float y)
    {
        const float CHIN_BELOW_MIDDLE = 55; // pixels: heads have their pivot at the chin
        Carry(Toy(person), Part<Socket>(hole));
        AssertNear(Here.Place.Point(x, y + CHIN_BELOW_MIDDLE), Part<Transform>($"{person}/Head").PositionXY, within: 0.06f);
    }
}

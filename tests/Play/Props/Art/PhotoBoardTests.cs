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
        foreach ((string hole, string person, float x, float y) in
            (ReadOnlySpan<(string, string, float, float)>)[("Mermaid", "Dad", 591, 374), ("Diver", "Teddy", 781, 410)])
        {
            Carry(Toy(person), Part<Socket>(hole));
            Transform face = Part<Transform>($"{person}/Head");
            AssertNear(Here.Place.Point(x, y + 55), face.PositionXY, within: 0.06f);
        }
    }
}

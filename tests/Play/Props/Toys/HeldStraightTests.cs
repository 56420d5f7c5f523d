using Content;
using Content.Animals;

namespace Play;

public class HeldStraightTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Icons.RacingCar, Stuff.Metal, 400, 740, height: 46).Named("Car").Rolls();
        room.AddPet(Species.Dog, 900, 740).Named("Dog");
    }

    [Theory, InlineData("Car"), InlineData("Dog")]
    public void Carried_straight_up_by_a_trembling_finger_it_looks_one_way(string name)
    {
        Finger finger = Press(Toy(name));
        Vector2 from = finger.WorldPoint;
        List<float> looks = [];
        for (int i = 1; i <= 12; i++)
        {
            finger.MoveTo(from + new Vector2(i % 2 * 0.03f, i * 0.12f));
            looks.Add(MathF.Sign(PictureOf(name).LocalScale.X));
        }

        Assert.Single(looks.Distinct());
    }
}

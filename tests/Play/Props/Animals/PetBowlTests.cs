using Content;
using Content.Animals;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class PetBowlTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddPetBowl(683, 700);
        room.AddToy(PetBowls.Bone, 300, 720);
        room.AddToy(Meats.Fish, 200, 720);
        room.AddToy(Meats.Steak, 420, 720).Root.GetOrAdd<FoodItem>().isBurned = true;
        room.AddToy(Icons.Bucket, Stuff.Metal, 1000, 720, height: 50);
        room.AddPerson(Cast.Bo, 1200, 740);
        room.AddToy(Kettles.Kettle, 1100, 730).Holds(Drinks.Water, level: 1);
    }

    [Fact]
    public void Water_is_poured_into_it_and_a_tap_empties_it()
    {
        LiquidItem water = Part<LiquidItem>("Pet bowl/Drink");
        Drag(Toy("Kettle").draggableCollider.Bounds.Center.XY(), Board.Point(650, 580), frames: 6);
        WaitSeconds(1);
        Assert.Equal(1, water.Percent);

        Tap("Pet bowl");
        WaitSeconds(3);
        Assert.Equal(0, water.Percent);
    }

    [Theory]
    [InlineData("Bone", "happy", true)]
    [InlineData("fish-raw", "happy", true)]
    [InlineData("steak-raw", "yuck", true)] // it is burnt
    [InlineData("Bo", "laughing", false)]
    [InlineData("bucket", "puzzled", false)]
    public void It_pulls_another_face_at_each_visitor_and_takes_what_can_be_eaten(string visitor, string face, bool isTaken)
    {
        Socket bowl = Part<Socket>("Pet bowl/Inside");

        Finger finger = Hold(Toy(visitor), bowl.Transform.PositionXY + new Vector2(0, 0.3f));
        Assert.Equal([$"pet-bowl-face-{face}"], Faces());
        finger.Up();
        WaitSeconds(1);

        Assert.Equal(["pet-bowl-face-calm"], Faces());
        Assert.Equal(isTaken, bowl.Count == 1);
        Assert.NotNull(Reach.FindTouchableSpot(Toy(visitor)));

        static IEnumerable<string> Faces() =>
            All<SpriteRenderer>().Select(picture => picture.Name).Where(name => name.Contains("bowl-face"));
    }
}

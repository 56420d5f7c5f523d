using Content;
using Content.Animals;

namespace Play;

public class PetBowlTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddPetBowl(683, 700);
        room.Toy(PetBowls.Bone, 300, 720);
        room.Food(Icons.RedApple, 200, 720, high: 40);
        room.Toy(Icons.Bucket, Stuff.Metal, 1000, 720, high: 50);
        room.Person(Cast.Bo, 1200, 740);
    }

    [Theory]
    [InlineData("Bone", "happy", true)]
    [InlineData("red-apple", "yuck", false)]
    [InlineData("Bo", "laughing", false)]
    [InlineData("bucket", "puzzled", false)]
    public void It_pulls_another_face_at_each_visitor_and_takes_only_the_bone(string visitor, string face, bool isTaken)
    {
        Socket bowl = Part<Socket>("Pet bowl/Inside");

        Finger finger = Hold(Toy(visitor), bowl.Transform.PositionXY + new Vector2(0, 0.3f));
        Assert.Equal([$"pet-bowl-face-{face}"], Faces());
        finger.Up();
        Pass(1);

        Assert.Equal(["pet-bowl-face-calm"], Faces());
        Assert.Equal(isTaken, bowl.Count == 1);

        static IEnumerable<string> Faces() =>
            All<SpriteRenderer>().Select(it => it.Name).Where(name => name.Contains("bowl-face"));
    }
}

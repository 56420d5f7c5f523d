using Content;
using Content.Rides;
using Content.Toys;

namespace Play;

public class LodgerTests() : PropTest(FurnishRoom)
{
    private static Draggable Present => Toy("wrapped-gift");

    private static float MouseHeight => Part<Transform>("wrapped-gift/mouse").LocalY;

    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Icons.WrappedGift, Stuff.Paper, 400, 720, height: 60).HidesAnimal(Icons.Mouse, Sounds.Animal.Mouse);
        room.AddToy(Playthings.MagicWand, 800, 720);
        room.AddToy(Presents.Frog, 1000, 720);
        room.AddMagicHat(1200, 720, Sounds.Toy.Squeak);
        room.AddHayHeap(620, 600);
    }

    [Theory]
    [InlineData("wrapped-gift/mouse", "mouse")]
    [InlineData("wrapped-gift/frog", "frog")]
    [InlineData("top-hat/rabbit-face", "rabbit")]
    [InlineData("Hay heap/mouse", "mouse")]
    public void Whoever_looks_out_comes_along_with_the_finger_that_grabs_them(string lodger, string toy)
    {
        Transform animal = Part<Transform>(lodger);
        for (int time = 0; time < 2; time++)
        {
            if (animal.GetComponentAbove<Draggable>() is { } home) Tap(home);
            else Tap("Hay heap/hay-heap-front");
            WaitSeconds(0.8f);
            HashSet<Draggable> before = [.. All<Draggable>()];
            Finger finger = FingerDown(animal.GetRequiredComponent<SpriteRenderer>().Bounds.Center.XY() + new Vector2(0, 0.1f));
            Draggable taken = Assert.Single(All<Draggable>(), each => !before.Contains(each));
            Assert.StartsWith(toy, taken.Name);
            finger.MoveTo(finger.WorldPoint + new Vector2(-0.5f, 1), 8).Up();
            Assert.False(animal.GameObject.IsActiveInHierarchy);
            WaitSeconds(4);
        }
    }

    [Fact]
    public void Whoever_lives_in_a_toy_looks_out_under_a_wand_too()
    {
        float inside = MouseHeight;
        Hold(Toy("magic-wand"), Present.Transform.PositionXY + new Vector2(0, 0.5f));
        WaitSeconds(0.5f);
        Assert.NotEqual(inside, MouseHeight);
    }

    [Fact]
    public void Whoever_looks_out_of_a_toy_that_is_thrown_away_has_ducked_when_it_is_back()
    {
        float inside = MouseHeight;
        Tap(Present);
        Assert.NotEqual(inside, MouseHeight);
        Present.DestroyMe();
        WaitUntil(() => Present.GameObject.IsActiveInHierarchy);
        WaitSeconds(2);
        Assert.Equal(inside, MouseHeight, 0.01f);
    }
}

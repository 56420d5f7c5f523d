using Content;
using Content.Rides;
using Content.Toys;

namespace Play;

/// <summary>
/// Lodgers: small animals that live in a toy or in a heap of hay. When a finger taps their home, or a magic wand is held over it, they look
/// out for some seconds. Meanwhile, a finger can take them as a toy.
/// </summary>
public class LodgerTests() : PropTest(FurnishRoom)
{
    private static Draggable Present => Toy("wrapped-gift");

    private static float MouseHeight => Part<Transform>("wrapped-gift/mouse").LocalY;

    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Icons.WrappedGift, Stuff.Paper, 400, 720, height: 60).HidesAnimal(Icons.Mouse, Sounds.Animal.Mouse);
        room.AddToy(Playthings.MagicWand, 800, 720);
        room.AddToy(Presents.Frog, 1000, 720); // a second present, with a frog in it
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
        for (int time = 0; time < 2; time++) // there is always another one
        {
            if (animal.GetComponentAbove<Draggable>() is { } home) Tap(home);
            else Tap("Hay heap/hay-heap-front");
            WaitSeconds(0.8f);

            // At the touch, a new toy comes into the finger.
            HashSet<Draggable> before = [.. All<Draggable>()];
            Finger finger = FingerDown(animal.GetRequiredComponent<SpriteRenderer>().Bounds.Center.XY() + new Vector2(0, 0.1f));
            Draggable taken = Assert.Single(All<Draggable>(), each => !before.Contains(each));
            Assert.StartsWith(toy, taken.Name);

            finger.MoveTo(finger.WorldPoint + new Vector2(-0.5f, 1), frames: 8).Up();
            Assert.False(animal.GameObject.IsActiveInHierarchy);
            WaitSeconds(4); // until the next one is at home
        }
    }

    [Fact]
    public void Whoever_lives_in_a_toy_looks_out_under_a_wand_too()
    {
        float hiddenHeight = MouseHeight;
        Hold(Toy("magic-wand"), Present.Transform.PositionXY + new Vector2(0, 0.5f));
        WaitSeconds(0.5f);
        Assert.NotEqual(hiddenHeight, MouseHeight);
    }

    [Fact]
    public void Whoever_looks_out_of_a_toy_that_is_thrown_away_has_ducked_when_it_is_back()
    {
        float hiddenHeight = MouseHeight;
        Tap(Present);
        Assert.NotEqual(hiddenHeight, MouseHeight);
        Present.DestroyMe();
        WaitUntil(() => Present.GameObject.IsActiveInHierarchy);
        WaitSeconds(2);
        Assert.Equal(hiddenHeight, MouseHeight, 0.01f);
    }
}

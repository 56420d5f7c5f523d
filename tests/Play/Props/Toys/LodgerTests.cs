using Content;

namespace Play;

public class LodgerTests() : PropTest(Bench)
{
    private static Draggable Present => Toy("wrapped-gift");

    private static float MouseHeight => Part<Transform>("wrapped-gift/mouse").LocalY;

    private static void Bench(Stage room) =>
        room.Toy(Icons.WrappedGift, Stuff.Paper, 400, 720, high: 60).Lodges(Icons.Mouse, Sounds.Animal.Mouse);

    [Fact]
    public void Whoever_looks_out_of_a_toy_that_is_thrown_away_has_ducked_when_it_is_back()
    {
        float inside = MouseHeight;
        Tap(Present);
        Assert.NotEqual(inside, MouseHeight);
        Present.DestroyMe();
        PassUntil(() => Present.GameObject.IsActiveInHierarchy);
        Pass(2);
        Assert.Equal(inside, MouseHeight, 0.01f);
    }
}

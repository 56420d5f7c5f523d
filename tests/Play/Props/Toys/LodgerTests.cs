using Content;
using Content.Toys;

namespace Play;

public class LodgerTests() : PropTest(Bench)
{
    private static Draggable Present => Toy("wrapped-gift");

    private static float MouseHeight => Part<Transform>("wrapped-gift/mouse").LocalY;

    private static void Bench(Stage room)
    {
        room.Toy(Icons.WrappedGift, Stuff.Paper, 400, 720, high: 60).Lodges(Icons.Mouse, Sounds.Animal.Mouse);
        room.Toy(Playthings.MagicWand, 800, 720);
    }

    [Fact]
    public void Whoever_lives_in_a_toy_looks_out_under_a_wand_too()
    {
        float inside = MouseHeight;
        Hold(Toy("magic-wand"), Present.Transform.PositionXY + new Vector2(0, 0.5f));
        Pass(0.5f);
        Assert.NotEqual(inside, MouseHeight);
    }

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

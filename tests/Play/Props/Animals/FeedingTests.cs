using Content;
using Content.Animals;
using Content.Cooking;
using Content.Toys;

namespace Play;

public class FeedingTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.Toy(Penguins.Penguin, 200, 700);
        room.Toy(CuddlyToys.TeddyBear, 400, 700);
        room.Take(Horses.NewHorse(), 700, 700);
        room.AddSquirrel((960, 300), (1200, 300));
        room.Toy(Foods.RedApple, 60, 744);
        room.Take(Belongings.Dummy(), 1100, 744);
    }

    [Theory, InlineData("Penguin/Mouth"), InlineData("teddy-bear/Mouth"), InlineData("Horse/Head/Mouth"), InlineData("Squirrel/Mouth")]
    public void An_animal_nibbles_at_what_is_held_to_it_and_swallows_what_is_let_go_there(string mouth)
    {
        Finger finger = Hold(Toy("red-apple"), Part<Socket>(mouth).Transform.PositionXY).Rest(4);
        Assert.Equal("red-apple-bitten-1", SpriteOf(Toy("red-apple")));
        finger.Up();
        Pass(1);
        Assert.False(IsShown("red-apple"));

        PassUntil(() => IsShown("red-apple"), atMost: 40);
        Assert.Equal("red-apple", SpriteOf(Toy("red-apple")));
    }

    [Fact]
    public void What_is_put_down_beside_an_animal_stays_there_whole()
    {
        Carry(Toy("red-apple"), 300, 740);
        Pass(1);
        Assert.Equal((true, "red-apple"), (IsShown("red-apple"), SpriteOf(Toy("red-apple"))));
    }

    [Fact]
    public void A_dummy_stays_in_a_bears_mouth()
    {
        Carry(Toy("dummy"), Part<Socket>("teddy-bear/Mouth"));
        Assert.True(Toy("dummy").IsChildOf(Toy("teddy-bear")));
    }
}

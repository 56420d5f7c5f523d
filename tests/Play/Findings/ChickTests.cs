using Content;
using Content.Castle;
using Content.Cooking;

namespace Play;

public class ChickTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddHungryKnight(900, 630);
        room.Take(Eggs.NewEgg(Icons.Egg), 300, 740);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_hungry_knight_eats_an_egg_but_no_chick(bool isHatched)
    {
        if (isHatched) Tap(Toy("egg"));
        Carry(Toy("egg"), 900, 380);
        Assert.Equal(isHatched, IsShown("egg"));
    }
}

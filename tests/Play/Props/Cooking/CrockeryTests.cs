using Content;
using Content.Cooking;
using static Content.Pictures.Kitchen;

namespace Play;

public class CrockeryTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        Piece table = room.Stand("Table", 683, 640);
        table.Saucer(SaucerGreen, -100, -100).Cup(CupGreen);
        table.Saucer(SaucerPink, 100, -100).Swapping().Cup(CupYellow);
        table.Shelf(300, 400, -100).Cup(CupBlue, 350);
    }

    [Theory]
    [InlineData("saucer-green/Spot", false)]
    [InlineData("saucer-pink/Spot", true)]
    public void One_saucer_refuses_a_second_cup_and_the_other_swaps(string path, bool swaps)
    {
        (Draggable second, Socket saucer) = (Toy("cup-blue"), Part<Socket>(path));

        Carry(second, saucer);

        Assert.Equal((1, swaps), (saucer.Count, saucer.IsHoldingMe(second.GameObject)));
    }
}

using Content;
using Content.Fairies;

namespace Play;

public class WishTableTests() : PropTest(FurnishRoom)
{
    private static readonly Vector2 _overPlate = new(8, 3.3f);

    private static string Treat => Part<Socket>("Wish table/Spot").GetComponentBelow<Draggable>()?.Name ?? "nothing";

    private static void FurnishRoom(Stage room)
    {
        room.AddWishTable(800, 690);
        room.AddFairy(300, 300);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_fairy_over_the_plate_changes_the_food_whether_she_is_held_there_or_let_go(bool isHeld)
    {
        string before = Treat;
        Finger hand = Hold(Toy("Fairy"), _overPlate);
        if (!isHeld) hand.Up();
        WaitSeconds(3);
        Assert.Equal(before, Treat);
        WaitSeconds(2);
        Assert.NotEqual(before, Treat);
        Assert.Single(Part<Socket>("Wish table/Spot").Elements);
    }

    [Fact]
    public void However_often_it_changes_there_is_one_treat()
    {
        for (int visit = 0; visit < 3; visit++)
        {
            Finger hand = Hold(Toy("Fairy"), _overPlate);
            WaitSeconds(5);
            hand.MoveTo(new Vector2(2, 5)).Rest(8).Up();
            WaitSeconds(100); // what was used up grows back meanwhile
            Assert.Single(Part<Socket>("Wish table/Spot").GetComponentsBelow<Draggable>());
        }
    }

    [Fact]
    public void One_who_is_only_carried_past_changes_nothing()
    {
        string before = Treat;
        Hold(Toy("Fairy"), _overPlate).MoveTo(new Vector2(2, 5)).Rest(8).Up();
        WaitSeconds(6);
        Assert.Equal(before, Treat);
    }
}

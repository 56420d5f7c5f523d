using Content;
using Content.Cooking;
using Framework.Custom;

namespace Play;

/// <summary>Tests of a board on which a bun, its fillings and a top become a burger.</summary>
public class BurgerTests() : PropTest(FurnishRoom)
{
    private const string BUN = "Refill/Bun bottom(Clone)";
    private const string TOP = "bun-top(Clone)";

    private static Socket Board => Part<BurgerMaking>("Burger board/Spot").GetRequiredComponent<Socket>();

    private static void FurnishRoom(Stage room)
    {
        Piece counter = room.AddFurniture("Counter", 683, 600, shadowRadius: 500);
        counter.AddShelf(-500, 500, -160);
        counter.AddBurgerBoard(0, -160);
        Asset<GameObject>[] parts =
        [
            Burgers.Bottom, Burgers.Top, Burgers.MeatPatty, Burgers.FishPatty, Burgers.VeggiePatty, Burgers.Cheese,
            Burgers.Salad, Burgers.Tomato,
        ];
        room.AddPerson(Cast.Mum, 1250, 740);
        foreach ((int i, Asset<GameObject> part) in parts.Index()) counter.AddRefillingSpot(i * 84 - 290, -330, part);
    }

    [Theory]
    [InlineData("burger-meat-1", "patty-meat-raw(Clone)")]
    [InlineData("burger-deluxe-1", "patty-fish-raw(Clone)", "cheese-slice(Clone)")]
    [InlineData("burger-veggie-1", "lettuce(Clone)")]
    public void A_bun_its_filling_and_a_top_make_a_burger_that_is_eaten_for_good(string look, params string[] fillings)
    {
        foreach (string part in (string[])[BUN, .. fillings, TOP]) Carry(Toy(part), Board);
        WaitSeconds(1);

        Draggable burger = Board.Elements.Single().GetRequiredComponent<Draggable>();
        Assert.Equal(look, SpriteOf(burger));
        Assert.Single(burger.GetComponentsBelow<Draggable>(includeInactive: true));

        Finger finger = Hold(burger, Person("Mum").socketData.mouth!.Transform.PositionXY);
        WaitSeconds(3);
        finger.Up();
        WaitSeconds(1);
        Assert.True(burger == null);
    }

    [Fact]
    public void Half_made_or_finished_it_outlasts_a_visit_elsewhere()
    {
        Carry(Toy(BUN), Board);
        Carry(Toy("patty-meat-raw(Clone)"), Board);
        LeaveAndComeBack();
        Carry(Toy(TOP), Board);
        LeaveAndComeBack();

        Draggable burger = Board.Elements.Single().GetRequiredComponent<Draggable>();
        Assert.Single(burger.GetComponentsBelow<Draggable>(includeInactive: true));
        Carry(burger, 1200, 720);
        Carry(burger, Board); // the board takes buns only, and no burger
        Carry(Toy(BUN), Board);

        Assert.NotSame(burger, Board.Elements.Single().GetComponent<Draggable>());
    }
}

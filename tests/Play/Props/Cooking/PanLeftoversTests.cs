using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

/// <summary>Tests that a stove forgets what is taken out of the pan on it.</summary>
public class PanLeftoversTests() : PropTest(FurnishRoom)
{
    private const int RING = 1; // the index of the stove's right ring, and of its knob

    private static Socket Ring => All<Stove>()[RING].stoveSocket!;

    private static void FurnishRoom(Stage room)
    {
        room.AddStove(683, 620);
        room.AddToy(Cookware.Pan, 1100, 720).Inside.AddToy(Ices.NewSundaeGlass());
        room.AddFurniture("Table", 200, 640).AddRefillingSpot(0, -100, Burgers.MeatPatty);
        room.AddFurniture("Table", 400, 640).AddRefillingSpot(0, -100, Burgers.FishPatty);
    }

    [Fact]
    public void A_glass_of_ice_that_is_taken_out_of_the_pan_leaves_it_silent()
    {
        Draggable glass = Toy("Sundae glass");
        Assert.True(glass.GetComponentBelow<Socket>()!.TryToReceive(Object.Clone(Ices.Scoop.Value)));
        TurnKnob();
        Carry(Toy("Pan"), Ring);
        Assert.Equal(1, CountPlaying(Sounds.Kitchen.Sizzle));

        Carry(glass, 200, 740);
        TurnKnob(); // turns the ring off
        WaitSeconds(1);
        Assert.Equal(0, CountPlaying(Sounds.Kitchen.Sizzle));
    }

    [Fact]
    public void What_is_taken_off_a_pile_in_the_pan_burns_no_more()
    {
        Draggable lower = Toy("patty-meat-raw(Clone)");
        Draggable upper = Toy("patty-fish-raw(Clone)");
        Carry(lower, 900, 740);
        Carry(upper, lower.Transform.PositionXY + new Vector2(0, 0.1f));
        Carry(Toy("Sundae glass"), 60, 740);
        Carry(lower, Toy("Pan").GetComponentBelow<Socket>()!);
        Assert.True(upper.IsChildOf(lower) && lower.IsChildOf(Toy("Pan")));

        Carry(Toy("Pan"), Ring);
        TurnKnob();
        WaitSeconds(5);
        Carry(upper, 200, 740);
        WaitSeconds(5);
        Assert.True(upper.GetComponent<FoodItem>()!.isCooked);
        Assert.False(upper.GetComponent<FoodItem>()!.isBurned);
    }

    private void TurnKnob() => Tap(All<Clickable>().Where(knob => knob.Name == "knob-off").ElementAt(RING));
}

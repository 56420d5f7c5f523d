using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class BlenderTests() : PropTest(FurnishRoom)
{
    private static LiquidItem Jug => Toy("Smoothie jug").GameObject.GetRequiredComponent<LiquidItem>();

    private static Socket Inside => Part<Socket>("Smoothie jug/Inside");

    private static void FurnishRoom(Stage room)
    {
        Piece counter = room.AddFurniture("Counter", 683, 600);
        counter.AddBlender(0, -100);
        Surface table = counter.AddShelf(-500, -120, -100);
        table.AddFood(Icons.Strawberry, -400, height: 40);
        table.AddFood(Icons.Banana, -320, height: 44);
        table.AddFood(Icons.Broccoli, -240, height: 40);
        table.AddToy(Icons.Drum, Stuff.Wood, -160, height: 50);
        room.AddPerson(Cast.Kofi, 1160, 730);
    }

    [Fact]
    public void Fruits_become_a_drink_of_their_mixed_colour_and_grow_back()
    {
        foreach (string thing in new string[] { "strawberry", "banana", "drum" }) Carry(Toy(thing), Inside);
        Assert.Equal(2, Inside.Count);
        Tap("Blender/button-red");
        WaitSeconds(2);
        Assert.Equal(1, CountPlaying(Sounds.Kitchen.Blender));
        Assert.False(Toy("Smoothie jug").draggableCollider.IsEnabled);

        WaitSeconds(4);
        Assert.Equal(0, CountPlaying(Sounds.Kitchen.Blender));
        Assert.Equal(1, Jug.Percent);
        Assert.Equal(0, Inside.Count);
        Color mixed = (Color.Hex(0xf0455a) + Color.Hex(0xffd94a)) / 2; // strawberry and banana
        Assert.Equal(mixed.R, Jug.GetColor().R, precision: 2);
        Assert.Equal(mixed.G, Jug.GetColor().G, precision: 2);

        Object.DestroyNow(Toy("Smoothie jug").GameObject); // fruit grows back even without the jug
        WaitSeconds(32);
        Assert.True(IsShown("strawberry"));
    }

    [Fact]
    public void Left_while_it_blends_it_is_done_and_silent_afterwards()
    {
        Carry(Toy("broccoli"), Inside);
        Tap("Blender/button-red");
        WaitSeconds(1);
        LeaveAndComeBack();
        WaitSeconds(1);

        Assert.Equal(0, CountPlaying(Sounds.Kitchen.Blender));
        Assert.Equal(1, Jug.Percent);
        Assert.False(IsShown("jug-lid"));
        Carry(Toy("Smoothie jug"), 300, 720);
        Carry(Toy("strawberry"), Inside); // the jug takes fruit only while it stands in the blender
        Assert.Equal(0, Inside.Count);
    }

    [Fact]
    public void A_childs_hand_holds_the_jug_although_that_reaches_up_to_the_mouth()
    {
        Socket hand = Part<Socket>("Kofi/Hand Right Socket");
        Carry(Toy("Smoothie jug"), hand);
        Assert.True(hand.IsHoldingMe(Toy("Smoothie jug").GameObject));
        Bounds jug = Toy("Smoothie jug").draggableCollider.Bounds;
        Assert.InRange(hand.Transform.X, jug.Min.X, jug.Max.X);
    }
}

using Content;
using Content.Animals;
using Content.Cooking;
using Content.Household;
using Framework.Extensions;

namespace Play;

public class HidingTests() : PropTest(FurnishRoom)
{
    private static Socket Fridge => Part<Socket>("Cooler/Inside/Seat");

    private static void FurnishRoom(Stage room)
    {
        room.AddFridge(300, 607, freezer => freezer.AddColdShelf(-310), cooler => cooler.AddColdShelf(-136).AddFood(Icons.Fish, 0, height: 40));
        room.AddStove(700, 607, isOvenOpen: false).Left.AddToy(Cookware.Pot);
        room.AddWashingMachine(1240, 607);
        room.AddFurniture("Bin", 60, 740, shadowRadius: 60).AddBin(0, -10, width: 100);
        room.AddPerson(Cast.Tilly, 520, 740);
        room.AddPerson(Cast.Dad, 900, 740);
        room.AddPerson(Cast.Bo, 1100, 740);
        room.AddPet(Species.Cat, 380, 740).Named("Cat");
    }

    [Fact]
    public void A_child_hides_in_the_fridge_before_the_food_and_is_still_there_after_a_kill()
    {
        Tap("Cooler/Door/fridge-lower-closed");
        Carry(Toy("Tilly"), Fridge);
        Assert.True(Fridge.GetComponent<SortingGroup>()!.IsInFront(Part<SortingGroup>("Cooler/Inside/Inside")));

        Tap("Cooler/Door/fridge-lower-open");
        Restart();
        Assert.False(Toy("Tilly").GameObject.IsActiveInHierarchy);

        Tap("Cooler/Door/fridge-lower-closed");
        Assert.True(Toy("Tilly").IsChildOf(Fridge));
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Tilly")));
        Assert.NotNull(Fridge.GetComponent<SortingGroup>()!.ClipBottom); // her feet don't stick out
        Carry(Toy("Tilly"), 520, 740);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("fish")));
        Carry(Toy("Dad"), Fridge); // too tall
        Assert.Equal(0, Fridge.Count);
    }

    [Theory, InlineData("Tilly"), InlineData("Bo"), InlineData("Cat")]
    public void Whoever_is_put_down_on_the_floor_before_the_open_fridge_stays_there(string name)
    {
        Tap("Cooler/Door/fridge-lower-closed");
        Carry(Toy(name), 300, 625);
        Assert.Equal(0, Fridge.Count);
    }

    [Fact]
    public void A_child_looks_out_of_the_washing_machine_and_tumbles_out_before_the_door_shuts()
    {
        Socket drum = Part<Socket>("Washing machine/Seat");
        Tap("Washing machine/Door");
        Carry(Toy("Tilly"), drum);
        Restart();
        drum = Part<Socket>("Washing machine/Seat");
        Assert.True(Toy("Tilly").IsChildOf(drum));
        Vector2 face = Toy("Tilly").GetComponent<CharacterController>()!.Head!.Transform.PositionXY + new Vector2(0, 0.4f);
        FingerDown(face).MoveTo(face + new Vector2(-3, 0)).Rest(4).Up();
        WaitSeconds(1);
        Assert.Equal((0, -3), (drum.Count, MathF.Round(Toy("Tilly").Transform.X - face.X)));
        Carry(Toy("Tilly"), drum); // its door has stayed open

        Tap("Washing machine/washer-button");
        WaitSeconds(1);
        Assert.Equal((0, true), (drum.Count, Toy("Tilly").GameObject.IsActiveInHierarchy));
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Tilly")));
    }

    [Fact]
    public void A_baby_gets_into_the_pot_which_hops_off_the_stove_with_it()
    {
        Carry(Toy("Bo"), Toy("Pot").Transform.PositionXY + new Vector2(0, 0.4f));
        WaitSeconds(2);

        Assert.True(Toy("Bo").IsChildOf(Toy("Pot")));
        Assert.False(Toy("Pot").IsChildOf(Part<Transform>("Stove")));
    }

    [Fact]
    public void A_pot_is_thrown_away_only_when_nobody_hides_in_it()
    {
        Carry(Toy("Cat"), Toy("Pot").Transform.PositionXY + new Vector2(0, 0.4f));
        Assert.True(Toy("Cat").IsChildOf(Toy("Pot")));
        Carry(Toy("Pot"), Part<Socket>("Bin/Inside"));
        Assert.True(IsShown("Pot/Cat"));

        Carry(Toy("Cat"), 700, 740);
        Carry(Toy("Pot"), Part<Socket>("Bin/Inside"));
        Assert.False(IsShown("Pot"));
    }
}

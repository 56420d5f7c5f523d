using Content;
using Content.Animals;
using Content.Cooking;
using Content.Household;

namespace Play;

/// <summary>
/// Tests where people and pets can hide: children in the fridge and in the washing machine, and babies and cats in a pot.
/// </summary>
public class HidingTests() : PropTest(FurnishRoom)
{
    private const string SHUT_FRIDGE_DOOR = "Cooler/Door/fridge-lower-closed";
    private const string OPEN_FRIDGE_DOOR = "Cooler/Door/fridge-lower-open";

    private static Socket PlaceInFridge => Part<Socket>("Cooler/Inside/Seat");

    private static Socket PlaceInWashingMachine => Part<Socket>("Washing machine/Seat");

    private static Draggable Tilly => Toy("Tilly"); // a child

    private static void FurnishRoom(Stage room)
    {
        const float FREEZER_SHELF_Y = -310; // pixels from the foot of the fridge
        const float COOLER_SHELF_Y = -136;

        room.AddFridge(
            300, 607,
            freezer => freezer.AddColdShelf(FREEZER_SHELF_Y),
            cooler => cooler.AddColdShelf(COOLER_SHELF_Y).AddFood(Icons.Fish, 0, height: 40));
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
        SortingGroup shelf = Part<SortingGroup>("Cooler/Inside/Inside");
        Tap(SHUT_FRIDGE_DOOR);
        Carry(Tilly, PlaceInFridge);
        Assert.True(PlaceInFridge.GetComponent<SortingGroup>()!.IsInFront(shelf));

        Tap(OPEN_FRIDGE_DOOR);
        Restart();
        Assert.False(Tilly.GameObject.IsActiveInHierarchy); // behind the shut door

        Tap(SHUT_FRIDGE_DOOR);
        Assert.True(Tilly.IsChildOf(PlaceInFridge));
        Assert.NotNull(Reach.FindTouchableSpot(Tilly));
        Assert.NotNull(PlaceInFridge.GetComponent<SortingGroup>()!.ClipBottom); // her feet don't stick out

        // Without Tilly, a finger reaches the food. Dad is too tall to hide there.
        Carry(Tilly, 520, 740);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("fish")));
        Carry(Toy("Dad"), PlaceInFridge);
        Assert.Equal(0, PlaceInFridge.Count);
    }

    [Theory, InlineData("Tilly"), InlineData("Bo"), InlineData("Cat")]
    public void Whoever_is_put_down_on_the_floor_before_the_open_fridge_stays_there(string name)
    {
        Tap(SHUT_FRIDGE_DOOR);
        Carry(Toy(name), 300, 625);
        Assert.Equal(0, PlaceInFridge.Count);
    }

    [Fact]
    public void A_child_looks_out_of_the_washing_machine_and_tumbles_out_before_the_door_shuts()
    {
        const float WAY_OUT = -3; // units, to the left

        Tap("Washing machine/Door");
        Carry(Tilly, PlaceInWashingMachine);
        Restart();
        Assert.True(Tilly.IsChildOf(PlaceInWashingMachine));

        // A finger on her face pulls her out.
        Vector2 face = Person("Tilly").Head!.Transform.PositionXY + new Vector2(0, 0.4f);
        FingerDown(face).MoveTo(face + new Vector2(WAY_OUT, 0)).Rest(4).Up();
        WaitSeconds(1);
        Assert.Equal(0, PlaceInWashingMachine.Count);
        Assert.Equal(WAY_OUT, MathF.Round(Tilly.Transform.X - face.X));

        // The door is still open, so she can hide again. The button shuts it, and washes nobody.
        Carry(Tilly, PlaceInWashingMachine);
        Tap("Washing machine/washer-button");
        WaitSeconds(1);
        Assert.Equal(0, PlaceInWashingMachine.Count);
        Assert.True(Tilly.GameObject.IsActiveInHierarchy);
        Assert.NotNull(Reach.FindTouchableSpot(Tilly));
    }

    [Fact]
    public void A_baby_gets_into_the_pot_which_hops_off_the_stove_with_it()
    {
        CarryIntoPot(Toy("Bo"));
        WaitSeconds(2);

        Assert.True(Toy("Bo").IsChildOf(Toy("Pot")));
        Assert.False(Toy("Pot").IsChildOf(Part<Transform>("Stove")));
    }

    [Fact]
    public void A_pot_is_thrown_away_only_when_nobody_hides_in_it()
    {
        CarryIntoPot(Toy("Cat"));
        Assert.True(Toy("Cat").IsChildOf(Toy("Pot")));
        Carry(Toy("Pot"), Part<Socket>("Bin/Inside"));
        Assert.True(IsShown("Pot/Cat"));

        Carry(Toy("Cat"), 700, 740);
        Carry(Toy("Pot"), Part<Socket>("Bin/Inside"));
        Assert.False(IsShown("Pot"));
    }

    private void CarryIntoPot(Draggable somebody) => Carry(somebody, Toy("Pot").Transform.PositionXY + new Vector2(0, 0.4f));
}

using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of pizzas. The child strews toppings onto dough, and an oven bakes it while its fire burns. A button lights the fire and shuts the
/// door, or puts the fire out.
/// </summary>
public class PizzaTests() : PropTest(FurnishRoom)
{
    private const float BAKING_SECONDS = 5; // after which a pizza is certainly done
    private const string OVEN_BUTTON = "Pizza oven/button-red";
    private const string CLOSED_DOOR = "Pizza oven/Door/pizza-oven-door-1"; // opens at a tap

    // Parts of a pizza, of which one is shown. Each has the name of its first picture, also if it shows that of another kind of pizza.
    private const string WHOLE_PIZZA = "pizza-plain-6";
    private const string FIVE_SLICES = "pizza-plain-5";

    private static Socket Oven => Part<Oven>("Pizza oven").ovenSocket;

    private static void FurnishRoom(Stage room)
    {
        room.AddPizzaOven(900, 620);
        Piece counter = room.AddFurniture("Counter", 380, 620);
        counter.AddShelf(-350, 300, -160);
        counter.AddToppingStand(-200, -160);
        counter.AddRefillingSpot(100, -160, Pizzas.Dough);
        room.AddPerson(Cast.Mum, 1250, 740);
    }

    [Theory]
    [InlineData("plain")]
    [InlineData("cheese", "topping-6-cheese")]
    [InlineData("vegetables", "topping-6-cheese", "topping-7-basil")]
    [InlineData("salami", "topping-5-pineapple", "topping-0-salami")]
    public void It_looks_like_the_first_of_its_toppings_that_counts(string kind, params string[] toppings)
    {
        Draggable pizza = Bake(toppings);

        Assert.Equal($"pizza-{kind}-6", SpriteOf(WHOLE_PIZZA));
        Assert.True(IsShown(WHOLE_PIZZA));
        Assert.DoesNotContain(pizza.GetComponentsBelow<Draggable>(includeInactive: true), IsTopping);
    }

    [Theory]
    [InlineData(8)] // a fast finger
    [InlineData(100)] // a slow one
    public void Toppings_also_fall_onto_dough_that_waits_in_the_oven(int frames)
    {
        Draggable dough = Prepare();
        Strew("topping-0-salami", dough, frames);
        Assert.True(dough.IsChildOf(Oven));
        Assert.Contains(dough.GetComponentsBelow<Draggable>(includeInactive: true), IsTopping);
    }

    [Fact]
    public void A_tap_takes_off_a_slice_and_a_mouth_eats_the_others_for_good()
    {
        Draggable pizza = Bake("topping-0-salami");
        Tap(CLOSED_DOOR);
        Carry(pizza, 600, 740);
        Tap(pizza);
        WaitSeconds(1);
        Draggable slice = All<Draggable>().Single(toy => toy.Name == "Pizza slice");
        Assert.Equal("slice-salami-1", SpriteOf(slice));
        LeaveAndComeBack();

        pizza = Part<SpriteRenderer>(FIVE_SLICES).GetComponentAbove<Draggable>()!;
        Assert.True(IsShown(FIVE_SLICES));
        Finger finger = Hold(pizza, Person("Mum").socketData.mouth!.Transform.PositionXY);
        WaitSeconds(4);
        finger.Up();
        WaitSeconds(1);
        Assert.True(pizza == null);
    }

    [Fact]
    public void Left_or_taken_out_before_it_is_done_it_is_dough_and_bakes_again()
    {
        // The child leaves while the pizza bakes. That puts the fire out.
        Prepare("topping-2-mushroom");
        Tap(OVEN_BUTTON);
        WaitSeconds(2);
        LeaveAndComeBack();
        WaitSeconds(4);
        Assert.False(IsShown("Pizza oven/Fire"));
        Assert.Equal(0, CountPlaying(Sounds.House.Fire));
        Assert.False(IsShown("Baked"));

        // The child takes the pizza out too early.
        Tap(OVEN_BUTTON);
        WaitSeconds(2);
        Tap(CLOSED_DOOR);
        Draggable dough = Oven.Elements[0].GetRequiredComponent<Draggable>();
        Carry(dough, 600, 740);
        WaitSeconds(4);
        Assert.False(IsShown("Baked"));

        // At last, the pizza bakes for long enough.
        Tap(OVEN_BUTTON); // puts the fire out
        Tap(CLOSED_DOOR);
        Carry(dough, Oven);
        Tap(OVEN_BUTTON);
        WaitSeconds(BAKING_SECONDS);
        Assert.True(dough.GetComponentBelow<SocketCustomDisplay>(includeInactive: true)!.GameObject.IsActiveInHierarchy);
    }

    private static bool IsTopping(Draggable toy) => toy.Name.StartsWith("topping", StringComparison.Ordinal);

    /// <summary>Bakes a pizza with these toppings.</summary>
    private Draggable Bake(params string[] toppings)
    {
        Draggable dough = Prepare(toppings);
        Tap(OVEN_BUTTON);
        WaitSeconds(BAKING_SECONDS);
        return dough;
    }

    /// <summary>Puts dough with these toppings into the oven.</summary>
    private Draggable Prepare(params string[] toppings)
    {
        Draggable dough = Toy("Pizza dough(Clone)");
        foreach (string topping in toppings) Strew(topping, dough);
        Carry(dough, Oven);
        return dough;
    }

    /// <param name="frames">How long the finger takes to carry the topping to the dough.</param>
    private void Strew(string topping, Draggable dough, int frames = 8)
    {
        Press(Part<Clickable>(topping)).Rest(frames: 2).MoveTo(dough.Transform.PositionXY, frames).Rest(frames: 8).Up();
        WaitSeconds(1);
    }
}

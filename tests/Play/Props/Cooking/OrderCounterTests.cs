using Content;
using Content.Cooking;

namespace Play;

/// <summary>Tests of a counter with a window that shows dishes. Its button sends the shown one out on a belt, from under a lid.</summary>
public class OrderCounterTests() : PropTest(FurnishRoom)
{
    private const float END_OF_BELT_X = 1.4f; // units from the lid

    private static List<Draggable> Dishes => All<Draggable>();

    private static Transform Lid => Part<Transform>("Order counter/Under the lid");

    private static void FurnishRoom(Stage room) => room.AddOrderCounter(200, 600, _ => { });

    [Fact]
    public void Each_order_is_a_fresh_dish_and_pushes_the_one_before_off_the_belt()
    {
        Order(seconds: 0.3f);
        Order(); // does nothing, as the first dish is still on its way
        Draggable first = Assert.Single(Dishes);
        Assert.Equal(END_OF_BELT_X, first.Transform.LocalX, tolerance: 0.01f);

        Tap("Order counter/arrow-right");
        WaitSeconds(1);
        Order();
        Assert.Equal(2, Dishes.Count);
        Assert.True(first.Transform.Y < Part<Transform>("Order counter").Y, "The first dish does not lie before the counter.");
        Assert.NotEqual(first.Name, Dishes.Find(dish => dish != first)!.Name);
    }

    [Fact]
    public void A_dish_that_is_snatched_on_its_way_does_not_hold_up_the_next()
    {
        Order(seconds: 0.9f);
        Carry(Assert.Single(Dishes), 1000, 700);
        Order();
        Assert.Equal(2, Dishes.Count);
    }

    [Fact]
    public void Left_with_two_dishes_on_their_way_the_belt_goes_on_with_the_last()
    {
        Order();
        Order(seconds: 0.6f);
        Restart();
        WaitSeconds(2);
        Draggable last = Assert.Single(Dishes, dish => dish.IsChildOf(Lid));
        Assert.Equal(END_OF_BELT_X, last.Transform.LocalX, tolerance: 0.01f);
        Order();
        Assert.Equal(3, Dishes.Count);
        Assert.False(last.IsChildOf(Lid));
    }

    /// <summary>Presses the button, and waits.</summary>
    private void Order(float seconds = 2)
    {
        Tap("Order counter/button-ok");
        WaitSeconds(seconds);
    }
}

using Content;
using Content.Cooking;
using Framework.Custom;
using Framework.Extensions;
using static Content.Pictures.ShipGalley;

namespace Play;

/// <summary>
/// Tests of a machine in the shape of a submarine. Its window shows dishes, of which a pull at the lever lets the shown one slide onto
/// the tray.
/// </summary>
public class SubmarineMachineTests() : PropTest(FurnishRoom)
{
    private const float RUN_SECONDS = 3; // from a pull until the machine is ready again

    private static void FurnishRoom(Stage room)
    {
        room.AddSubmarineMachine(640, 640, PizzaFish1, BurgerCrab1);
        room.AddToy(Icons.SpiralShell, Stuff.Stone, 1100, 720, height: 44);
    }

    private static CorvelleFirstFoodMachine Machine => Part<CorvelleFirstFoodMachine>("Submarine machine");

    private static Transform ShownPage => Part<Scrollable>("Dishes").CurrentPage!;

    /// <summary>The dishes that a finger can take.</summary>
    private static List<Draggable> Served =>
        All<Draggable>().FindAll(dish => dish.Name != "spiral-shell" && Reach.FindTouchableSpot(dish) is not null);

    [Fact]
    public void Each_pull_serves_the_dish_in_the_window_and_the_next_one_pushes_it_off_the_tray()
    {
        Assert.Empty(Served);
        Pull();
        Draggable pizza = Assert.Single(Served);
        Assert.StartsWith("pizza", pizza.Name);

        Tap("Submarine machine/arrow-right");
        WaitSeconds(1);
        Pull();
        Assert.Equal(2, Served.Count);
        Assert.True(pizza.Transform.Y < Machine.Transform.Y, "The pizza does not lie before the machine.");
        Assert.False(Machine.isOn);
    }

    [Fact]
    public void It_never_runs_out_and_what_it_pushes_off_lies_spread_out()
    {
        for (int pulls = 0; pulls < 5; pulls++) Pull();
        List<Draggable> fallen = All<Draggable>().FindAll(dish => dish.Name.StartsWith("pizza") && !dish.IsChildOf(Machine));
        Assert.Equal(4, fallen.Count);
        Assert.True(fallen.Max(dish => dish.Transform.X) - fallen.Min(dish => dish.Transform.X) > 0.2f);
    }

    [Fact]
    public void Whoever_pages_on_and_back_while_a_dish_slides_out_can_have_the_next()
    {
        for (int served = 1; served <= 3; served++)
        {
            Pull(seconds: 0);
            Tap("Submarine machine/arrow-right");
            WaitSeconds(RUN_SECONDS);
            Tap("Submarine machine/arrow-right");
            WaitSeconds(1);
            Assert.Equal(served, Served.Count);
        }
    }

    [Theory]
    [InlineData(0.2f)] // the lever goes down
    [InlineData(0.8f)] // the dish slides
    [InlineData(1.8f)] // the lever comes back
    public void Left_in_the_middle_it_is_ready_again_with_the_dish_on_its_tray(float leavesAfter)
    {
        Pull(leavesAfter);
        Restart();
        WaitSeconds(RUN_SECONDS);
        Assert.Equal(Machine.here.Transform.X + Machine.xOffset, Assert.Single(Served).Transform.X, tolerance: 0.01f);
        Pull();
        Assert.Equal(2, Served.Count);
    }

    [Fact]
    public void Without_a_dish_it_comes_to_rest_and_a_dish_that_was_eaten_grows_back_behind_the_glass()
    {
        List<Draggable> helpings = ShownPage.GetComponentsBelow<Draggable>();
        foreach (Draggable helping in helpings) helping.DestroyMe();
        WaitSeconds(0.2f);
        Pull();
        Assert.False(Machine.isOn);
        Assert.Empty(Served);

        WaitSeconds(helpings[0].respawnInterval + 1);
        Assert.All(helpings, helping => Assert.True(helping.IsChildOf(ShownPage)));
        Assert.Empty(Served);
        Pull();
        Assert.Single(Served);
    }

    [Fact]
    public void What_a_child_puts_on_its_tray_can_be_taken_again_at_the_next_visit()
    {
        Carry(Toy("spiral-shell"), 840, 560);
        Assert.True(Toy("spiral-shell").IsChildOf(Machine));
        Restart();
        Carry(Toy("spiral-shell"), 1100, 700);
        Assert.False(Toy("spiral-shell").IsChildOf(Machine));
    }

    /// <summary>Pulls the lever, and waits.</summary>
    private void Pull(float seconds = RUN_SECONDS)
    {
        Tap("Submarine machine/Lever");
        WaitSeconds(seconds);
    }
}

using Content;
using Content.Cooking;
using static Content.Pictures.ShipGalley;

namespace Play;

/// <summary>
/// Tests of an oven in the shape of a whale. It cooks the dish that a window shows in its mouth, which opens when the dish is ready.
/// </summary>
public class WhaleOvenTests() : PropTest(FurnishRoom)
{
    private const string OPEN_MOUTH = "whale-oven-door-3";

    /// <summary>The dishes that a finger can take. The shell is the only toy in the room that is no dish.</summary>
    private static List<Draggable> Served =>
        All<Draggable>().FindAll(dish => dish.Name != "spiral-shell" && Reach.FindTouchableSpot(dish) is not null);

    private static SpriteRenderer Mouth => Part<SpriteRenderer>("Whale oven/whale-oven-door-1");

    private static void FurnishRoom(Stage room)
    {
        room.AddWhaleOven(500, 640, menuX: 400, menuY: -400, CakeWhale1, SoupSeaweed1);
        room.AddToy(Icons.SpiralShell, Stuff.Stone, 1100, 720, height: 44);
    }

    [Fact]
    public void It_cooks_the_chosen_dish_and_the_next_once_its_mouth_is_empty()
    {
        Tap("Whale oven/arrow-right");
        WaitSeconds(1);
        Cook();
        Draggable soup = Assert.Single(Served);
        Assert.StartsWith("soup", soup.Name);
        Assert.Equal(OPEN_MOUTH, Mouth.Sprite!.Name);

        // As long as a dish is in its mouth, the whale cooks no other.
        Cook();
        Assert.Same(soup, Assert.Single(Served));
        Carry(soup, 900, 700);
        Cook();
        Assert.Equal(2, Served.Count);

        // Both dishes are eaten up. They grow back behind the glass of the window, and can be cooked again.
        foreach (Draggable dish in Served) dish.DestroyMe();
        WaitSeconds(soup.respawnInterval + 1);
        Assert.Empty(Served);
        Cook();
        Assert.Single(Served);
    }

    [Fact]
    public void A_dish_that_is_ready_while_another_is_in_the_window_stays_behind_the_glass_until_it_is_cooked()
    {
        for (int served = 1; served <= 3; served++)
        {
            Tap("Whale oven/button-cook");
            WaitUntil(() => Served.Count == served);

            // The window goes on to the other of the two dishes, and back. No dish in it can be taken before it is cooked.
            ShowNextDish();
            Carry(Served[^1], 700 + 150 * served, 700); // out of the whale's mouth, onto the floor
            ShowNextDish();
            Assert.Equal(served, Served.Count);
        }
    }

    [Theory]
    [InlineData(0.1f)] // the whale has just begun
    [InlineData(2)] // it is cooking
    [InlineData(3.55f)] // it has just finished, and opens its mouth
    public void Left_in_the_middle_it_has_finished_when_the_child_is_back(float leavesAfter)
    {
        Cook(leavesAfter);
        Restart();
        WaitSeconds(1);
        Assert.Equal(OPEN_MOUTH, Mouth.Sprite!.Name);
        Carry(Assert.Single(Served), 900, 700);
        Tap("Whale oven/arrow-right");
        Cook();
        Assert.Equal(2, Served.Count);
    }

    [Fact]
    public void Paused_while_its_mouth_shuts_it_still_opens_on_the_dish()
    {
        OpenMouth();
        Press(Part<Clickable>("Whale oven/button-cook")).Up();
        Tick(2);
        PauseAndResume();
        WaitSeconds(1);
        Assert.Equal(OPEN_MOUTH, Mouth.Sprite!.Name);
    }

    [Fact]
    public void With_its_mouth_open_it_eats_what_it_is_given_and_that_can_be_carried_again_once_it_has_grown_back()
    {
        OpenMouth();
        Draggable shell = Toy("spiral-shell");
        Carry(shell, 500, 570); // into the whale's mouth
        Assert.False(shell.GameObject.IsActiveSelf);

        Restart();
        shell = Toy("spiral-shell");
        WaitSeconds(shell.respawnInterval + 2);
        Carry(shell, 1000, 700);
        Assert.Equal(10, shell.Transform.X, tolerance: 0.3f); // 1000 pixels are 10 units
    }

    /// <summary>Touches the whale, which opens its mouth.</summary>
    private void OpenMouth()
    {
        Tap("Whale oven/Face");
        WaitSeconds(1);
    }

    private void ShowNextDish()
    {
        Tap("Whale oven/arrow-right");
        WaitSeconds(1);
    }

    /// <summary>Presses the button, and waits.</summary>
    private void Cook(float seconds = 5)
    {
        Tap("Whale oven/button-cook");
        WaitSeconds(seconds);
    }
}

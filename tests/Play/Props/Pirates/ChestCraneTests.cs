using Content;
using Content.Pirates;

namespace Play;

public class ChestCraneTests() : PropTest(FurnishRoom)
{
    private const string CHEST = "Chest from the sea";

    private static int Chests => All<Draggable>().Count(toy => toy.Name == CHEST);

    private static void FurnishRoom(Stage room) => room.AddChestCrane(500, 180, foot: 549);

    [Fact]
    public void The_second_touch_brings_a_chest_that_can_be_carried_off_and_then_the_claw_comes_up_empty()
    {
        Assert.True(FetchChest());
        Assert.Equal(1, Chests);
        Carry(Toy(CHEST), 1000, 720);
        Assert.Equal(10, Toy(CHEST).Transform.X, 0.3f);

        Restart();
        Assert.False(FetchChest());
        Assert.Equal(1, Chests);
        FetchChest();
        Assert.Equal(0, Part<Transform>("Chest crane/Claw").LocalY, 0.01f);
    }

    [Fact]
    public void A_chest_that_was_carried_to_another_place_leaves_room_for_a_new_one()
    {
        PlaceDefinition bench = Here;
        FetchChest();
        Toy(CHEST).Transform.SetParent(null);
        Object.Destroy(Toy(CHEST).GameObject);
        Enter(Garden.Definition);
        Enter(bench);
        FetchChest();
        Assert.Equal(1, Chests);
    }

    [Theory, InlineData(1, 0.5f, 0), InlineData(1, 1.5f, 0), InlineData(2, 0.5f, 1), InlineData(2, 1.2f, 1)]
    public void Left_in_the_middle_the_claw_is_up_and_no_chest_is_lost(int touches, float seconds, int chests)
    {
        for (int i = 0; i < touches; i++)
        {
            if (i > 0) WaitSeconds(1.2f);
            Tap("Chest crane");
        }
        WaitSeconds(seconds);
        LeaveAndComeBack();

        Assert.Equal(0, Part<Transform>("Chest crane/Claw").LocalY);
        Assert.Equal(chests, Chests);
        if (chests == 0) FetchChest();
        Assert.InRange(Toy(CHEST).Transform.Y, 0, 1.5f); // on deck
        Carry(Toy(CHEST), 1000, 720);
        Assert.Equal(10, Toy(CHEST).Transform.X, 0.3f);
    }

    // Whether one hangs from the claw as it comes up.
    private bool FetchChest()
    {
        Tap("Chest crane");
        WaitSeconds(1.2f);
        Tap("Chest crane");
        WaitSeconds(0.5f);
        bool isFull = Part<SpriteRenderer>("Claw/chest-hanging").IsEnabled;
        WaitSeconds(2.5f);
        return isFull;
    }
}

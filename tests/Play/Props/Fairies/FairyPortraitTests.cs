using Content;
using Content.Fairies;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests of a row of six portraits. A touch on any of them moves all pictures on by one frame, and then the portraits rest for a while.
/// Every third touch brings a present out of a flower into a box.
/// </summary>
public class FairyPortraitTests() : PropTest(FurnishRoom)
{
    private const float REST_SECONDS = 4;
    private const int ALL_PRESENTS = 4;
    private const int TOUCHES_PER_PRESENT = 3;

    private static CorvelleTwoChangeFairyPortraits Row => Part<CorvelleTwoChangeFairyPortraits>("Fairy portraits");

    /// <summary>Holds the presents that are still to be given.</summary>
    private static Socket Flower => Row.spawner;

    /// <summary>Takes each present that is given.</summary>
    private static Socket Box => Row.targetSpawner;

    private static string[] Pictures => [.. Row.fairyPortraits.Select(portrait => SpriteOf(portrait))];

    private static void FurnishRoom(Stage room)
    {
        Piece box = room.AddFurniture("Box", 1100, 604);
        room.AddFairyPortraits(560, 96, flowerX: 1100, box.AddContainer(0, -150, width: 110).Capacity(3));
    }

    [Fact]
    public void They_move_up_by_one_and_each_third_time_there_is_a_present()
    {
        string[] before = Pictures;
        for (int touch = 1; touch <= 6; touch++)
        {
            Finger finger = Press(Row.fairyPortraits[touch % Row.fairyPortraits.Count]);
            WaitSeconds(0.1f * touch); // a long touch counts like a short one
            finger.Up();
            WaitSeconds(REST_SECONDS);
            Assert.Equal([.. before[1..], before[0]], Pictures);
            before = Pictures;

            int givenPresents = touch / TOUCHES_PER_PRESENT;
            Assert.Equal(givenPresents, Box.Count);
            Assert.Equal(ALL_PRESENTS - givenPresents, Flower.Count);
        }
    }

    [Fact]
    public void While_they_rest_a_touch_moves_nothing_and_left_then_they_are_awake_at_once()
    {
        Tap(Row.fairyPortraits[0]);
        string[] before = Pictures;
        Tap("Behind"); // the wall behind a portrait, which takes the touches while the portraits rest
        Assert.Equal(before, Pictures);

        Restart();
        Tap(Row.fairyPortraits[0]);
        Assert.NotEqual(before, Pictures);
    }

    [Fact]
    public void The_flower_takes_a_present_back()
    {
        for (int touch = 0; touch < TOUCHES_PER_PRESENT; touch++)
        {
            Tap(Row.fairyPortraits[0]);
            WaitSeconds(REST_SECONDS);
        }
        Carry(Box.Elements[0].GetRequiredComponent<Draggable>(), Flower);
        Assert.Equal(0, Box.Count);
        Assert.Equal(ALL_PRESENTS, Flower.Count);
    }
}

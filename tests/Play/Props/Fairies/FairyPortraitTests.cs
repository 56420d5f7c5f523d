using Content;
using Content.Fairies;
using Framework.Custom;

namespace Play;

public class FairyPortraitTests() : PropTest(FurnishRoom)
{
    private const float REST = 4; // seconds

    private static CorvelleTwoChangeFairyPortraits Row => Part<CorvelleTwoChangeFairyPortraits>("Fairy portraits");

    private static string[] Pictures => [.. Row.fairyPortraits.Select(portrait => SpriteOf(portrait))];

    private static void FurnishRoom(Stage room)
    {
        Piece box = room.AddFurniture("Box", 1100, 604);
        room.AddFairyPortraits(560, 96, flower: 1100, box.AddContainer(0, -150, width: 110).Capacity(3));
    }

    [Fact]
    public void They_move_up_by_one_and_each_third_time_there_is_a_present()
    {
        string[] before = Pictures;
        for (int touch = 1; touch <= 6; touch++)
        {
            Finger finger = Press(Row.fairyPortraits[touch % 6]);
            WaitSeconds(0.1f * touch); // long ones, too
            finger.Up();
            WaitSeconds(REST);
            Assert.Equal([.. before[1..], before[0]], Pictures);
            before = Pictures;
            Assert.Equal((touch / 3, 4 - touch / 3), (Row.targetSpawner.Count, Row.spawner.Count));
        }
    }

    [Fact]
    public void While_they_rest_a_touch_moves_nothing_and_left_then_they_are_awake_at_once()
    {
        Tap(Row.fairyPortraits[0]);
        string[] before = Pictures;
        Tap("Behind");
        Assert.Equal(before, Pictures);

        Restart();
        Tap(Row.fairyPortraits[0]);
        Assert.NotEqual(before, Pictures);
    }

    [Fact]
    public void The_flower_takes_a_present_back()
    {
        for (int touch = 0; touch < 3; touch++)
        {
            Tap(Row.fairyPortraits[0]);
            WaitSeconds(REST);
        }
        Carry(Row.targetSpawner.Elements[0].GetRequiredComponent<Draggable>(), Row.spawner);
        Assert.Equal((0, 4), (Row.targetSpawner.Count, Row.spawner.Count));
    }
}

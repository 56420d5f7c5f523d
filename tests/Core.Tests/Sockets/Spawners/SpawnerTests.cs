using Framework.Extensions;
using static Core.Tests.Things;
using static Framework.Extensions.SimpleSpawner;

namespace Core.Tests;

/// <summary>Tests spawners, which make copies of a template. The spawner here is a button at (4, 4) that makes cups.</summary>
public class SpawnerTests : SocketTest
{
    private const int MOST_LASTING_COPIES = 12; // of one spawner
    private const float TOP_Y = 5.4f; // near the upper end of a button at (4, 4) that is 3 units high

    private readonly List<string> _spawned = []; // the names of all copies

    [Fact]
    public void A_press_on_the_dispenser_puts_a_new_cup_into_the_finger()
    {
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(SpawnIntoFinger);

        FingerDown(4, 4).MoveTo(7, 3, frames: 6).Rest(12).Up();
        WaitSeconds(1);
        Tap(4, 4); // too soon for another

        Assert.Single(_spawned);
        Assert.Equal(7, spawner.LastSpawned!.Transform.X, tolerance: 0.6f);
        AssertOnGround(spawner.LastSpawned.Transform);
    }

    [Fact]
    public void A_press_at_the_top_of_the_dispenser_does_not_throw_the_cup()
    {
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(spawner =>
        {
            SpawnIntoFinger(spawner);
            spawner.GetRequiredComponent<BoxCollider2D>().Size = new Vector2(1, 3);
        });
        FingerDown(4, TOP_Y).Rest(1).Up();
        float highest = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            highest = MathF.Max(highest, spawner.LastSpawned!.Transform.Y);
            Tick();
        }
        Assert.InRange(highest, 0, TOP_Y);
    }

    [Fact]
    public void What_a_large_dispenser_gives_shows_only_at_the_finger()
    {
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(spawner =>
        {
            SpawnIntoFinger(spawner);
            spawner.GetRequiredComponent<BoxCollider2D>().Size = new Vector2(1, 3);
        });
        Finger finger = FingerDown(4, TOP_Y);
        for (int frame = 0; frame < 6; frame++)
        {
            AssertNear(finger.WorldPoint, spawner.LastSpawned!.Transform.PositionXY, within: 0.05f);
            finger.Rest(1);
        }
    }

    [Theory]
    [InlineData(IndexSpawnOptions.InOrderAscending, "CDEE")]
    [InlineData(IndexSpawnOptions.InOrderDescending, "CBAA")]
    [InlineData(IndexSpawnOptions.Custom, "CCCC")]
    public void After_the_one_asked_for_templates_come_in_their_order_and_stop_at_its_end(
        IndexSpawnOptions order, string expected)
    {
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(spawner =>
        {
            spawner.spawnTimeLimit = 0;
            spawner.onlySpawnInEmptyTransforms = false;
        });
        spawner.SetItems([.. "ABCDE".Select(name => new GameObject(name.ToString()))]);
        spawner.itemOrderSpawnOptions = IndexSpawnOptions.Custom;
        spawner.SpawnItem(2);

        spawner.itemOrderSpawnOptions = order;
        for (int i = 0; i < 3; i++) spawner.SpawnItem();

        Assert.Equal(expected, string.Concat(_spawned.Select(name => name[0]))); // without "(Clone)"
    }

    [Fact]
    public void Taken_points_are_not_used_but_a_sound_takes_none()
    {
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(spawner =>
        {
            spawner.spawnTransforms = [spawner.Transform, AddObject("Other", 6, 4).Transform];
            spawner.spawnTimeLimit = 0;
            spawner.spawnAudio = Silence.Clip("Pop");
        });

        for (int i = 0; i < 3; i++) spawner.SpawnItem();

        Assert.Equal([4, 6], FindAll<Draggable>("Cup(Clone)").Select(cup => cup.Transform.X).Order());
    }

    [Fact]
    public void A_tray_refills_when_its_cookie_is_dragged_off()
    {
        ConstantSimpleSpawner tray = BuildSpawner<ConstantSimpleSpawner>(spawner => spawner.spawnTimeLimit = 0);
        GameObject first = tray.LastSpawned!;

        Put(first.Transform, new Vector2(7, 3));
        Put(first.Transform, new Vector2(8, 3));

        Assert.Equal(2, _spawned.Count);
        Assert.Same(tray.Transform, tray.LastSpawned!.Transform.Parent);
    }

    [Fact]
    public void What_a_trembling_finger_lifts_off_a_tray_lies_there_again_and_counts_as_the_next()
    {
        ConstantSimpleSpawner tray = BuildSpawner<ConstantSimpleSpawner>(spawner => SpawnEvery(0.5f, spawner));
        WaitSeconds(0.6f);
        Transform cookie = tray.LastSpawned!.Transform;

        FingerDown(4, 4).MoveTo(4.05f, 4.1f).Rest().Up();
        WaitSeconds(1);

        Assert.Equal((tray.Transform, 1), (cookie.Parent, _spawned.Count));
        AssertNear(new Vector2(4, 4), cookie.PositionXY);
    }

    [Fact]
    public void A_timed_spawner_skips_no_beat()
    {
        BuildSpawner<ConstantSimpleSpawner>(spawner =>
        {
            SpawnEvery(0.25f, spawner);
            spawner.onlySpawnInEmptyTransforms = false;
        });

        WaitSeconds(2.1f);

        Assert.Equal(8, _spawned.Count);
    }

    [Fact]
    public void Where_copies_last_a_dozen_are_enough()
    {
        BuildSpawner<ConstantSimpleSpawner>(SpawnLastingCopies);
        WaitSeconds(3);
        Assert.Equal(MOST_LASTING_COPIES, FindAll<Draggable>("Cup(Clone)").Count);

        FindAll<Draggable>("Cup(Clone)")[0].DestroyMe();
        WaitSeconds(1);

        Assert.Equal(MOST_LASTING_COPIES + 1, _spawned.Count);
    }

    [Fact]
    public void What_is_ready_at_one_spawner_keeps_no_other_waiting()
    {
        for (int i = 0; i < 2; i++) BuildSpawner<ConstantSimpleSpawner>(SpawnLastingCopies);
        WaitSeconds(3);

        Assert.Equal(2 * MOST_LASTING_COPIES, FindAll<Draggable>("Cup(Clone)").Count);
        AssertAllocatesNothing(() => WaitSeconds(1));
    }

    [Fact]
    public void A_held_copy_vanishes_after_its_time_also_across_a_visit_elsewhere()
    {
        BuildSpawner<HoldingSimpleSpawner>(spawner =>
        {
            spawner.spawnTransform = AddSocket(6, 4, name: "Holder").Transform;
            spawner.destroyAfterSeconds = 4;
        }).SpawnItem();
        WaitSeconds(2);

        LeaveAndComeBack();
        Assert.Equal(["Cup(Clone)"], NamesIn(Find<Socket>("Holder")));
        WaitSeconds(3);

        Assert.Empty(FindAll<Draggable>("Cup(Clone)"));
        Assert.Equal(0, Find<Socket>("Holder").Count);
    }

    [Fact]
    public void What_a_child_has_put_into_a_copy_falls_out_as_that_vanishes_with_its_own_parts()
    {
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(spawner => spawner.destroyAfterSeconds = 2);
        spawner.SpawnItem();
        Socket inside = Build(() => FilledWithToys(AddSocket(4, 4, on: spawner.LastSpawned!.Transform, capacity: 2), "Lid"));
        DraggableSocketHandler ball = AddToyOnFloor(name: "Ball");
        Assert.True(inside.TryToReceive(ball));
        WaitSeconds(4);

        Assert.Empty(FindAll<Draggable>("Cup(Clone)").Concat(FindAll<Draggable>("Lid")));
        AssertOnGround(ball);
    }

    private static void SpawnIntoFinger(SimpleSpawner spawner)
    {
        spawner.generateInPointer = true;
        spawner.spawnTransform = null;
    }

    private static void SpawnEvery(float seconds, ConstantSimpleSpawner spawner)
    {
        spawner.spawnOptions = ConstantSimpleSpawner.SpawnOptions.AutoSpawn;
        spawner.spawnTimeLimit = seconds;
    }

    private static void SpawnLastingCopies(ConstantSimpleSpawner spawner)
    {
        SpawnEvery(0.1f, spawner);
        spawner.doNotDestroy = true;
        spawner.onlySpawnInEmptyTransforms = false;
    }

    /// <summary>Builds a button that spawns cups where it is. The template of the cups is in a socket far away.</summary>
    /// <param name="adjust">Changes the settings of the spawner before it starts.</param>
    private T BuildSpawner<T>(Action<T> adjust) where T : SimpleSpawner
    {
        GameObject template = Build(() => FilledWithToys(AddSocket(20, 4), "Cup")).Elements[0].GameObject;
        return Build(() =>
        {
            Clickable button = AddClickable(4, 4, sortingOrder: -1);
            T spawner = button.GameObject.AddComponent<T>();
            spawner.item = template;
            spawner.spawnTransform = spawner.Transform;
            spawner.beginFallAfter = false;
            spawner.OnItemSpawned += item => _spawned.Add(item.Name);
            adjust(spawner);
            if (spawner.generateInPointer) button.pointerDown.Wire(spawner.SpawnItem);
            return spawner;
        });
    }
}

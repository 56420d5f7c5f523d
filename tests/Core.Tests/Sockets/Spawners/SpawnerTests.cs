using Framework.Extensions;
using static Core.Tests.Things;
using static Framework.Extensions.SimpleSpawner;

namespace Core.Tests;

public class SpawnerTests : SocketTest
{
    private readonly List<string> _spawned = [];

    [Fact]
    public void A_press_on_the_dispenser_puts_a_new_cup_into_the_finger()
    {
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(it =>
        {
            it.generateInPointer = true;
            it.spawnTransform = null;
        });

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
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(it =>
        {
            it.generateInPointer = true;
            it.spawnTransform = null;
            it.GetRequiredComponent<BoxCollider2D>().Size = new Vector2(1, 3);
        });
        FingerDown(4, 5.4f).Rest(1).Up();
        float highest = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            highest = MathF.Max(highest, spawner.LastSpawned!.Transform.Y);
            Tick();
        }
        Assert.InRange(highest, 0, 5.4f);
    }

    [Fact]
    public void What_a_large_dispenser_gives_shows_only_at_the_finger()
    {
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(it =>
        {
            it.generateInPointer = true;
            it.spawnTransform = null;
            it.GetRequiredComponent<BoxCollider2D>().Size = new Vector2(1, 3);
        });
        Finger finger = FingerDown(4, 5.4f);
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
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(it =>
        {
            it.spawnTimeLimit = 0;
            it.onlySpawnInEmptyTransforms = false;
        });
        spawner.SetItems([.. "ABCDE".Select(name => new GameObject(name.ToString()))]);
        spawner.itemOrderSpawnOptions = IndexSpawnOptions.Custom;
        spawner.SpawnItem(2);

        spawner.itemOrderSpawnOptions = order;
        for (int i = 0; i < 3; i++) spawner.SpawnItem();

        Assert.Equal(expected, string.Concat(_spawned.Select(name => name[0])));
    }

    [Fact]
    public void Taken_points_are_not_used_but_a_sound_takes_none()
    {
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(it =>
        {
            it.spawnTransforms = [it.Transform, AddObject("Other", 6, 4).Transform];
            it.spawnTimeLimit = 0;
            it.spawnAudio = Silence.Clip("Pop");
        });

        for (int i = 0; i < 3; i++) spawner.SpawnItem();

        Assert.Equal([4, 6], FindAll<Draggable>("Cup(Clone)").Select(cup => cup.Transform.X).Order());
    }

    [Fact]
    public void A_tray_refills_when_its_cookie_is_dragged_off()
    {
        ConstantSimpleSpawner tray = BuildSpawner<ConstantSimpleSpawner>(it => it.spawnTimeLimit = 0);
        GameObject first = tray.LastSpawned!;

        Put(first.Transform, new Vector2(7, 3));
        Put(first.Transform, new Vector2(8, 3));

        Assert.Equal(2, _spawned.Count);
        Assert.Same(tray.Transform, tray.LastSpawned!.Transform.Parent);
    }

    [Fact]
    public void What_a_trembling_finger_lifts_off_a_tray_lies_there_again_and_counts_as_the_next()
    {
        ConstantSimpleSpawner tray = BuildSpawner<ConstantSimpleSpawner>(it =>
        {
            it.spawnOptions = ConstantSimpleSpawner.SpawnOptions.AutoSpawn;
            it.spawnTimeLimit = 0.5f;
        });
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
        BuildSpawner<ConstantSimpleSpawner>(it =>
        {
            it.spawnOptions = ConstantSimpleSpawner.SpawnOptions.AutoSpawn;
            it.spawnTimeLimit = 0.25f;
            it.onlySpawnInEmptyTransforms = false;
        });

        WaitSeconds(2.1f);

        Assert.Equal(8, _spawned.Count);
    }

    [Fact]
    public void Where_copies_last_a_dozen_are_enough()
    {
        BuildSpawner<ConstantSimpleSpawner>(it =>
        {
            it.spawnOptions = ConstantSimpleSpawner.SpawnOptions.AutoSpawn;
            it.spawnTimeLimit = 0.1f;
            it.doNotDestroy = true;
            it.onlySpawnInEmptyTransforms = false;
        });
        WaitSeconds(3);
        Assert.Equal(12, FindAll<Draggable>("Cup(Clone)").Count);

        FindAll<Draggable>("Cup(Clone)")[0].DestroyMe();
        WaitSeconds(1);

        Assert.Equal(13, _spawned.Count);
    }

    [Fact]
    public void What_is_ready_at_one_spawner_keeps_no_other_waiting()
    {
        for (int tree = 0; tree < 2; tree++)
        {
            BuildSpawner<ConstantSimpleSpawner>(it =>
            {
                it.spawnOptions = ConstantSimpleSpawner.SpawnOptions.AutoSpawn;
                it.spawnTimeLimit = 0.1f;
                it.doNotDestroy = true;
                it.onlySpawnInEmptyTransforms = false;
            });
        }
        WaitSeconds(3);

        Assert.Equal(24, FindAll<Draggable>("Cup(Clone)").Count);
        Assert.Equal(0, BytesAllocatedBy(() => WaitSeconds(1)));
    }

    [Fact]
    public void A_held_copy_vanishes_after_its_time_also_across_a_visit_elsewhere()
    {
        BuildSpawner<HoldingSimpleSpawner>(it =>
        {
            it.spawnTransform = AddSocket(6, 4, name: "Holder").Transform;
            it.destroyAfterSeconds = 4;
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
        SimpleSpawner spawner = BuildSpawner<SimpleSpawner>(it => it.destroyAfterSeconds = 2);
        spawner.SpawnItem();
        Socket inside = Build(() => FilledWithToys(AddSocket(4, 4, on: spawner.LastSpawned!.Transform, capacity: 2), "Lid"));
        DraggableSocketHandler ball = AddToyOnFloor(name: "Ball");
        Assert.True(inside.TryToReceive(ball));
        WaitSeconds(4);

        Assert.Empty(FindAll<Draggable>("Cup(Clone)").Concat(FindAll<Draggable>("Lid")));
        AssertOnGround(ball);
    }

    /// <summary>A button that spawns under itself. Its template hangs on a hook.</summary>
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

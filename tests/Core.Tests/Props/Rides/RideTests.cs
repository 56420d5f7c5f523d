using Framework.Custom;
using static Core.Tests.Things;

namespace Core.Tests;

public class RideTests : SocketTest
{
    [Fact]
    public void One_sinks_on_the_see_saw_two_swing_also_after_a_restart_and_the_last_sinks_again()
    {
        StartNewWorldWithProp<CorvelleFirstSeeSaw>(
            prop => MakeFindable(AddSocket(3, 3, on: prop, name: "Left"), AddSocket(7, 3, on: prop, name: "Right")),
            (it, props) =>
            {
                it.leftSocket = props.Find<Socket>("Left");
                it.rightSocket = props.Find<Socket>("Right");
                it.leftArm = it.leftSocket.Transform;
                it.rightArm = it.rightSocket.Transform;
            });
        Put(Find<Draggable>("A"), Find<Socket>("Left"));
        AssertNear(new Vector2(0.3f, 0.6f), Heights());
        Put(Find<Draggable>("B"), Find<Socket>("Right"));

        Restart();
        WaitSeconds(0.2f);
        Assert.Equal(["A"], NamesIn(Find<Socket>("Left")));
        Vector2 before = Heights();
        WaitSeconds(0.7f);
        Assert.NotEqual(before, Heights());

        Put(Find<Draggable>("A"), new Vector2(1, 1));
        AssertNear(new Vector2(0.6f, 0.3f), Heights());

        static Vector2 Heights() => new(Find<Socket>("Left").Transform.LocalY, Find<Socket>("Right").Transform.LocalY);
    }

    [Fact]
    public void A_room_that_was_saved_without_a_part_opens_without_the_component()
    {
        StartNewWorld(() => MakeFindable(AddSocket(3, 3)));
        World.Home.Fit = props => props.Add<CorvelleFirstSlide>("Hook", it => it.endPoint = props.Find<Transform>("Foot"));

        LeaveAndComeBack();

        Assert.Empty(FindAll<CorvelleFirstSlide>());
        Assert.Contains(Logged, line => line.ToString().Contains("findable as 'Foot'"));
    }

    [Fact]
    public void The_horse_rocks_whole_swings_and_stops_by_itself()
    {
        StartNewWorldWithProp<CorvelleFirstHorse>(prop => MakeFindable(AddSocket(5, 3, on: prop)), (it, props) =>
        {
            it.objectToMove = props.Find<Transform>("Hook");
            it.secondsToAnimate = 5;
            it.movementSpeed = 2;
        });
        CorvelleFirstHorse horse = Find<CorvelleFirstHorse>();

        Put(Find<Draggable>("A"), Find<Socket>());
        WaitSeconds(6.5f);
        Assert.True(horse.isOn && horse.objectToMove.LocalAngle > 300);
        WaitSeconds(3.5f);
        Assert.Equal((false, 0), (horse.isOn, MathF.Round(horse.objectToMove.LocalAngle) % 360));
    }

    [Theory]
    [InlineData(false, 8)]
    [InlineData(true, 5)]
    public void The_slide_brings_a_child_to_its_foot_and_drops_one_that_was_saved_on_top(bool leavesEarly, float x)
    {
        StartNewWorldWithProp<CorvelleFirstSlide>(
            prop => MakeFindable(AddSocket(5, 4, on: prop), AddObject("Foot", 8, 1.2f).Transform),
            (it, props) =>
            {
                it.endPoint = props.Find<Transform>("Foot");
                it.duration = 1;
            });

        Put(Find<Draggable>("A"), Find<Socket>());
        if (leavesEarly) Restart();
        WaitSeconds(3);

        Draggable child = Find<Draggable>("A");
        AssertNear(new Vector2(x, 1), child.Transform.PositionXY, 0.05f);
        Assert.True(child.draggableRigidbody2D.IsSimulated && Find<Socket>().Count == 0);
    }

    [Theory]
    [InlineData("", false, false, false)]
    [InlineData("L", true, false, false)]
    [InlineData("R", true, true, false)]
    [InlineData("LR", false, false, true)]
    public void The_blanket_covers_whoever_sleeps(string taken, bool half, bool flipped, bool full)
    {
        CorvelleFirstDoubleBed bed = Build(() =>
        {
            CorvelleFirstDoubleBed it = new GameObject("Bed").AddComponent<CorvelleFirstDoubleBed>();
            it.leftSleepArea = AddSocket(3, 3, name: "L");
            it.rightSleepArea = AddSocket(5, 3, name: "R");
            it.halfSr = it.GameObject.AddComponent<SpriteRenderer>();
            it.fullSr = AddPicture();
            return it;
        });
        Tick();
        foreach (char side in taken) Put(AddToyOnFloor(), Find<Socket>($"{side}"));

        Assert.Equal((half, flipped, full), (bed.halfSr!.IsEnabled, bed.halfSr.FlipX, bed.fullSr!.IsEnabled));
    }

    [Fact]
    public void The_counter_opens_at_the_third_press_and_shuts_at_the_next()
    {
        CorvelleFirstCounter counter = Build(() =>
        {
            CorvelleFirstCounter it = AddClickable(5, 4).GameObject.AddComponent<CorvelleFirstCounter>();
            it.door = AddPicture().Transform;
            it.doorPos = Vector2.UnitY;
            it.eyeSpriteRenderer = AddPicture();
            it.leftHand = it.rightHand = AddPicture().Transform;
            return it;
        });

        string seen = "";
        for (int press = 0; press < 7; press++)
        {
            Tap(5, 4);
            WaitSeconds(1.2f);
            seen += counter.door.LocalY;
        }
        Assert.Equal("0010001", seen);
    }

    [Fact]
    public void What_is_behind_the_sliding_door_is_out_of_reach_while_it_is_shut_but_not_at_the_next_visit()
    {
        World.Home.Fit = props => props.Add<CorvelleFirstSlidingDoor>("Bell", it =>
        {
            it.offset = Vector2.UnitX;
            it.socks = [props.Find<Transform>("Hook")];
        });
        StartNewWorld(() =>
        {
            Clickable door = AddClickable(5, 4);
            door.SetParent(AddObject("Frame", 5, 4));
            MakeFindable(door, AddSocket(7, 4));
        });

        Tap(5, 4);
        WaitSeconds(1.2f);
        Assert.Equal((6, -96), (Find<Clickable>().Transform.X, Find<Socket>().Transform.Y));
        LeaveAndComeBack();
        Tick();
        Assert.Equal((5, 4), (Find<Clickable>().Transform.X, Find<Socket>().Transform.Y));
    }

    [Theory]
    [InlineData(2, "<>")]
    [InlineData(4, "<12>")]
    [InlineData(5, "")]
    public void The_moments_of_a_clip_become_events(int calls, string expected)
    {
        var clip = new AnimationClip("Wave");
        for (int i = 1; i <= calls; i++) clip.Call(i * 0.1f, "Unnamed");
        CorvelleFirstAnimationEvents relay = new GameObject("Relay").AddComponent<CorvelleFirstAnimationEvents>();
        relay.anim = clip;
        Tick();
        var controller = new AnimatorController();
        controller.AddState(clip);
        relay.GameObject.AddComponent<Animator>().Controller = controller;

        GameObject note = new("");
        relay.OnAnimationStart.WireSet(() => note.Name, "<");
        relay.OnIntermediarAnimation_1.WireSet(() => note.Name, "1");
        relay.OnIntermediarAnimation_2.WireSet(() => note.Name, "2");
        relay.OnAnimationEnd.WireSet(() => note.Name, ">");
        string heard = "";
        for (int frame = 0; frame < 25; frame++)
        {
            note.Name = "";
            Tick();
            heard += note.Name;
        }
        Assert.Equal(expected, heard);
    }

    private static void MakeFindable(params Component[] parts)
    {
        foreach (Component part in parts) Fittings.MakeFindable(part, part.Name);
    }

    private static SpriteRenderer AddPicture() => new GameObject("Part").AddComponent<SpriteRenderer>();

    /// <summary>Furnishes the room with a floor, two toys and a prop that gets the component at each visit.</summary>
    private void StartNewWorldWithProp<T>(Action<Transform> build, Action<T, Fittings> setUp) where T : Component
    {
        World.Home.Fit = props => props.Add<T>("Prop", it => setUp(it, props));
        StartNewWorld(() =>
        {
            PlacementCollider floor = AddFloor();
            AddToyForSockets(1, 1, on: floor, name: "A");
            AddToyForSockets(9, 1, on: floor, name: "B");
            Transform prop = AddObject("Prop", 0, 3).Transform;
            MakeFindable(prop);
            build(prop);
        });
        Tick();
    }
}

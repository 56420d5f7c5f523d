using Framework.Custom;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Tests a see-saw, a rocking horse, a slide and other props that people ride, sleep in or open. The tested components aren't saved: each
/// is added to its prop at every visit.
/// </summary>
public class RideTests : SocketTest
{
    [Fact]
    public void One_sinks_on_the_see_saw_two_swing_also_after_a_restart_and_the_last_sinks_again()
    {
        StartNewWorldWithProp<CorvelleFirstSeeSaw>(
            prop => MakeFindable(AddSocket(3, 3, on: prop, name: "Left"), AddSocket(7, 3, on: prop, name: "Right")),
            (seeSaw, props) =>
            {
                seeSaw.leftSocket = props.Find<Socket>("Left");
                seeSaw.rightSocket = props.Find<Socket>("Right");
                seeSaw.leftArm = seeSaw.leftSocket.Transform;
                seeSaw.rightArm = seeSaw.rightSocket.Transform;
            });

        Put(Find<Draggable>("A"), Find<Socket>("Left"));
        AssertNear(new Vector2(0.3f, 0.6f), Heights()); // the left end is down

        // With two riders, the see-saw swings, also after a restart.
        Put(Find<Draggable>("B"), Find<Socket>("Right"));
        Restart();
        WaitSeconds(0.2f);
        Assert.Equal(["A"], NamesIn(Find<Socket>("Left")));
        Vector2 before = Heights();
        WaitSeconds(0.7f);
        Assert.NotEqual(before, Heights());

        Put(Find<Draggable>("A"), new Vector2(1, 1));
        AssertNear(new Vector2(0.6f, 0.3f), Heights()); // the right end is down

        // Returns the height of the left seat as x, and that of the right seat as y.
        static Vector2 Heights() => new(Find<Socket>("Left").Transform.LocalY, Find<Socket>("Right").Transform.LocalY);
    }

    [Fact]
    public void A_room_that_was_saved_without_a_part_opens_without_the_component()
    {
        StartNewWorld(() => MakeFindable(AddSocket(3, 3, name: "Top")));
        World.Home.Fit = props => props.Add<CorvelleFirstSlide>("Top", slide =>
            slide.endPoint = props.Find<Transform>("Foot")); // the saved room has no such part

        LeaveAndComeBack();

        Assert.Empty(FindAll<CorvelleFirstSlide>());
        Assert.Contains(Logged, line => line.ToString().Contains("findable as 'Foot'"));
    }

    [Fact]
    public void The_horse_rocks_whole_swings_and_stops_by_itself()
    {
        StartNewWorldWithProp<CorvelleFirstHorse>(
            prop => MakeFindable(AddSocket(5, 3, on: prop, name: "Saddle")),
            (rockingHorse, props) =>
            {
                rockingHorse.objectToMove = props.Find<Transform>("Saddle");
                rockingHorse.secondsToAnimate = 5;
                rockingHorse.movementSpeed = 2;
            });
        CorvelleFirstHorse horse = Find<CorvelleFirstHorse>();

        Put(Find<Draggable>("A"), Find<Socket>());
        WaitSeconds(6.5f); // its 5 seconds are over, but not its last swing
        Assert.True(horse.isOn);
        Assert.True(horse.objectToMove.LocalAngle > 300); // degrees: the horse still leans to the right
        WaitSeconds(3.5f);
        Assert.False(horse.isOn);
        Assert.Equal(0, MathF.Round(horse.objectToMove.LocalAngle) % 360);
    }

    [Theory]
    [InlineData(false, 8)] // the foot of the slide
    [InlineData(true, 5)] // on the floor, right below the top
    public void The_slide_brings_a_child_to_its_foot_and_drops_one_that_was_saved_on_top(bool restartsBeforeRide, float endX)
    {
        StartNewWorldWithProp<CorvelleFirstSlide>(
            prop => MakeFindable(AddSocket(5, 4, on: prop), AddObject("Foot", 8, 1.2f).Transform),
            (slide, props) =>
            {
                slide.endPoint = props.Find<Transform>("Foot");
                slide.duration = 1;
            });

        Put(Find<Draggable>("A"), Find<Socket>());
        if (restartsBeforeRide) Restart();
        WaitSeconds(3);

        Draggable child = Find<Draggable>("A");
        AssertNear(new Vector2(endX, 1), child.Transform.PositionXY, 0.05f);
        Assert.True(child.draggableRigidbody2D.IsSimulated);
        Assert.Equal(0, Find<Socket>().Count);
    }

    // The letters are the sides on which somebody sleeps.
    [Theory]
    [InlineData("", false, false, false)]
    [InlineData("L", true, false, false)]
    [InlineData("R", true, true, false)]
    [InlineData("LR", false, false, true)]
    public void The_blanket_covers_whoever_sleeps(string takenSides, bool coversOneSide, bool isFlipped, bool coversBoth)
    {
        CorvelleFirstDoubleBed bed = Build(() =>
        {
            CorvelleFirstDoubleBed built = new GameObject("Bed").AddComponent<CorvelleFirstDoubleBed>();
            built.leftSleepArea = AddSocket(3, 3, name: "L");
            built.rightSleepArea = AddSocket(5, 3, name: "R");
            built.halfSr = built.GameObject.AddComponent<SpriteRenderer>(); // the blanket over the left side; mirrored, over the right one
            built.fullSr = AddPicture(); // the blanket over both sides
            return built;
        });
        Tick();
        foreach (char side in takenSides) Put(AddToyOnFloor(), Find<Socket>($"{side}"));

        Assert.Equal(coversOneSide, bed.halfSr!.IsEnabled);
        Assert.Equal(isFlipped, bed.halfSr.FlipX);
        Assert.Equal(coversBoth, bed.fullSr!.IsEnabled);
    }

    [Fact]
    public void The_counter_opens_at_the_third_press_and_shuts_at_the_next()
    {
        CorvelleFirstCounter counter = Build(() =>
        {
            CorvelleFirstCounter built = AddClickable(5, 4).GameObject.AddComponent<CorvelleFirstCounter>();
            built.door = AddPicture().Transform;
            built.doorPos = Vector2.UnitY; // where the door is when it is open
            built.eyeSpriteRenderer = AddPicture();
            built.leftHand = built.rightHand = AddPicture().Transform;
            return built;
        });

        const float SHUT = 0;
        const float OPEN = 1;
        var doorHeights = new List<float>(); // after each press
        for (int press = 0; press < 7; press++)
        {
            Tap(5, 4);
            WaitSeconds(1.2f);
            doorHeights.Add(counter.door.LocalY);
        }
        Assert.Equal([SHUT, SHUT, OPEN, SHUT, SHUT, SHUT, OPEN], doorHeights);
    }

    [Fact]
    public void What_is_behind_the_sliding_door_is_out_of_reach_while_it_is_shut_but_not_at_the_next_visit()
    {
        World.Home.Fit = props => props.Add<CorvelleFirstSlidingDoor>("Door", slidingDoor =>
        {
            slidingDoor.offset = Vector2.UnitX;
            slidingDoor.socks = [props.Find<Transform>("Socket behind the door")];
        });
        StartNewWorld(() =>
        {
            Clickable door = AddClickable(5, 4, name: "Door");
            door.SetParent(AddObject("Frame", 5, 4));
            MakeFindable(door, AddSocket(7, 4, name: "Socket behind the door"));
        });

        // While the door is shut, the socket behind it is 100 units below its place.
        Tap(5, 4);
        WaitSeconds(1.2f);
        Assert.Equal(6, Find<Clickable>().Transform.X); // of the door
        Assert.Equal(4 - 100, Find<Socket>().Transform.Y);

        LeaveAndComeBack();
        Tick();
        Assert.Equal(5, Find<Clickable>().Transform.X);
        Assert.Equal(4, Find<Socket>().Transform.Y);
    }

    [Theory]
    [InlineData(2, "start end")]
    [InlineData(4, "start first second end")]
    [InlineData(5, "")] // there are events for four moments at most
    public void The_moments_of_a_clip_become_events(int moments, string expected)
    {
        var clip = new AnimationClip("Wave");
        for (int i = 1; i <= moments; i++) clip.Call(i * 0.1f, "Unnamed"); // a moment each 0.1 seconds
        CorvelleFirstAnimationEvents relay = new GameObject("Relay").AddComponent<CorvelleFirstAnimationEvents>();
        relay.anim = clip;
        Tick();
        var controller = new AnimatorController();
        controller.AddState(clip);
        relay.GameObject.AddComponent<Animator>().Controller = controller;

        // Each event gives this object a name, which is read and cleared after each frame.
        GameObject note = new("");
        relay.OnAnimationStart.WireSet(() => note.Name, "start");
        relay.OnIntermediarAnimation_1.WireSet(() => note.Name, "first");
        relay.OnIntermediarAnimation_2.WireSet(() => note.Name, "second");
        relay.OnAnimationEnd.WireSet(() => note.Name, "end");
        var events = new List<string>();
        for (int frame = 0; frame < 25; frame++)
        {
            note.Name = "";
            Tick();
            if (note.Name != "") events.Add(note.Name);
        }
        Assert.Equal(expected, string.Join(' ', events));
    }

    private static void MakeFindable(params Component[] parts)
    {
        foreach (Component part in parts) FindableObjects.MakeFindable(part, part.Name);
    }

    private static SpriteRenderer AddPicture() => new GameObject("Part").AddComponent<SpriteRenderer>();

    /// <summary>Starts a new world with a floor, the toys A and B, and a prop with the tested component.</summary>
    /// <param name="build">Adds the saved parts of the prop.</param>
    /// <param name="setUp">Gives the component its settings and parts, at every visit.</param>
    private void StartNewWorldWithProp<T>(Action<Transform> build, Action<T, FindableObjects> setUp) where T : Component
    {
        World.Home.Fit = props => props.Add<T>("Prop", component => setUp(component, props));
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

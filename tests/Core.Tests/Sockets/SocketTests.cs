using static Core.Tests.Things;
using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;
using RemoveItemOptions = Framework.Core.Sockets.SocketBase.RemoveItemOptions;
using Restrictions = Framework.Core.Sockets.SocketBase.ReceivingRestrictions;

namespace Core.Tests;

/// <summary>Tests which items a socket takes from a finger, and how it gives them back.</summary>
public class SocketTests : SocketTest
{
    [Fact]
    public void A_toy_snaps_into_a_socket_of_its_tag_and_is_dragged_out_again()
    {
        Socket hook = Build(() => AddSocket(4, 4));
        DraggableSocketHandler toy = AddToyOnFloor();
        List<string> events = [];
        hook.onEnteringOverSocket += (_, _, _, _) => events.Add("enter");
        hook.onExitingFromSocket += (_, _, _, _) => events.Add("exit");
        hook.onBeforeRecevingTry += (_, _) => events.Add("before");
        hook.onReceivingHandlerBase += (_, _, _) => events.Add("receiving");
        hook.onAfterRecevingTry += (_, _) => events.Add("after");
        toy.onReceivedBySocket += _ => events.Add("arrived");
        hook.onReceivedHandlerBase += (_, _) => events.Add("received");

        Put(toy, new Vector2(4.4f, 4.3f));

        Assert.Equal(["enter", "exit", "before", "receiving", "after", "arrived", "received"], events);
        Assert.Same(hook, toy.CurrentSocket);
        AssertNear(new Vector2(4, 4), toy.Transform.PositionXY);

        Put(toy, new Vector2(7, 3));

        Assert.Equal(0, hook.Count);
        Assert.False(toy.InSocket);
        AssertOnGround(toy);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_put_back_lies_where_it_lay_and_not_in_a_free_place_beside_that(bool hangs)
    {
        Component place = Build(() => hangs ? AddSocket(8, 3) : (Component)AddShelf(8, 2.5f));
        DraggableSocketHandler toy = Build(() => AddToyForSockets(8, 3, on: place));
        Socket beside = Build(() => AddSocket(8.6f, 3));

        // The toy is lifted, and let go near its place: a socket pulls it back into the middle, and a shelf does not.
        HoldAt(toy, new Vector2(8, 4)).MoveTo(8.1f, 3.1f, frames: 4).Rest().Up();
        WaitSeconds(1);
        Assert.Same(place.Transform, toy.Transform.Parent);
        AssertNear(new Vector2(hangs ? 8 : 8.1f, 3), toy.Transform.PositionXY, 0.01f);

        Put(toy, beside);
        Assert.Same(beside, toy.CurrentSocket);
    }

    [Fact]
    public void What_is_held_still_while_its_basket_is_carried_off_does_not_fly_after_that()
    {
        Socket basket = Build(() => AddSocket(8, 3));
        DraggableSocketHandler toy = Build(() => AddToyForSockets(8, 3, on: basket));

        Finger finger = HoldAt(toy, new Vector2(8, 3.1f)); // hardly lifted out of the basket
        basket.Transform.X += 3;
        finger.Rest().Up();
        WaitSeconds(1);
        AssertOnGround(toy);
    }

    [Theory]
    [InlineData("SwitchedOff")]
    [InlineData("Full")]
    [InlineData("NoSharedTag")]
    [InlineData("LiesWrong")]
    [InlineData("Vetoed")]
    public void A_developer_reads_once_why_a_socket_has_not_taken_what_was_let_go_over_it(string why)
    {
        Device.IsDevelopment = true;
        SocketTag? tag = why == "NoSharedTag" ? SocketTagValues.SANITARY_TRASHCAN : null;
        Socket hook = Build(() => AddSocket(6, 4, tag, capacity: why == "Full" ? 0 : 1));
        hook.IsEnabled = why != "SwitchedOff";
        if (why == "LiesWrong") hook.colliders = [Build(() => AddTriggerBox(AddObject("Elsewhere", 9, 4), 1, 1))];
        if (why == "Vetoed") hook.shouldReceiveSocketHandler += (_, _, _) => false;

        Put(AddToyOnFloor(), hook);

        Assert.Contains($"Socket Hook refused Toy: {why}.", Assert.Single(FindRefusalsInLog()));
    }

    [Fact]
    public void Families_read_nothing_about_a_socket_that_refuses()
    {
        Device.IsDevelopment = false;
        Socket hook = Build(() => AddSocket(6, 4));
        hook.shouldReceiveSocketHandler += (_, _, _) => false;

        Put(AddToyOnFloor(), hook);

        Assert.Empty(FindRefusalsInLog());
    }

    private string[] FindRefusalsInLog() => [.. Logged.Select(line => line.Message).Where(line => line.Contains("refused"))];

    /// <summary>Changes to a hook, or to a toy that would fit into it, and whether the toy still gets in.</summary>
    private static readonly (string Name, bool GetsIn, Action<Socket, DraggableSocketHandler> Apply)[] _conditions =
    [
        ("a namesake of its tag", true, (_, toy) => toy.tagData[0].tag = new SocketTag { Name = "SHELF" }),
        ("another tag", false, (_, toy) => toy.tagData[0].tag = SocketTagValues.FIRE),
        ("tag switched off", false, (_, toy) => toy.SetActiveTagData(SocketTagValues.SHELF, false)),
        ("hover only", false, (_, toy) => toy.tagData[0].hoverOnly = true),
        ("no capacity", false, (hook, _) => hook.maxAcceptedItems = 0),
        ("socket switched off", false, (hook, _) => hook.IsEnabled = false),
        ("socket's veto", false, (hook, _) => hook.shouldReceiveSocketHandler += (_, _, _) => false),
        ("item's veto", false, (_, toy) => toy.shouldBeReceivedBySocket += (_, _, _) => false),
        ("pivot outside", false, (hook, _) => hook.receivingRestrictions = Restrictions.PivotIsInside),
        ("too wide", false, (hook, toy) =>
        {
            MakeWiderThanHook(toy);
            hook.receivingRestrictions = Restrictions.FitsInside;
        }),
        ("low enough", true, (hook, toy) =>
        {
            MakeWiderThanHook(toy);
            hook.receivingRestrictions = Restrictions.FitsInsideOnY;
        }),
        ("beside the receiving collider", false, (hook, _) => hook.colliders = [AddTriggerBox(hook.GameObject, 0.1f, 0.1f)]),

        // Instead of the toy's box, a small circle must touch the hook. It is first at the toy's middle, and then to the left, over the
        // hook.
        ("detector misses", false, (_, toy) => toy.tagData[0].With(Effect.DetectionRadius, 0.2f)),
        ("detector touches", true, (_, toy) => toy.tagData[0].With(Effect.DetectionRadius, 0.2f).With(Effect.DetectionOffset, -0.5f)),

        // In spite of its name, this effect lets the toy only into a socket that is full.
        ("wants a full socket", false, (_, toy) => toy.tagData[0].With(Effect.IgnoreDetection, 1)),
    ];

    public static TheoryData<string> Conditions => [.. _conditions.Select(condition => condition.Name)];

    [Theory, MemberData(nameof(Conditions))]
    public void Who_gets_in(string condition)
    {
        Socket hook = Build(() => AddSocket(4, 4));
        DraggableSocketHandler toy = AddToyOnFloor();
        var (_, getsIn, apply) = _conditions.Single(each => each.Name == condition);
        apply(hook, toy);

        Put(toy, new Vector2(4.9f, 4)); // near the right edge of the hook

        Assert.Equal(getsIn, toy.InSocket);
        Assert.Equal(getsIn, hook.HasElement(toy));
        if (!getsIn) AssertOnGround(toy);
    }

    private static void MakeWiderThanHook(DraggableSocketHandler toy) =>
        ((BoxCollider2D)toy.draggable.draggableCollider).Size = new Vector2(1.3f, 1);

    [Fact]
    public void A_detection_circle_is_saved_by_its_diameter()
    {
        SocketHandlerTagData entry = new SocketHandlerTagData().WithDetectionCircle(0, 0.2f, radius: 0.4f);

        Assert.Equal(new Vector2(0.8f, 0), entry[Effect.DetectionRadius]);
        Assert.Equal(new Vector2(0, 0.2f), entry[Effect.DetectionOffset]);
    }

    [Theory]
    [InlineData(false, "Old")]
    [InlineData(true, "New")]
    public void A_full_socket_refuses_or_drops_its_oldest(bool discardsOldest, string kept)
    {
        Socket hook = Build(() => FilledWithToys(AddSocket(4, 4), "Old"));
        hook.discardOldestItem = discardsOldest;

        Put(AddToyOnFloor(name: "New"), hook);

        Assert.Equal([kept], NamesIn(hook));
        AssertOnGround(Find<Draggable>(discardsOldest ? "Old" : "New"));
    }

    [Fact]
    public void No_item_goes_into_a_socket_that_it_carries_or_into_a_second_one()
    {
        Socket hook = Build(() => AddSocket(4, 4));
        DraggableSocketHandler tray = AddToyOnFloor();
        Socket onTray = Build(() => AddSocket(1, 1, on: tray));
        Socket other = Build(() => AddSocket(7, 4));

        Assert.False(onTray.TryToReceive(tray));
        Assert.True(hook.TryToReceive(tray));
        Assert.False(other.TryToReceive(tray));
    }

    [Fact]
    public void Removal_passes_over_an_item_that_may_not_go()
    {
        Socket bowl = Build(() => FilledWithToys(AddSocket(4, 4, capacity: SocketBase.UNLIMITED), "Stuck", "B", "C", "D"));
        bowl.shouldRemoveSocketHandler += item => item.Name != "Stuck";

        Assert.Equal("B", bowl.TryToRemove(RemoveItemOptions.First, drop: true)?.Name);
        Assert.False(bowl.TryToRemoveAll(drop: true)); // removes C and D
        Assert.Null(bowl.TryToRemove(RemoveItemOptions.Random, drop: true));
        Assert.Equal(["Stuck"], NamesIn(bowl));
        Assert.Equal("Stuck", bowl.TryToRemove(RemoveItemOptions.Last, drop: true, skipChecks: true)?.Name);
    }

    [Fact]
    public void A_socket_without_a_zone_drops_its_item_too()
    {
        Socket hook = Build(() => FilledWithToys(AddSocket(4, 4), "Toy"));
        hook.SwapZone(null);

        hook.TryToRemoveAll(drop: true);
        WaitSeconds(1);

        AssertOnGround(Find<Draggable>());
    }

    [Fact]
    public void Switching_a_socket_off_and_on_restores_just_the_bodies_that_it_stopped()
    {
        Socket bowl = Build(() => FilledWithToys(AddSocket(4, 4, capacity: 2), "Live", "Stopped"));
        bowl.ToggleElement(bowl.Elements[1], false); // stops the body of the second toy

        bowl.IsEnabled = false;
        Assert.False(Find<Rigidbody2D>("Live").IsSimulated);
        bowl.IsEnabled = true;

        Assert.True(Find<Rigidbody2D>("Live").IsSimulated);
        Assert.False(Find<Rigidbody2D>("Stopped").IsSimulated);
    }

    [Fact]
    public void What_a_room_was_furnished_with_arrives_in_silence_and_what_a_child_puts_there_is_heard()
    {
        Socket hook = Build(() =>
        {
            Socket hook = FilledWithToys(AddSocket(4, 4), "Cup");
            hook.receiveData.receiveSound = Silence.Clip("clink");
            return hook;
        });
        Tick();
        Assert.Equal(1, hook.Count);
        Assert.Equal(0, Volume());

        DraggableSocketHandler cup = (DraggableSocketHandler)hook.Elements.Single();
        Put(cup, new Vector2(7, 3));
        HoldAt(cup, new Vector2(4, 4)).Up();
        WaitSeconds(0.3f);
        Assert.Equal(1, hook.Count);
        Assert.Equal(1, Volume());

        static float Volume() => Scenes.FindComponents<AudioSource>().Where(source => source.IsPlaying).Sum(source => source.Volume);
    }

    [Fact]
    public void On_a_tray_lower_items_are_drawn_in_front()
    {
        Socket tray = Build(() => AddSocket(4, 4, capacity: 2, size: 3));
        tray.receiveData.snapAxisX = tray.receiveData.snapAxisY = ReceiveData.SnapAxisMode.BaseInsideCollider;

        Put(AddToyOnFloor(name: "Low"), new Vector2(3.3f, 3.5f));
        Put(AddToyOnFloor(name: "High"), new Vector2(4.7f, 4.5f));

        Assert.Equal(1, Find<SortingGroup>("Low").SortingOrder);
        Assert.Equal(0, Find<SortingGroup>("High").SortingOrder);
    }

    [Fact]
    public void Held_items_come_back_with_the_room_and_lost_ones_are_forgotten()
    {
        Build(() => FilledWithToys(AddSocket(4, 4, capacity: 2), "Lost", "Kept"));
        Find<Draggable>("Lost").GameObject.HideFlags = Object.NEVER_SAVE;

        LeaveAndComeBack();

        Socket hook = Find<Socket>();
        Assert.Equal(["Kept"], NamesIn(hook));
        Assert.Same(SocketTagValues.SHELF, hook.tags[0]);
        Put(hook.Elements[0], new Vector2(7, 3));
        Assert.Equal(0, hook.Count);
        Put(Find<Draggable>(), hook);
        Assert.Equal(["Kept"], NamesIn(hook));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_destroyed_item_leaves_its_place_free(bool isOn)
    {
        Socket hook = Build(() => FilledWithToys(AddSocket(4, 4), "Toy"));
        hook.IsEnabled = isOn;

        Object.Destroy(hook.Elements[0].GameObject);
        Tick();

        Assert.Equal(0, hook.Count);
    }
}

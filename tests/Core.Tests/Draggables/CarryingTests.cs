using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Carries a toy about with one or more fingers, and lets it go. At first it lies on the floor at (3, 1). The room is 30 units wide, and
/// the view shows the first 13.65 of them.
/// </summary>
public class CarryingTests : FrameworkTest
{
    private const int ORDER_IN_HAND = 32000; // the sorting order of the first thing that is carried, in front of everything in the room

    private readonly PlacementCollider _floor;
    private readonly Draggable _toy;
    private readonly List<string> _events = []; // of the toy or of zones, in order

    public CarryingTests()
    {
        _floor = Build(() => AddFloor());
        _toy = Build(() => AddToy(3, 1, on: _floor));
    }

    private Vector2 ToyPosition => _toy.Transform.PositionXY;

    [Fact]
    public void The_grabbed_spot_stays_under_a_quick_finger_in_front_of_everything_and_the_thing_lands_below()
    {
        Finger finger = FingerDown(3.2f, 1.3f).MoveTo(7.2f, 5.3f, frames: 2).Rest();
        AssertNear(new Vector2(7, 5), ToyPosition, 0.01f);
        Assert.Equal((SortingLayers.DRAGGABLE, ORDER_IN_HAND), (_toy.sortingGroup.SortingLayerId, _toy.sortingGroup.SortingOrder));

        finger.Up();
        WaitSeconds(1);
        AssertNear(new Vector2(7, 1), ToyPosition, 0.01f);
        Assert.Equal((SortingLayers.INTERACTIVE, 0), (_toy.sortingGroup.SortingLayerId, _toy.sortingGroup.SortingOrder));
        Assert.True(_floor.IsHoldingMe(_toy.GameObject));
        Assert.Equal(BodyType2D.Kinematic, _toy.draggableRigidbody2D.BodyType);
    }

    [Fact]
    public void A_small_thing_rises_above_the_finger()
    {
        const float HALF_HEIGHT = 0.5f; // the part of the toy that the finger would hide
        const float OFFSET = 2 / 8f; // an offset of 1 is meant for a screen of 2 inches, and this one is 8 inches high
        _toy.yOffsetInHand = 1;
        FingerDown(3, 1).MoveTo(5, 3, frames: 3).Rest();
        AssertNear(new Vector2(5, 3 + HALF_HEIGHT + OFFSET), ToyPosition, 0.01f);
    }

    [Fact]
    public void Only_a_quick_still_press_is_a_tap_and_hammering_is_thinned_out()
    {
        _toy.onPointerTap += _ => _events.Add("tap");
        _toy.onPointerUp += up => _events.Add($"up {up.isTap}");

        Tap(ToyPosition);
        Tap(ToyPosition); // too soon after the first
        WaitSeconds(0.3f);
        FingerDown(ToyPosition).Rest().Up(); // too long
        WaitSeconds(0.3f);
        FingerDown(ToyPosition).MoveTo(3.1f, 1).Up(); // moved
        Assert.Equal(["tap", "up True", "up True", "up False", "up False"], _events);
    }

    [Fact]
    public void Zones_hear_enter_exit_and_drop_front_first_and_of_a_tap_no_drop()
    {
        RecordEvents(Build(() => AddZone(3, 1, name: "start")));
        RecordEvents(Build(() => AddZone(8, 4, sortingOrder: 2, name: "front")));
        RecordEvents(Build(() => AddZone(8, 4, sortingOrder: 1, name: "back")));

        Tap(ToyPosition);
        Assert.Equal(["enter start", "exit start"], _events);

        _events.Clear();
        Drag(ToyPosition, new Vector2(8, 4));
        Assert.Equal(
            ["enter start", "exit start", "enter front", "enter back", "exit front", "drop front", "exit back", "drop back"],
            _events);
    }

    [Fact]
    public void A_finger_that_is_taken_away_drops_into_no_zone()
    {
        RecordEvents(Build(() => AddZone(8, 4)));

        FingerDown(ToyPosition).MoveTo(8, 4, frames: 4).Rest();
        Inputs.DropAllInputsNow();
        Assert.Equal(["enter Zone", "exit Zone"], _events);
        Assert.False(_toy.IsInHand);
        Assert.True(_floor.IsHoldingMe(_toy.GameObject));
    }

    [Fact]
    public void With_a_pointer_cast_only_the_zone_under_the_finger_is_met()
    {
        Build(() => _toy.GameObject.AddComponent<DraggablePointerCast>());
        RecordEvents(Build(() => AddZone(8, 4)));

        Finger finger = FingerDown(ToyPosition).MoveTo(6.8f, 4, frames: 4);
        Assert.Empty(_events);
        finger.MoveTo(7.2f, 4);
        Assert.Equal(["enter Zone"], _events);
    }

    [Fact]
    public void Held_to_the_edge_of_the_view_it_scrolls_the_room_to_its_end()
    {
        FingerDown(ToyPosition).MoveTo(13.5f, 4, frames: 5).Rest(frames: 150);
        Assert.Equal(30, View.Max.X, 0.01f);
        Assert.InRange(ToyPosition.X, 29.5f, 30);
    }

    [Theory]
    [InlineData(0.5f, 6, 3, 10)] // out of the edge
    [InlineData(0.5f, 0.6f, 5, 40)] // slowly along it
    [InlineData(6, 0.6f, 3, 20)] // to a target there
    [InlineData(0.5f, 0.5f, 1, 0)] // a tap
    public void The_view_stays_while_a_finger_is_on_its_way_at_its_edge(float from, float to, float height, int frames)
    {
        const float LEFT = 5; // of the view; the finger's way is counted from here
        Camera.Main!.Transform.X += LEFT;
        _toy.Transform.X = LEFT + from;
        FingerDown(LEFT + from, 1).Rest(frames: 3).MoveTo(LEFT + to, height, frames).Rest(frames / 4).Up();
        Assert.Equal(LEFT, View.Min.X, 0.01f);
        Assert.Equal(frames > 0, _toy.WasDragged);
    }

    [Fact]
    public void What_was_lifted_at_the_edge_of_the_view_scrolls_the_room_if_it_is_held_there_longer()
    {
        Camera.Main!.Transform.X += 5;
        _toy.Transform.X = 5.5f; // near the left edge of the view
        FingerDown(ToyPosition).Rest(frames: 90);
        Assert.Equal(0, View.Min.X, 0.01f);
    }

    [Fact]
    public void Two_fingers_carry_two_things()
    {
        Draggable other = Build(() => AddToy(6, 1, on: _floor));

        Finger left = FingerDown(3, 1);
        Finger right = FingerDown(6, 1);
        left.MoveTo(2, 5, frames: 3);
        right.MoveTo(9, 4, frames: 3).Rest();
        AssertNear(new Vector2(2, 5), ToyPosition, 0.01f);
        Assert.Equal((ORDER_IN_HAND, ORDER_IN_HAND + 1), (_toy.sortingGroup.SortingOrder, other.sortingGroup.SortingOrder));

        left.Up();
        WaitSeconds(1);
        AssertNear(new Vector2(2, 1), ToyPosition, 0.01f);
        AssertNear(new Vector2(9, 4), other.Transform.PositionXY, 0.01f);
    }

    [Fact]
    public void Of_ten_fingers_on_one_thing_the_first_has_it()
    {
        RecordEvents(Build(() => AddZone(8, 4)));
        float cameraX = Camera.Main!.Transform.X;
        Finger[] fingers = [.. Enumerable.Range(0, 10).Select(i => FingerDown(2.6f + i * 0.08f, 1))];

        fingers[0].MoveTo(7.6f, 4, frames: 3);
        foreach (Finger finger in fingers[1..]) finger.MoveTo(1, 6, frames: 3).Up();
        AssertNear(new Vector2(8, 4), ToyPosition, 0.01f);

        fingers[0].Up();
        Assert.Equal(["enter Zone", "exit Zone", "drop Zone"], _events);
        Assert.Equal(cameraX, Camera.Main.Transform.X);
    }

    [Theory]
    [InlineData(-900, 400)]
    [InlineData(600, -900)]
    [InlineData(600, 5000)]
    public void A_finger_that_leaves_the_window_and_is_cancelled_leaves_it_on_the_floor_in_view(float x, float y)
    {
        FingerDown(ToyPosition).MoveOnScreenTo(new Vector2(x, y), frames: 5).Rest(frames: 10).Cancel();
        WaitSeconds(2);
        Assert.False(_toy.IsInHand);
        Assert.Equal(1, ToyPosition.Y, 0.01f);
        Assert.InRange(ToyPosition.X, -0.01f, 13);
    }

    [Fact]
    public void Let_go_at_the_end_of_the_room_just_as_the_window_widens_it_stays_inside()
    {
        Finger finger = FingerDown(ToyPosition).MoveTo(0.3f, 4, frames: 5).Rest(frames: 10);
        Screen.Resize(2 * Screen.Width, Screen.Height);
        finger.Rest(frames: 1).Up();
        WaitSeconds(2);
        AssertNear(new Vector2(0.3f, 1), ToyPosition, 0.01f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Held_by_its_corner_and_let_go_beyond_the_edge_of_the_window_it_stays_in_reach(bool floats)
    {
        Build(() => AddRug(0, 1)); // a thing that is let go over it stays there, in place of falling
        Draggable wide = Build(() => AddToy(7, 1, on: _floor, size: 3));
        wide.ignoreGravity = floats;

        FingerDown(8.4f, 2.4f).MoveTo(-0.2f, floats ? -0.2f : 3.6f, frames: 5).Up();
        WaitSeconds(2);
        Vector2 corner = wide.draggableCollider.Bounds.Max.XY();
        Assert.True(corner is { X: > 0.4f, Y: > 0.4f }, $"Its corner is at {corner}.");
    }

    [Fact]
    public void A_pause_takes_it_out_of_the_finger_and_it_ends_its_fall_after_a_restart()
    {
        FingerDown(ToyPosition).MoveTo(8, 4, frames: 4).Rest();
        Game.Pause();
        Assert.False(_toy.IsInHand);

        KillAndRestart();
        WaitSeconds(1);
        Draggable loaded = Find<Draggable>();
        AssertNear(new Vector2(8, 1), loaded.Transform.PositionXY, 0.01f);
        FingerDown(8, 1);
        Assert.True(loaded.IsInHand);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Destroyed_in_hand_it_leaves_its_zones_and_the_finger_is_free(bool forever)
    {
        RecordEvents(Build(() => AddZone(8, 4)));

        Finger finger = FingerDown(ToyPosition).MoveTo(8, 4, frames: 4);
        _toy.DestroyMe(forever, scaleDown: true, deactivate: false);
        finger.MoveTo(7, 4, frames: 3).Up();
        WaitSeconds(1);
        Assert.Equal(["enter Zone", "exit Zone"], _events);
        Assert.Equal(0, Inputs.InputsCount);
        if (!forever) Assert.False(_toy.draggableRigidbody2D.IsSimulated); // nobody can take hold of the invisible toy
    }

    [Fact]
    public void A_subscriber_that_is_switched_off_hears_only_the_one_moment_it_asks_for()
    {
        Counter counter = Build(() => new GameObject("Part", _toy.Transform).AddComponent<Counter>());

        Tap(ToyPosition);
        counter.IsEnabled = false;
        Tap(ToyPosition);
        counter.forceNextEvent = true;
        Tap(ToyPosition);
        Tap(ToyPosition);
        Assert.Equal(2, counter.Presses);
    }

    [Fact]
    public void Wiring_hears_of_the_pick_up_and_of_the_landing()
    {
        GameObject light = AddObject("Light", 0, 0);
        DraggableEvents events = Build(() => _toy.GameObject.AddComponent<DraggableEvents>());
        events.pointerMoved.WireSet(() => light.IsActiveSelf, false);
        events.fell.WireSet(() => light.IsActiveSelf, true);

        Drag(ToyPosition, new Vector2(8, 4));
        Assert.False(light.IsActiveSelf);

        WaitSeconds(1);
        Assert.True(light.IsActiveSelf);
    }

    [Fact]
    public void A_frame_of_carrying_over_zones_allocates_under_4_KB()
    {
        for (int order = 0; order < 5; order++) Build(() => AddZone(6, 4, size: 6, order));
        Finger finger = FingerDown(ToyPosition).MoveTo(5, 4, frames: 10);
        const int FRAMES = 20;
        Assert.InRange(BytesAllocatedBy(() => finger.MoveTo(7, 4, FRAMES)) / FRAMES, 0, 4096);
    }

    private void RecordEvents(Zone zone)
    {
        zone.onDraggableEnter += (_, _) => _events.Add($"enter {zone.Name}");
        zone.onDraggableExit += (_, _) => _events.Add($"exit {zone.Name}");
        zone.onDraggableDrop += (_, _) => _events.Add($"drop {zone.Name}");
    }

    private sealed class Counter : DraggableEventSubscriber
    {
        public int Presses { get; private set; }

        protected override void OnPointerDown(DownInputData inputData) => Presses++;
    }
}

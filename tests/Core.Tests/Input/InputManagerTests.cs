using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// The <see cref="InputManager"/> finds the thing that a finger means, and tells that thing what the finger does until it is lifted. Of
/// several things at one place, the finger means the one with the highest sorting order, because that is drawn in front.
/// </summary>
public class InputManagerTests : FrameworkTest
{
    private const float REST_SECONDS = 0.3f; // after each press, a thing takes no tap for a little less than this

    private readonly List<string> _taps = []; // the names of the things that were tapped

    [Fact]
    public void A_press_hits_what_is_seen_in_front()
    {
        Clickable door = Build(() => AddClickable(5, 3, size: 3, sortingOrder: 5)); // from 3.5 to 6.5
        Clickable beside = Build(() => AddClickable(6.6f, 3)); // from 6.1 to 7.1, partly behind the door
        Build(() => AddClickable(5, 3)); // behind the door
        Clickable drawnLater = Build(() => AddClickable(7.2f, 3)); // from 6.7 to 7.7, partly before the one beside the door

        Assert.Same(door, Inputs.GetObjectAtPosition(new Vector2(5, 3)));
        Assert.Same(beside, Inputs.GetObjectAtPosition(new Vector2(6.6f, 3)));
        Assert.Same(drawnLater, Inputs.GetObjectAtPosition(new Vector2(6.9f, 3)));
    }

    // The thing behind the zone is 1 unit wide.
    [Theory]
    [InlineData(true, 3, false)]
    [InlineData(true, 0.5f, true)]
    [InlineData(false, 3, true)]
    public void A_blocking_zone_hides_what_lies_wholly_behind_it(bool isBlocker, float zoneSize, bool isReached)
    {
        Build(() => AddClickable(5, 3));
        Build(() => AddZone(5, 3, zoneSize, sortingOrder: 5)).isBlocker = isBlocker;
        Assert.Equal(isReached, Inputs.GetObjectAtPosition(new Vector2(5, 3)) is not null);
    }

    [Fact]
    public void Through_glass_a_press_passes_the_things_in_the_case()
    {
        Clickable behind = Build(() => AddClickable(5, 3, size: 4));
        Clickable inside = Build(() => AddClickable(5, 3, size: 2, sortingOrder: 5));
        ClickIgnorer glass = Build(() => AddObject("Glass", 4, 3).AddComponent<ClickIgnorer>());
        glass.operationMode = ClickIgnorer.OperationMode.Children;
        glass.parent = inside.Transform;
        glass.colliders = [AddTriggerBox(glass.GameObject, width: 2, height: 4)]; // covers the left half of the case
        Assert.Same(behind, Inputs.GetObjectAtPosition(new Vector2(4.5f, 3)));
        Assert.Same(inside, Inputs.GetObjectAtPosition(new Vector2(5.5f, 3)));

        Object.DestroyNow(glass);
        Assert.Same(inside, Inputs.GetObjectAtPosition(new Vector2(4.5f, 3)));
    }

    [Fact]
    public void A_bell_rings_for_a_short_press_only_and_then_rests()
    {
        Clickable bell = RecordTaps(Build(() => AddClickable(5, 3)));
        FingerDown(5, 3).Rest().Up(); // too long for a tap
        WaitSeconds(REST_SECONDS);
        Assert.Empty(_taps);

        Tap(5, 3);
        Tap(5, 3);
        bell.SimulateTap();
        Assert.Single(_taps);

        WaitSeconds(REST_SECONDS);
        bell.SimulateTap();
        Assert.Equal(2, _taps.Count);
    }

    [Fact]
    public void Where_fingers_may_linger_a_long_press_or_a_pull_rings_it_once()
    {
        Inputs.fingersMayLinger = true;
        Clickable bell = RecordTaps(Build(() => AddClickable(5, 3)));
        FingerDown(5, 3).MoveTo(5, 1, frames: 15).Up();
        Assert.Single(_taps);

        WaitSeconds(REST_SECONDS);
        bell.pointerDown.Wire(bell.SimulateTap); // rings as soon as it is pressed
        FingerDown(5, 3).Rest(frames: 15).Up();
        Assert.Equal(2, _taps.Count);
    }

    [Fact]
    public void A_press_on_the_interface_reaches_the_world_only_through_what_a_menu_puts_into_that_finger()
    {
        RecordTaps(Build(() => AddClickable(5, 3)));
        Draggable toy = Build(() => AddToy(9, 1, on: AddFloor()));
        Menu menu = Build(() =>
        {
            Canvas canvas = new GameObject("Canvas").AddComponent<Canvas>();
            canvas.Mode = CanvasMode.Overlay;
            GameObject cover = new GameObject("Cover", canvas.Transform).AddComponent<Image>().GameObject;
            cover.GetRequiredComponent<RectTransform>().Stretch();
            return cover.AddComponent<Menu>();
        });

        Tap(5, 3); // the menu stays open, and covers the bell
        menu.ClosesWhenPressed = true;
        Tap(5, 3); // the menu closes, but this press still belongs to it
        Assert.Empty(_taps);

        // The open menu puts a toy into the finger, which can then carry it.
        menu.ClosesWhenPressed = false;
        menu.GameObject.IsActiveSelf = true;
        menu.Offered = toy;
        FingerDown(9, 1).MoveTo(7, 4, frames: 3);
        AssertNear(new Vector2(7, 4), toy.Transform.PositionXY, 0.01f);
    }

    [Fact]
    public void A_dispenser_puts_a_thing_into_the_finger()
    {
        Draggable toy = Build(() => AddToy(9, 1, on: AddFloor()));
        Clickable dispenser = Build(() => AddClickable(5, 3));
        Assert.False(Inputs.SwitchInput(dispenser, toy, default)); // no finger is on the dispenser

        dispenser.onPointerDown += press =>
        {
            toy.Transform.PositionXY = press.worldPosition;
            Inputs.SwitchInput(dispenser, toy, toy.Transform.Position);
        };
        FingerDown(5, 3).MoveTo(7, 5, frames: 3);
        AssertNear(new Vector2(7, 5), toy.Transform.PositionXY, 0.01f);
        Assert.Equal([toy], Inputs.GetInputs());
    }

    [Theory]
    [InlineData(9, 5)] // the finger was on the wall
    [InlineData(6, 1)] // the finger was on another thing
    public void After_a_finger_was_lifted_while_input_was_off_the_next_one_works(float x, float y)
    {
        PlacementCollider floor = Build(() => AddFloor());
        Draggable toy = Build(() => AddToy(3, 1, floor));
        Draggable other = Build(() => AddToy(6, 1, floor));

        Finger resting = FingerDown(x, y);
        Inputs.ToggleInputs(false, drop: false);
        resting.Up();
        Tap(3, 1);
        Assert.False(toy.IsInHand);

        Inputs.ToggleInputs(true, drop: false);
        FingerDown(3, 1).MoveTo(4, 4, frames: 3);
        AssertNear(new Vector2(4, 4), toy.Transform.PositionXY, 0.01f);
        Assert.False(other.IsInHand);
    }

    [Fact]
    public void Whoever_a_menu_hands_over_while_input_is_off_is_let_go_once_it_is_on_again()
    {
        PlacementCollider floor = Build(() => AddFloor());
        Draggable[] people = [Build(() => AddToy(3, 1, floor)), Build(() => AddToy(6, 1, floor))];

        Inputs.ToggleInputs(false);
        Tick(2);
        foreach (Draggable person in people)
        {
            Inputs.AddExplicitInput(person, person.Transform.PositionXY, pointerID: 0, pointerIndex: 0); // both into the same finger
            Tick(2);
        }
        Inputs.ToggleInputs(true);
        Tick(2);
        Assert.DoesNotContain(people, person => person.IsInHand);
    }

    [Fact]
    public void A_failure_under_one_finger_does_not_hide_the_lifting_of_another()
    {
        Build(() => AddClickable(3, 3)).onPointerUp += _ => throw new InvalidOperationException("broken");
        RecordTaps(Build(() => AddClickable(5, 3, name: "intact")));
        Finger first = FingerDown(3, 3);
        Finger second = FingerDown(5, 3);

        first.Stroke.Lift(); // takes no frame, so that both are lifted in the same one
        second.Up();

        Assert.Equal(1, ExpectError("broken"));
        Assert.Equal(["intact"], _taps);
        Assert.Equal(0, Inputs.InputsCount);
    }

    [Fact]
    public void A_target_that_is_gone_or_fails_keeps_no_other_from_being_dropped()
    {
        Clickable gone = RecordTaps(Build(() => AddClickable(3, 3, name: "gone")));
        Build(() => AddClickable(5, 3)).onPointerUp += _ => throw new InvalidOperationException("broken");
        RecordTaps(Build(() => AddClickable(7, 3, name: "intact")));

        foreach (int x in new[] { 3, 5, 7 }) FingerDown(x, 3); // one on each
        Object.DestroyNow(gone.GameObject);

        Inputs.DropAllInputs();
        Assert.Equal(3, Inputs.InputsCount); // the things are dropped in the next frame
        Tick(3);
        Assert.Equal(1, ExpectError("broken"));
        Assert.Equal(["intact"], _taps);
        Assert.Equal(0, Inputs.InputsCount);
    }

    [Fact]
    public void Woken_in_a_new_main_scene_it_listens_again_and_holds_nothing()
    {
        RecordTaps(Build(() => AddClickable(5, 3)));

        FingerDown(9, 5);
        Inputs.ToggleInputs(false);
        Inputs.HandleAwake(Runner); // is called when a new main scene starts
        Assert.Equal(0, Inputs.InputsCount);
        Tap(5, 3);
        Assert.Single(_taps);
    }

    private Clickable RecordTaps(Clickable thing)
    {
        thing.onPointerTap += _ => _taps.Add(thing.Name);
        return thing;
    }

    // A menu that closes when it is pressed, or else puts a thing into the finger.
    private sealed class Menu : Behaviour, IPressHandler
    {
        public Draggable? Offered { get; set; }

        public bool ClosesWhenPressed { get; set; }

        public void OnPress(PointerEvent pointer)
        {
            if (ClosesWhenPressed) GameObject.IsActiveSelf = false;
            else if (Offered != null) Inputs.AddExplicitInput(Offered, Offered.Transform.PositionXY, pointer.PointerId, 0);
        }
    }
}

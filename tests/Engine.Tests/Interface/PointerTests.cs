/*
 * Checks which events of a finger or the mouse reach a component, and in which order. Helpers of
 * the base classes move the fingers, UserInterface finds the graphic under them, and the handlers
 * on that object or above it are called. Listener writes down each call as text, so that a whole
 * sequence can be compared at once. Buttons and toggles are judged by their own events and by the
 * quads that are drawn.
 */
namespace Engine.Tests;

/// <summary>Tests buttons, toggles and other objects that answer fingers. They cover 100 × 100 pixels in the lower left corner.</summary>
public class PointerTests : InterfaceTest
{
    private static readonly Vector2 Inside = new(50, 50); // on the object
    private static readonly Vector2 Outside = new(400, 50);

    [Fact]
    public void Handlers_above_the_graphic_hear_each_finger_under_its_own_id()
    {
        Listener listener = Add<Listener>(0, 0, 100, 100);
        // The image takes the hit but has no handlers, so the events must find their way up to its
        // parent.
        Add<Image>(0, 0, 100, 100, listener);

        Finger first = FingerDownOnScreen(Inside);
        Finger second = FingerDownOnScreen(Inside);
        second.MoveOnScreenTo(Outside).Rest().Up();
        first.MoveOnScreenTo(Inside + new Vector2(5, 5)).Up();
        MouseDownOnScreen(Inside).Cancel(); // the mouse has the number -1

        // Finger 1 drags and leaves the object, so it gets no click. Finger 0 moves by only (5,
        // 5), which starts no drag and still clicks. The cancelled mouse is released without a
        // click. A release comes before the end of the drag or the click.
        Assert.Equal(
            ["press 0", "press 1", "begin 1", "drag 1", "release 1", "end 1", "release 0", "click 0", "press -1", "release -1"],
            listener.Heard);
    }

    [Fact]
    public void A_button_is_clicked_only_by_a_finger_that_goes_down_and_up_on_it()
    {
        Button button = AddButton();
        int clicks = 0;
        button.Clicked.AddListener(() => clicks++);

        DragOnScreen(Inside, Outside);
        DragOnScreen(Outside, Inside);
        Assert.Equal(0, clicks);

        // The finger moves about 42 pixels but ends at (80, 80), still on the button, so this
        // counts as a click.
        DragOnScreen(Inside, Inside + new Vector2(30, 30)); // small fingers wobble
        Assert.Equal(1, clicks);

        button.IsInteractable = false;
        TapOnScreen(Inside);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_button_is_tinted_while_pressed_and_keeps_its_own_colour()
    {
        Button button = AddButton();
        Finger finger = FingerDownOnScreen(Inside).Rest();
        Assert.Equal((ByteColor)button.Colors.Pressed, Assert.Single(DrawFrame()).Color);
        // The tint is added only in drawing. If it were written to the graphic, the button's own
        // colour would be lost.
        Assert.Equal(Color.White, button.TargetGraphic!.Color);

        // The finger is still down, but no longer on the button, which is enough to take the tint
        // away.
        finger.MoveOnScreenTo(Outside).Rest();
        Assert.Equal((ByteColor)Color.White, Assert.Single(DrawFrame()).Color);
    }

    [Fact]
    public void A_handler_may_fail_or_destroy_its_object()
    {
        Listener listener = Add<Image>(0, 0, 100, 100).GameObject.AddComponent<Listener>();
        listener.WhenHeard = message =>
        {
            if (message == "press") throw new InvalidOperationException("Clumsy");
            Object.DestroyNow(listener.GameObject);
        };

        // The failing press does not stop the later events: the drag still begins. After the
        // object is destroyed in that call, no drag, release or end may reach it.
        DragOnScreen(Inside, Outside);

        // The exception did not come out of DragOnScreen but was reported as an error, which is
        // claimed here.
        ExpectError("Clumsy");
        Assert.Equal(["press 0", "begin 0"], listener.Heard);
    }

    [Fact]
    public void A_toggle_tells_of_changes_by_finger_and_by_code()
    {
        Toggle toggle = Add<Image>(0, 0, 100, 100).GameObject.AddComponent<Toggle>();
        toggle.Checkmark = Add<Image>(0, 0, 50, 50, toggle);
        List<bool> values = [];
        toggle.ValueChanged += values.Add;

        TapOnScreen(Inside);
        Assert.Equal(2, DrawFrame().Count); // the toggle and its checkmark
        // The tap has already turned the toggle on, so this adds no value to the list.
        toggle.IsOn = true; // no change
        toggle.IsOn = false;

        Assert.Equal([true, false], values);
        Assert.Single(DrawFrame());
    }

    private Button AddButton() => Authoring.Build(() => Add<Image>(0, 0, 100, 100).GameObject.AddComponent<Button>());

    /// <summary>Writes down all events of fingers, each with the number of the finger.</summary>
    private sealed class Listener
        : Behaviour, IPressHandler, IReleaseHandler, IClickHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// Gets the bare message, without the finger's number, after it has been written down.
        /// </summary>
        public Action<string>? WhenHeard { get; set; }

        public void OnPress(PointerEvent pointer) => Hear("press", pointer);

        public void OnRelease(PointerEvent pointer) => Hear("release", pointer);

        public void OnClick(PointerEvent pointer) => Hear("click", pointer);

        public void OnBeginDrag(PointerEvent pointer) => Hear("begin", pointer);

        public void OnDrag(PointerEvent pointer) => Hear("drag", pointer);

        public void OnEndDrag(PointerEvent pointer) => Hear("end", pointer);

        private void Hear(string message, PointerEvent pointer)
        {
            // Added before the callback runs, so that an event is on record even if the callback
            // throws.
            Heard.Add($"{message} {pointer.PointerId}");
            WhenHeard?.Invoke(message);
        }
    }
}

/*
 * Checks how a scroll view turns drags and speed into movement of its content. The constructor
 * builds the same view for each test: a masked window with a wide image as Content that moves only
 * sideways. The tests then drag with fingers or set Velocity, let time pass and read Scrolled,
 * which is taken from where the content is in the world. Scrolled is negative when the left end
 * has been pulled into the view.
 */
namespace Engine.Tests;

/// <summary>Tests a view that is 500 pixels wide. Its content is 3000 wide, and scrolls from 0 to 2500.</summary>
public class ScrollViewTests : InterfaceTest
{
    private static readonly Vector2 Start = new(450, 50); // where fingers come down

    private readonly ScrollView _view;
    private readonly RectTransform _content;

    public ScrollViewTests()
    {
        _view = Add<ScrollView>(0, 0, 500, 100);
        _view.GameObject.AddComponent<RectMask>();
        _content = Add<Image>(0, 0, 3000, 100, _view).RectTransform;
        _view.Content = _content;
        _view.ScrollsVertically = false;
    }

    /// <summary>How far the content has moved to the left.</summary>
    private float Scrolled => -_content.WorldRect.X;

    /// <summary>
    /// The finger itself moves the content by 200. Whatever goes beyond that comes from gliding
    /// after it has left.
    /// </summary>
    [Theory]
    [InlineData(true, 500, 900)]
    [InlineData(false, 199.9f, 200.1f)]
    public void Content_follows_the_finger_and_glides_on_if_it_has_inertia(bool hasInertia, float least, float most)
    {
        _view.HasInertia = hasInertia;
        Finger finger = FingerDownOnScreen(Start).MoveOnScreenTo(Start + new Vector2(-200, 40), frames: 5);
        Assert.True(_view.IsDragging);
        // The content follows by the full 200, with nothing lost at the start of the drag. The 40
        // pixels upwards are dropped, as the view does not scroll vertically.
        AssertCovers(new Rect(-200, 0, 3000, 100), _content);

        finger.Up();
        WaitSeconds(5);

        Assert.False(_view.IsDragging);
        Assert.Equal(Vector2.Zero, _view.Velocity);
        Assert.InRange(Scrolled, least, most);
    }

    [Fact]
    public void A_finger_catches_gliding_content()
    {
        _view.Velocity = new Vector2(-1000, 0);
        Tick(3);
        float caughtAt = Scrolled;

        FingerDownOnScreen(Start).Rest();

        // Shows that the content really was gliding; otherwise it would prove nothing that it
        // stands still afterwards.
        Assert.True(caughtAt > 50);
        Assert.Equal(caughtAt, Scrolled);
    }

    /// <summary>
    /// The finger pulls by 300, but elastic content gives way by only 50 to 200, and clamped
    /// content not at all.
    /// </summary>
    [Theory]
    [InlineData(ScrollLimit.Elastic, -200, -50)]
    [InlineData(ScrollLimit.Clamped, 0, 0)]
    public void Content_comes_to_rest_within_its_ends(ScrollLimit limit, float least, float most)
    {
        _view.Limit = limit;

        // The finger pulls the left end into the view.
        Finger finger = FingerDownOnScreen(Start).MoveOnScreenTo(Start + new Vector2(300, 0), frames: 3);
        Assert.InRange(Scrolled, least, most);
        finger.Up();
        WaitSeconds(2);
        Assert.Equal(0, Scrolled, tolerance: 0.02f);

        // Content that is this fast would glide far beyond the right end.
        _view.Velocity = new Vector2(-9000, 0);
        WaitSeconds(3);
        // The end is where the content's right edge meets the view's: 3000 - 500.
        Assert.Equal(2500, Scrolled, tolerance: 0.02f);
    }

    [Fact]
    public void A_swipe_that_starts_on_a_button_scrolls_and_does_not_click()
    {
        Button button = Add<Image>(400, 0, 100, 100, _content).GameObject.AddComponent<Button>();
        int clicks = 0;
        button.Clicked.AddListener(() => clicks++);

        // The tap proves that the button works and accounts for the one click.
        TapOnScreen(Start);
        // The button travels with the content and is still under the finger at the end, so only
        // the drag can keep it from being clicked.
        DragOnScreen(Start, Start - new Vector2(200, 0));

        Assert.Equal(1, clicks);
        Assert.True(Scrolled >= 200);
    }

    [Fact]
    public void A_drag_that_was_handed_on_ends_with_its_finger_although_the_picture_is_gone()
    {
        Forwarder picture = Add<Image>(400, 0, 100, 100, _content).GameObject.AddComponent<Forwarder>();
        Finger finger = FingerDownOnScreen(Start).MoveOnScreenTo(Start - new Vector2(100, 0));
        Assert.Equal(100, Scrolled);

        Object.DestroyNow(picture.GameObject);
        // The forwarder is gone, and never handed on the end of a drag anyway. The view must learn
        // from the finger itself that the drag is over.
        finger.Rest().Up();

        Assert.False(_view.IsDragging);
    }

    [Fact]
    public void At_rest_a_strip_of_buttons_allocates_nothing_nor_does_a_hit_test()
    {
        // The scene brings together what could do work in each frame: a canvas that follows a
        // camera, a layout group with a fitter, buttons, and a nested canvas with its own sorting.
        MainCamera.Add();
        Canvas.Mode = CanvasMode.Camera;
        _content.GameObject.AddComponent<HorizontalLayoutGroup>();
        _content.GameObject.AddComponent<SizeFitter>().FitsWidth = true;
        for (int i = 0; i < 20; i++) Add<Image>(0, 0, 100, 100, _content).GameObject.AddComponent<Button>();
        Add<Canvas>(0, 0, 1, 1).OverridesSorting = true;
        Card.IsRecording = false;
        Play(); // the first frames may still allocate

        AssertAllocatesNothing(Play);

        void Play()
        {
            Tick(10);
            // Keeps the hit test inside the measured part, and makes sure that it finds something.
            Assert.True(UserInterface.IsOver(Start));
        }
    }

    /// <summary>Hands a drag on to the scroll view that it is in.</summary>
    private sealed class Forwarder : Behaviour, IBeginDragHandler, IDragHandler
    {
        /// <summary>
        /// There must be a scroll view above, or this throws.
        /// </summary>
        public void OnBeginDrag(PointerEvent pointer) => GetComponentAbove<ScrollView>()!.OnBeginDrag(pointer);

        public void OnDrag(PointerEvent pointer) => GetComponentAbove<ScrollView>()!.OnDrag(pointer);
    }
}

/*
 * Checks canvases in the 1000 × 600 window that InterfaceTest sets up. Each test puts objects on
 * the inherited Canvas, changes a mode, a camera or a switch, and then looks at three results: the
 * area covered, the quads that DrawFrame returns, and what UserInterface finds at a point. Several
 * assertions follow a change without a Tick in between, so they also demand that the change counts
 * at once.
 */
namespace Engine.Tests;

/// <summary>Tests canvases: how they fit the window or a camera, what they draw, and what a finger hits on them.</summary>
public class CanvasTests : InterfaceTest
{
    /// <summary>
    /// The scale is the smaller of width / 1024 and height / 768, so the reference size fits both
    /// ways and the other side gains room. For 1920 × 1080 that is min(1.875, 1.40625), and 1920 /
    /// 1.40625 = 1365.33.
    /// </summary>
    [Theory]
    [InlineData(2048, 1536, 1024, 768)]
    [InlineData(1920, 1080, 1365.33f, 768)]
    [InlineData(2520, 1080, 1792, 768)]
    [InlineData(512, 512, 1024, 1024)]
    public void A_scaled_canvas_holds_its_reference_size_in_any_window(int windowWidth, int windowHeight, float width, float height)
    {
        Canvas.GameObject.AddComponent<CanvasScaler>(); // keeps room for 1024 × 768
        Screen.Resize(windowWidth, windowHeight);
        Tick();

        AssertNear(new Vector2(width, height), Canvas.RectTransform.Size, within: 0.01f);
        AssertCovers(new Rect(0, 0, windowWidth, windowHeight), Canvas);
        Assert.Equal(windowHeight / height, Canvas.ScaleFactor, tolerance: 1e-4f);
    }

    [Fact]
    public void A_camera_canvas_follows_its_camera_within_the_call()
    {
        Camera camera = MainCamera.Add(halfHeight: 3); // sees 10 × 6 units around the origin, with 100 pixels each
        Canvas.Mode = CanvasMode.Camera;
        Image button = Add<Image>(0, 0, 100, 100);
        button.GameObject.AddComponent<BoxCollider2D>().Size = new Vector2(100, 100);
        AssertCovers(new Rect(-5, -3, 1, 1), button);
        Assert.Equal(0.01f, Canvas.Transform.LocalScale.X, tolerance: 1e-6f);

        // The view now begins at x = 20 - 5 = 15, so the button covers 15 to 16 and -3 to -2, and
        // the point is its middle. No frame passes, so the physics query itself must find the
        // collider in its new place.
        camera.Transform.X = 20;
        Assert.Equal(1, Physics2D.OverlapPoint(new Vector2(15.5f, -2.5f), new Hit2D[4]));

        // The view is now 20 × 12 units, from (10, -6) on, and 100 pixels are 2 units.
        camera.OrthographicSize = 6; // twice as much as before
        AssertCovers(new Rect(10, -6, 2, 2), button);

        // The canvas shrinks to 0.6 × 1000 = 600 pixels and starts at x = 200, so the window's
        // (250, 50) is (50, 50) on the canvas, the button's middle.
        camera.Viewport = new Rect(0.2f, 0, 0.6f, 1); // 200 pixels are free on both sides
        Assert.Equal(new Vector2(600, 600), Canvas.RectTransform.Size);
        Assert.Same(button, UserInterface.HitAt(new Vector2(250, 50)));
    }

    [Fact]
    public void A_camera_canvas_is_drawn_by_no_other_camera()
    {
        MainCamera.Add();
        Canvas.Mode = CanvasMode.Camera;
        Add<Image>(0, 0, 100, 100);
        // This camera also looks at the scene. If it drew the canvas too, there would be two quads
        // instead of one.
        new GameObject("Photographer").AddComponent<Camera>().Transform.Z = -10;

        Assert.Single(DrawFrame());
    }

    [Fact]
    public void Hits_come_front_first_across_all_kinds_of_canvas()
    {
        MainCamera.Add();
        Image behind = Add<Image>(400, 200, 200, 200);
        Image inFront = Add<Image>(400, 200, 200, 200);
        Add<Image>(400, 200, 200, 200).TakesHits = false; // this image and the next are passed over
        Add<Image>(400, 200, 200, 200).Transform.LocalScale = Vector3.Zero;
        Image high = OnWorldCanvas(order: 5);
        Image low = OnWorldCanvas(order: 1);

        // The overlay comes before the signs in the world. Within a canvas the later image is in
        // front, and among the signs the higher order is. The list handed in already holds low,
        // yet the result names it only once, in its proper place.
        Assert.Equal([inFront, behind, high, low], UserInterface.HitAll(new Vector2(500, 300), [low]));
        Assert.False(UserInterface.IsOver(new Vector2(620, 300)));

        Image OnWorldCanvas(int order)
        {
            Canvas canvas = new GameObject("Sign").AddComponent<Canvas>();
            canvas.SortingOrder = order;
            canvas.RectTransform.Size = new Vector2(2, 2);
            return canvas.GameObject.AddComponent<Image>();
        }
    }

    [Fact]
    public void A_canvas_that_is_switched_off_shows_nothing_and_takes_no_taps()
    {
        Canvas inner = Add<Canvas>(0, 0, 100, 100);
        Add<Image>(0, 0, 100, 100, inner);
        Add<Image>(200, 0, 100, 100);

        inner.IsEnabled = false;
        Assert.Equal(200, Assert.Single(DrawFrame()).Area.X);
        Assert.False(UserInterface.IsOver(new Vector2(50, 50)));

        inner.IsEnabled = true;
        inner.OverridesSorting = true; // drawn after the image beside it
        inner.SortingOrder = 1;
        // Without its own sorting the inner canvas would be drawn first, as it was added first,
        // and the result would be 0, 200.
        Assert.Equal([200, 0], DrawFrame().Select(quad => quad.Area.X));

        Canvas.IsEnabled = false;
        Assert.Empty(DrawFrame());
    }

    [Fact]
    public void What_sticks_out_of_a_mask_is_neither_seen_nor_hit()
    {
        RectMask mask = Add<RectMask>(100, 100, 100, 100);
        Image image = Add<Image>(50, 0, 100, 100, mask); // from x = 150 to 250; the mask ends at 200
        int changes = 0;
        image.CullStateChanged.AddListener(() => changes++);

        Assert.Equal(200, DrawFrame().Max(quad => quad.Area.Max.X));
        Assert.True(UserInterface.IsOver(new Vector2(190, 150)));
        Assert.False(UserInterface.IsOver(new Vector2(210, 150)));

        // The image now covers x = 250 to 350, wholly outside the mask. Only this counts as a
        // change of the cull state; being cut at 200 before did not.
        image.Transform.LocalX += 100;
        Assert.Empty(DrawFrame());
        Assert.Equal(1, changes);

        // The image is still outside the mask, but is no longer subject to it.
        image.IsMaskable = false;
        Assert.Single(DrawFrame());
    }
}

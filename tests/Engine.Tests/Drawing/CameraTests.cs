/*
 * Sets up cameras, plays frames and compares what the recording card was given with what the
 * cameras should see. The first camera and the card come from the base classes. DrawFrame forgets
 * earlier records before it plays its frame, so a test reads what it needs before the next call.
 * Watcher turns the visibility hooks into a list that a test can compare.
 */
namespace Engine.Tests;

/// <summary>Tests what cameras see and draw. The window is 1365 pixels wide and 768 high.</summary>
public class CameraTests : DrawingTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Conversions_agree_with_what_is_drawn_and_the_near_plane_is_where_the_card_cuts(bool isOrthographic)
    {
        Camera.IsOrthographic = isOrthographic;
        Camera.Viewport = new Rect(0.2f, 0, 0.6f, 0.5f);
        Camera.Transform.X = 1;
        Camera.Transform.Angle = 20;
        AddSprite();
        DrawPass pass = DrawFrame().Single().Pass;

        // Calculates where the card draws a point, from -1 to 1 on each axis.
        Vector3 Project(Vector3 point)
        {
            // In perspective W changes with the distance, and only the division brings what is in
            // view into the range from -1 to 1.
            var clip = Vector4.Transform(point, pass.Projection);
            return clip.AsVector3() / clip.W;
        }

        var point = new Vector3(2, 1, 0);
        Vector3 onScreen = Camera.WorldToScreen(point);

        // The viewport is given in shares of the window: 0.2 × 1365 = 273, 0.6 × 1365 = 819 and
        // 0.5 × 768 = 384.
        Assert.Equal(new IntRect(273, 0, 819, 384), pass.Viewport);
        Vector2 shareOfViewport = (Project(point).XY() + Vector2.One) / 2;
        AssertNear(new Vector2(273, 0) + shareOfViewport * new Vector2(819, 384), onScreen.XY(), 0.01f);
        AssertNear(point, Camera.ScreenToWorld(onScreen));
        AssertNear(point.XY(), Camera.ScreenToWorld(onScreen.XY()), 0.001f);
        Assert.Equal(-1, Project(new Vector3(1, 0, -10 + Camera.Near)).Z, precision: 3); // the camera is at z = -10
    }

    [Fact]
    public void Aspect_follows_viewport_and_target_at_once()
    {
        Screen.Resize(800, 400);
        Camera.Viewport = new Rect(0, 0, 0.5f, 1);
        // Half the width of 800 by 400 leaves 400 / 400 = 1, and half the width of the target
        // below leaves 300 / 100 = 3. No frame is played before either check.
        Assert.Equal(1, Camera.Aspect);

        Camera.TargetTexture = new RenderTexture(600, 100);
        Assert.Equal(3, Camera.Aspect);
    }

    [Fact]
    public void The_window_outside_the_viewport_is_cleared_and_cameras_draw_by_depth_what_their_masks_allow()
    {
        AddSprite(1).GameObject.Layer = 5;
        AddSprite(2);
        AddSprite(3).Transform.X = 100; // out of view
        Camera.CullingMask = 1 << 5;
        Camera.Depth = 1; // this camera draws last
        Camera second = MainCamera.Add();
        second.CullingMask = 1 << 0;
        second.Viewport = new Rect(0, 0, 0.5f, 1);

        // The second camera draws first, as its depth is lower. Its mask allows sprite 3 as well
        // as sprite 2, so only the place of sprite 3 keeps it out.
        Assert.Equal([2, 1], DrawnMarks());
        Assert.Equal(new IntRect(0, 0, Screen.Width, Screen.Height), Card.Clears[0].Area);
    }

    [Fact]
    public void A_switched_off_camera_is_not_the_main_one_but_renders_on_demand()
    {
        SpriteRenderer renderer = AddSprite();
        Camera.IsEnabled = false;
        Camera.TargetTexture = new RenderTexture(64, 32);
        int callbacks = 0;
        Graphics.BeforeInterfaceDrawn += () => callbacks++;

        Camera.Render();

        Assert.Null(Camera.Main);
        Assert.Equal(64, Card.Textures[Card.Quads.Single().Pass.Target].Width);
        Assert.Equal(1, callbacks);
        // This frame clears the card's records, so what Render drew is checked before it.
        Assert.Empty(DrawFrame());
        Assert.False(renderer.IsVisible);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Behaviours_hear_when_their_renderer_comes_into_view_and_leaves_it_but_not_at_destruction(bool hasWindow)
    {
        StartGame(new GameSetup { Graphics = hasWindow ? new RecordingGraphics() : null });
        Camera camera = MainCamera.Add();
        SpriteRenderer renderer = AddSprite();
        // Taken out now, because the last step destroys the component, while the list lives on.
        List<bool> heard = renderer.GameObject.AddComponent<Watcher>().Heard;

        // The window shows 13.65 units, so with the camera at 50 the view ends at 56.825. A sprite
        // at 57 has its middle outside and its left edge, at 56.5, inside.
        Action[] steps =
        [
            () => { }, // in view from the start
            () => camera.Transform.X = 50, // out of view
            () => renderer.Transform.X = 57, // its left edge is in view
            () => renderer.IsEnabled = false,
            () => renderer.IsEnabled = true,
            () => Object.Destroy(renderer.GameObject),
        ];
        foreach (Action step in steps)
        {
            step();
            Tick(2);
        }

        Assert.Equal([true, false, true, false, true], heard); // nothing for the last step
    }

    /// <summary>Notes true when its renderer comes into view, and false when it leaves.</summary>
    private sealed class Watcher : Behaviour
    {
        public List<bool> Heard { get; } = [];

        protected override void WhenVisible() => Heard.Add(true);

        protected override void WhenInvisible() => Heard.Add(false);
    }
}

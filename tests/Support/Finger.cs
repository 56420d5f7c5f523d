namespace Support;

/// <summary>
/// A test's finger on the screen. Each move takes one frame or more, and the game has seen the move when the call returns.
/// </summary>
/// <param name="tick">Lets the game go on for a frame.</param>
public sealed class Finger(Stroke stroke, Action tick)
{
    /// <summary>The id under which the game knows the finger.</summary>
    public int Id => stroke.LastReport!.Value.FingerId;

    /// <summary>Moves the finger without taking a frame. Use this if several fingers are to move in the same frame.</summary>
    public Stroke Stroke => stroke;

    /// <summary>The point of the world that the main camera shows under the finger now.</summary>
    public Vector2 WorldPoint => Camera.Main!.ScreenToWorld(stroke.Position);

    /// <summary>Slides to a point of the world, as the main camera shows it now.</summary>
    public Finger MoveTo(Vector2 worldPoint, int frames = 1) => MoveOnScreenTo(OnScreen(worldPoint), frames);

    /// <inheritdoc cref="MoveTo(Vector2, int)"/>
    public Finger MoveTo(float x, float y, int frames = 1) => MoveTo(new Vector2(x, y), frames);

    /// <summary>Slides to a pixel of the screen, counted from the lower left.</summary>
    public Finger MoveOnScreenTo(Vector2 pixel, int frames = 1)
    {
        Vector2 from = stroke.Position;
        for (int frame = 1; frame <= frames; frame++)
        {
            stroke.MoveTo(Vector2.Lerp(from, pixel, (float)frame / frames));
            tick();
        }
        return this;
    }

    /// <summary>Stays at the same place for a while. What the finger carries is then put down at the release, and not thrown.</summary>
    public Finger Rest(int frames = 5)
    {
        for (int frame = 0; frame < frames; frame++) tick();
        return this;
    }

    public void Up()
    {
        stroke.Lift();
        tick();
    }

    /// <summary>Ends the touch as a device does that takes the screen away, without a release.</summary>
    public void Cancel()
    {
        stroke.Cancel();
        tick();
    }

    /// <summary>Finds the pixel at which the main camera shows a point of the world.</summary>
    internal static Vector2 OnScreen(Vector2 worldPoint)
    {
        Camera? camera = Camera.Main;
        Assert.True(camera != null, "A finger needs a main camera to find a point of the world.");
        return camera.WorldToScreen(worldPoint.WithZ(0)).XY();
    }
}

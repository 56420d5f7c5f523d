namespace Support;

/// <summary>A test's finger on the screen. Each move takes frames, and the game has seen it when the call returns.</summary>
public sealed class Finger(Stroke stroke, Action tick)
{
    /// <summary>The id under which the game knows it.</summary>
    public int Id => stroke.LastReport!.Value.FingerId;

    /// <summary>For moves that are to fall into one frame with those of other fingers: they take no frame themselves.</summary>
    public Stroke Stroke => stroke;

    /// <summary>The point of the world under it, as the main camera shows it now.</summary>
    public Vector2 WorldPoint => Camera.Main!.ScreenToWorld(stroke.Position);

    /// <summary>Slides to a point of the world, as the main camera shows it now.</summary>
    public Finger MoveTo(Vector2 worldPoint, int frames = 1) => MoveOnScreenTo(OnScreen(worldPoint), frames);

    /// <inheritdoc cref="MoveTo(Vector2, int)"/>
    public Finger MoveTo(float x, float y, int frames = 1) => MoveTo(new Vector2(x, y), frames);

    /// <summary>Slides to a pixel, counted from the lower left.</summary>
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

    /// <summary>Stays where it is, so that what it carries is put down and not thrown.</summary>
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

    public void Cancel()
    {
        stroke.Cancel();
        tick();
    }

    internal static Vector2 OnScreen(Vector2 worldPoint)
    {
        Camera? camera = Camera.Main;
        Assert.True(camera != null, "A finger needs a main camera to find a point of the world.");
        return camera.WorldToScreen(worldPoint.WithZ(0)).XY();
    }
}

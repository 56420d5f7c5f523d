namespace Support;

// Lets tests play with fingers. Points are those of the world, as the main camera shows it. Methods with "OnScreen" in their names take
// pixels.
public abstract partial class GameTest
{
    /// <summary>Puts one more finger down, which takes a frame.</summary>
    protected Finger FingerDown(Vector2 worldPoint) => FingerDownOnScreen(Finger.OnScreen(worldPoint));

    protected Finger FingerDown(float x, float y) => FingerDown(new Vector2(x, y));

    protected Finger FingerDownOnScreen(Vector2 pixel) => Show(Input.Feed.PutFingerDown(pixel));

    protected Finger MouseDownOnScreen(Vector2 pixel) => Show(Input.Feed.PressMouse(pixel));

    /// <summary>Puts a finger down in one frame, and lifts it in the next.</summary>
    protected void Tap(Vector2 worldPoint) => FingerDown(worldPoint).Up();

    protected void Tap(float x, float y) => Tap(new Vector2(x, y));

    protected void TapOnScreen(Vector2 pixel) => FingerDownOnScreen(pixel).Up();

    /// <summary>Makes a finger take hold of something, move it steadily, come to rest and let go.</summary>
    protected void Drag(Vector2 from, Vector2 to, int frames = 10) =>
        DragOnScreen(Finger.OnScreen(from), Finger.OnScreen(to), frames);

    /// <inheritdoc cref="Drag"/>
    protected void DragOnScreen(Vector2 from, Vector2 to, int frames = 10) =>
        FingerDownOnScreen(from).MoveOnScreenTo(to, frames).Rest().Up();

    /// <summary>Presses the device's back key.</summary>
    protected void PressBack()
    {
        Input.Feed.PressBack();
        Tick();
    }

    private Finger Show(Stroke stroke)
    {
        Tick();
        return new Finger(stroke, () => Tick());
    }
}

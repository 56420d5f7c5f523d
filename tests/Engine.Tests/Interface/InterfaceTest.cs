namespace Engine.Tests;

/// <summary>A window of 1000 × 600 with an overlay canvas, on which one unit is one pixel.</summary>
public abstract class InterfaceTest : GameTest
{
    protected InterfaceTest()
    {
        StartGame(new GameSetup { Graphics = Card });
        Screen.Resize(1000, 600);
        Canvas = new GameObject("Canvas").AddComponent<Canvas>();
        Canvas.Mode = CanvasMode.Overlay;
    }

    protected RecordingGraphics Card { get; } = new();

    protected Canvas Canvas { get; }

    /// <summary>Adds an object whose lower left corner is measured from its parent's, by default the canvas's.</summary>
    protected T Add<T>(float x, float y, float width, float height, Component? parent = null) where T : Component
    {
        RectTransform rectangle = new GameObject(typeof(T).Name, (parent ?? Canvas).Transform).AddComponent<RectTransform>();
        rectangle.AnchorMin = rectangle.AnchorMax = Vector2.Zero;
        (rectangle.OffsetMin, rectangle.OffsetMax) = (new Vector2(x, y), new Vector2(x + width, y + height));
        return rectangle.GameObject.AddComponent<T>();
    }

    protected List<RecordedQuad> Draw()
    {
        Card.Forget();
        Tick();
        return Card.Quads;
    }

    protected static Camera AddMainCamera()
    {
        Camera camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        camera.Transform.Z = -10;
        return camera;
    }

    protected static void AssertCovers(Rect expected, Component actual)
    {
        Rect area = ((RectTransform)actual.Transform).WorldRect;
        AssertNear(expected.Min, area.Min, within: 0.01f);
        AssertNear(expected.Max, area.Max, within: 0.01f);
    }
}

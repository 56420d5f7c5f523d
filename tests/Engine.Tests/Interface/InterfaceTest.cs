namespace Engine.Tests;

/// <summary>A window of 1000 × 600 with an overlay canvas, on which one unit is one pixel.</summary>
public abstract class InterfaceTest : CardTest
{
    protected InterfaceTest()
    {
        Screen.Resize(1000, 600);
        Canvas = new GameObject("Canvas").AddComponent<Canvas>();
        Canvas.Mode = CanvasMode.Overlay;
    }

    protected Canvas Canvas { get; }

    /// <summary>Adds an object whose lower left corner is measured from its parent's, by default the canvas's.</summary>
    protected T Add<T>(float x, float y, float width, float height, Component? parent = null) where T : Component
    {
        RectTransform rectangle = new GameObject(typeof(T).Name, (parent ?? Canvas).Transform).AddComponent<RectTransform>();
        rectangle.AnchorMin = rectangle.AnchorMax = Vector2.Zero;
        rectangle.OffsetMin = new Vector2(x, y);
        rectangle.OffsetMax = new Vector2(x + width, y + height);
        return rectangle.GameObject.AddComponent<T>();
    }

    protected static void AssertCovers(Rect expected, Component actual)
    {
        Rect area = ((RectTransform)actual.Transform).WorldRect;
        AssertNear(expected.Min, area.Min, within: 0.01f);
        AssertNear(expected.Max, area.Max, within: 0.01f);
    }
}

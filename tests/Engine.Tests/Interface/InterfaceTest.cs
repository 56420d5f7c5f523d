namespace Engine.Tests;

/// <summary>A test of the user interface, in a window of 1000 × 600 pixels with a canvas over it. All sizes are pixels.</summary>
public abstract class InterfaceTest : CardTest
{
    protected InterfaceTest()
    {
        Screen.Resize(1000, 600);
        Canvas = new GameObject("Canvas").AddComponent<Canvas>();
        Canvas.Mode = CanvasMode.Overlay;
    }

    protected Canvas Canvas { get; }

    /// <summary>Adds an object with a component.</summary>
    /// <param name="x">The lower left corner, measured from that of the parent.</param>
    /// <param name="parent">By default the canvas.</param>
    protected T Add<T>(float x, float y, float width, float height, Component? parent = null) where T : Component
    {
        RectTransform rectangle = new GameObject(typeof(T).Name, (parent ?? Canvas).Transform).AddComponent<RectTransform>();
        rectangle.AnchorMin = Vector2.Zero;
        rectangle.AnchorMax = Vector2.Zero;
        rectangle.OffsetMin = new Vector2(x, y);
        rectangle.OffsetMax = new Vector2(x + width, y + height);
        return rectangle.GameObject.AddComponent<T>();
    }

    /// <summary>Asserts that an object covers an area of the window.</summary>
    protected static void AssertCovers(Rect expected, Component actual)
    {
        Rect area = ((RectTransform)actual.Transform).WorldRect;
        AssertNear(expected.Min, area.Min, within: 0.01f);
        AssertNear(expected.Max, area.Max, within: 0.01f);
    }
}

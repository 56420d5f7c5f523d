namespace Engine.Tests;

/// <summary>A test that looks at what is drawn under a main camera. A unit is 100 pixels in the window.</summary>
public abstract class DrawingTest : CardTest
{
    protected DrawingTest() => Camera = MainCamera.Add();

    protected Camera Camera { get; }

    /// <summary>Makes a white sprite that is one unit wide and high, with its pivot in the middle.</summary>
    /// <param name="border">The borders in pixels, of which the sprite has 10 to each side: left, bottom, right, top.</param>
    protected static Sprite Square(Vector4 border = default)
    {
        var texture = new Texture2D(10, 10);
        texture.SetColors([.. Enumerable.Repeat(Color.White, 100)]);
        texture.Apply();
        return Sprite.Create(texture, new Rect(0, 0, 10, 10), new Vector2(0.5f), pixelsPerUnit: 10, border);
    }

    /// <summary>Adds an object that shows a sprite, by default a square.</summary>
    /// <param name="mark">The red part of its colour, by which <see cref="DrawnMarks"/> tells sprites apart.</param>
    protected static SpriteRenderer AddSprite(byte mark = 255, int order = 0, Component? parent = null, Sprite? sprite = null)
    {
        SpriteRenderer renderer = new GameObject($"Sprite {mark}", parent?.Transform).AddComponent<SpriteRenderer>();
        renderer.Sprite = sprite ?? Square();
        renderer.Color = new ByteColor(mark, 0, 0);
        renderer.SortingOrder = order;
        return renderer;
    }

    protected static SortingGroup AddGroup(int order, Component? parent = null)
    {
        SortingGroup group = new GameObject("Group", parent?.Transform).AddComponent<SortingGroup>();
        group.SortingOrder = order;
        return group;
    }

    protected static void AssertNear(Rect expected, Rect actual)
    {
        AssertNear(expected.Min, actual.Min);
        AssertNear(expected.Max, actual.Max);
    }

    /// <summary>Plays one frame, and returns the marks of the sprites that it draws, back to front.</summary>
    protected int[] DrawnMarks() => [.. DrawFrame().Select(quad => (int)quad.Color.R)];
}

namespace Engine.Tests;

/// <summary>A test of sprites, under a main camera that sees 100 pixels a unit.</summary>
public abstract class DrawingTest : CardTest
{
    protected DrawingTest() => Camera = MainCamera.Add();

    protected Camera Camera { get; }

    /// <summary>A white sprite of one unit around its pivot.</summary>
    protected static Sprite Square(Vector4 border = default)
    {
        var texture = new Texture2D(10, 10);
        texture.SetColors([.. Enumerable.Repeat(Color.White, 100)]);
        texture.Apply();
        return Sprite.Create(texture, new Rect(0, 0, 10, 10), new Vector2(0.5f), pixelsPerUnit: 10, border);
    }

    /// <param name="mark">Its red byte, by which <see cref="DrawnMarks"/> tells it.</param>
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

    protected int[] DrawnMarks() => [.. DrawFrame().Select(quad => (int)quad.Color.R)];
}

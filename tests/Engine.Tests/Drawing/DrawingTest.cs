namespace Engine.Tests;

/// <summary>A game with a recording card and a main camera that sees 100 pixels a unit.</summary>
public abstract class DrawingTest : GameTest
{
    protected DrawingTest() : base(new GameSetup { Graphics = new RecordingGraphics() }) => Camera = AddCamera();

    protected Camera Camera { get; }

    protected RecordingGraphics Card => (RecordingGraphics)Game.Setup.Graphics!;

    protected static Camera AddCamera()
    {
        Camera camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        (camera.Transform.Z, camera.OrthographicSize) = (-10, 3.84f);
        return camera;
    }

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
        (renderer.Sprite, renderer.Color, renderer.SortingOrder) = (sprite ?? Square(), new ByteColor(mark, 0, 0), order);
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

    /// <summary>The quads of the next frame, back to front.</summary>
    protected List<RecordedQuad> DrawFrame()
    {
        Card.Forget();
        Tick();
        return Card.Quads;
    }

    protected int[] DrawnMarks() => [.. DrawFrame().Select(quad => (int)quad.Color.R)];
}

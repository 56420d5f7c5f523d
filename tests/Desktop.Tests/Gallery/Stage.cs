namespace Desktop.Tests;

/// <summary>
/// Builds scenes for the gallery. Positions are pixels from the upper left corner of a window of 800 by 600 pixels, and 100 pixels are a
/// unit.
/// </summary>
internal static class Stage
{
    public const string WHITE = "#ffffff";
    public const string RED = "#ff0000";
    public const string GREEN = "#00ff00";
    public const string BLUE = "#0000ff";
    public const string BLACK = "#000000";

    /// <summary>Returns the point of the world that is seen at a position in the window.</summary>
    public static Vector3 At(float x, float y) => new(x / 100 - 4, 3 - y / 100, 0);

    public static Camera AddCamera(Color background)
    {
        Camera camera = MainCamera.Add(halfHeight: 3);
        camera.BackgroundColor = background;
        return camera;
    }

    public static SpriteRenderer Put(Sprite sprite, float x, float y, Color? color = null, float scale = 1)
    {
        SpriteRenderer renderer = new GameObject(sprite.Name).AddComponent<SpriteRenderer>();
        renderer.Sprite = sprite;
        renderer.Color = color ?? Color.White;
        renderer.Transform.Position = At(x, y);
        renderer.Transform.LocalScale = new Vector3(scale, scale, 0);
        return renderer;
    }

    /// <summary>Paints a sprite of 100 by 100 pixels.</summary>
    /// <param name="colorAt">Returns the colour of a pixel. Its position is counted from the lower left corner.</param>
    /// <param name="border">The pixels at each edge that aren't stretched when the sprite is drawn sliced.</param>
    public static Sprite Paint(Func<int, int, Color> colorAt, float border = 0)
    {
        var texture = new Texture2D(100, 100, hasMips: true);
        texture.SetColors([.. Enumerable.Range(0, 100 * 100).Select(i => colorAt(i % 100, i / 100))]);
        texture.Apply();
        return Sprite.Create(texture, new Rect(0, 0, 100, 100), new Vector2(0.5f), border: new Vector4(border));
    }

    public static Sprite Square() => Paint((_, _) => Color.White);

    /// <summary>Paints a white disc. The pixels beside it are transparent black, which must not be seen at its edge.</summary>
    public static Sprite Disc() =>
        Paint((x, y) => new Vector2(x - 49.5f, y - 49.5f).Length() < 48 ? Color.White : Color.Clear);

    /// <summary>
    /// Paints a flag: red at the upper left, green at the upper right, and blue below. So one sees whether it is mirrored.
    /// </summary>
    public static Sprite Flag() => Paint((x, y) =>
    {
        if (y < 50) return Color.Blue;
        return x < 50 ? Color.Red : Color.Green;
    });

    /// <summary>Asserts that the three colours of a flag are where they belong.</summary>
    /// <param name="x">With <paramref name="y"/>, the middle of the flag.</param>
    public static void AssertShowsFlag(this Screenshot screen, int x, int y)
    {
        screen.AssertShows(x - 15, y - 15, RED);
        screen.AssertShows(x + 15, y - 15, GREEN);
        screen.AssertShows(x, y + 15, BLUE);
    }

    /// <summary>Runs a routine once the scene is complete. While a scene is being built, nothing in it runs or can be drawn.</summary>
    public static void Play(IEnumerator steps) => new GameObject("Player").AddComponent<Player>().Steps = steps;

    private sealed class Player : Behaviour
    {
        public IEnumerator Steps { get; set; } = null!;

        protected override void Start() => StartRoutine(Steps);
    }
}

using System.Collections.Concurrent;

namespace Engine.Tests;

/// <summary>
/// Tests when pictures are painted, and how sharply. Painting takes place on other threads. A test can hold it up or slow it
/// down, and knows a picture by its width, which is 40 pixels by default.
/// </summary>
public class PictureLoaderTests : DrawingTest
{
    private readonly Painter _painter = new();

    [Fact]
    public void A_picture_is_painted_on_a_worker_once_it_is_in_view_and_lies_upright()
    {
        SpriteRenderer renderer = AddSprite(sprite: Picture());
        renderer.Transform.X = 100; // far out of view
        Tick(2);
        Assert.Empty(_painter.Threads);

        renderer.Transform.X = 0;
        RecordedTexture shown = ShownOnceSettled();

        Assert.NotEqual(Environment.CurrentManagedThreadId, Assert.Single(_painter.Threads));
        Assert.Equal((0, 255), (shown.Levels[0].A, shown.Levels[40 * 20 - 1].A)); // only the upper half is painted
    }

    [Fact]
    public void It_is_as_sharp_as_the_window_and_its_own_scale_need()
    {
        SpriteRenderer renderer = AddSprite(sprite: Picture());
        Assert.Equal(40, ShownOnceSettled().Width);

        Screen.Resize(2730, 1536); // twice as large as at first
        Assert.Equal(80, ShownOnceSettled().Width);

        Screen.Resize(682, 384); // half as large as at first
        Assert.Equal(20, ShownOnceSettled().Width);

        renderer.Transform.LocalScale = new Vector3(1.1f);
        Assert.Equal(20, ShownOnceSettled().Width); // for so little, it isn't painted anew

        renderer.Transform.LocalScale = new Vector3(2);
        Assert.InRange(ShownOnceSettled().Width, 40, 50);
        Assert.Equal(40, renderer.Sprite!.Texture.Width); // for code, the size never changes
    }

    [Fact]
    public void Preparing_covers_what_is_inactive_or_only_held_and_is_not_ready_before_all_is_there()
    {
        AddSprite(sprite: Picture()).GameObject.IsActiveSelf = false;
        new GameObject().AddComponent<Wardrobe>().outfits.Add(new Outfit { hat = Picture() }); // in a field, and not shown
        int before = Card.Textures.Count;
        _painter.MayPaint.Reset();

        PictureLoader.PrepareLoadedScenes();
        Tick();
        Assert.False(PictureLoader.IsReady);

        _painter.MayPaint.Set();
        PictureLoader.Finish();
        Assert.Equal(before + 2, Card.Textures.Count);
    }

    [Fact]
    public void Behind_a_cover_a_picture_is_ordered_but_neither_drawn_nor_waited_for()
    {
        AddSprite(sprite: Picture());
        Canvas cover = new GameObject("Cover").AddComponent<Canvas>();
        cover.Mode = CanvasMode.Overlay;
        cover.GameObject.AddComponent<Image>().Color = Color.Blue;
        Graphics.IsWindowCovered = true;

        // Only a frame that waits can show a picture that it has ordered itself, however quickly that is painted.
        PictureLoader.CompleteNextFrame();
        Assert.Equal((ByteColor)Color.Blue, Assert.Single(DrawFrame()).Color);
        Assert.False(PictureLoader.IsReady);

        cover.IsEnabled = false;
        Graphics.IsWindowCovered = false;
        Assert.Equal(40, ShownOnceSettled().Width);
    }

    [Fact]
    public void What_a_lifted_cover_shows_is_whole_though_it_has_just_changed()
    {
        SpriteRenderer renderer = AddSprite(sprite: Picture());
        PictureLoader.PrepareLoadedScenes();
        Graphics.IsWindowCovered = true;
        Tick();
        PictureLoader.Finish();
        _painter.Slowness = TimeSpan.FromMilliseconds(100);

        renderer.Sprite = Picture(width: 41);
        Graphics.IsWindowCovered = false;

        Assert.Equal(41, Assert.Single(DrawFrame()).Texture.Width);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_very_large_picture_that_is_hidden_is_painted_only_when_it_shows(bool isActive, float alpha)
    {
        SpriteRenderer renderer = AddSprite(sprite: Picture(500, 400));
        renderer.GameObject.IsActiveSelf = isActive;
        renderer.Color = Color.White.WithAlpha(alpha);
        PictureLoader.PrepareLoadedScenes();
        PictureLoader.Finish();
        Assert.Empty(_painter.Threads);

        renderer.GameObject.IsActiveSelf = true;
        renderer.Color = Color.White;
        Assert.Equal(500, ShownOnceSettled().Width);
    }

    [Fact]
    public void In_a_long_place_pictures_come_before_the_camera_gets_to_them_and_go_behind_it()
    {
        float viewWidth = 2 * Camera.HalfSizeAt(0).X;
        SpriteRenderer first = AddSprite(sprite: Picture(width: 41));
        SpriteRenderer last = AddSprite(sprite: Picture(width: 42));
        last.Transform.X = 5 * viewWidth;
        PictureLoader.PrepareLoadedScenes();
        Assert.Equal([41], Painted());

        while (Camera.Transform.X < 4 * viewWidth)
        {
            Tick();
            Camera.Transform.X += viewWidth / 10;
        }
        Assert.Equal([42], Painted());

        first.Transform.X = 3 * viewWidth; // the first picture comes after the camera, as a car would
        Tick(20);
        Assert.Equal([41, 42], Painted());

        // Returns the widths of the pictures that are on the card.
        IEnumerable<int> Painted()
        {
            PictureLoader.Finish();
            return Card.Textures.Values.Select(texture => texture.Width).Where(width => width > 40).Order();
        }
    }

    [Fact]
    public void Where_the_camera_jumps_to_no_picture_is_missing()
    {
        SpriteRenderer far = AddSprite(sprite: Picture());
        far.Transform.X = 100;
        PictureLoader.PrepareLoadedScenes();
        Tick();
        _painter.Slowness = TimeSpan.FromMilliseconds(100);

        Camera.Transform.X = 100;

        Assert.Equal(40, Assert.Single(DrawFrame()).Texture.Width);
    }

    [Fact]
    public void Where_the_window_widens_to_no_picture_is_missing()
    {
        Screen.Resize(200, 768);
        SpriteRenderer far = AddSprite(sprite: Picture());
        far.Transform.X = 4 * Camera.HalfSizeAt(0).X; // in view only of the wider window
        PictureLoader.PrepareLoadedScenes();
        Tick();
        _painter.Slowness = TimeSpan.FromMilliseconds(100);

        Screen.Resize(1365, 768);
        Tick();

        Assert.True(PictureLoader.WasFrameComplete);
    }

    [Fact]
    public void A_cover_comes_with_its_own_pictures()
    {
        Tick();
        _painter.Slowness = TimeSpan.FromMilliseconds(100);

        Canvas cover = new GameObject("Cover").AddComponent<Canvas>();
        cover.Mode = CanvasMode.Overlay;
        cover.GameObject.AddComponent<Image>().Sprite = Picture();
        Graphics.IsWindowCovered = true;
        Tick();

        Assert.True(PictureLoader.WasFrameComplete);
    }

    [Fact]
    public void A_large_picture_gets_its_mips_once_it_is_shown_small()
    {
        SpriteRenderer renderer = AddSprite(sprite: Picture(256, 256));
        Assert.Equal(256 * 256, ShownOnceSettled().Levels.Length);

        renderer.Transform.LocalScale = new Vector3(0.5f);
        Assert.Equal(256 * 256 * 4 / 3, ShownOnceSettled().Levels.Length); // all smaller levels together have a third of its pixels
    }

    [Fact]
    public void Releasing_frees_what_no_scene_holds_and_it_comes_back_when_shown()
    {
        Sprite gone = Picture();
        Sprite askedFor = Picture();
        SpriteRenderer renderer = AddSprite(sprite: gone);
        AddSprite(sprite: Picture()).IsEnabled = false; // hidden, but held by the scene
        PictureLoader.PrepareLoadedScenes();
        PictureLoader.Prepare(askedFor);
        PictureLoader.Finish();
        int before = Card.Textures.Count;
        renderer.Sprite = null;

        ReleaseUnused();
        Assert.Equal(before - 1, Card.Textures.Count);

        ReleaseUnused(); // a picture that code has asked for is spared once
        Assert.Equal(before - 2, Card.Textures.Count);

        renderer.Sprite = gone;
        Assert.Equal(40, ShownOnceSettled().Width);
    }

    [Fact]
    public void A_render_on_demand_waits_until_its_pictures_are_there_and_sharp()
    {
        AddSprite(sprite: Picture());
        Camera.Render();

        Camera.OrthographicSize /= 1.5f; // the picture is shown 1.5 times as large
        Camera.Render();

        Assert.Equal([40, 60], Card.Quads.Select(quad => quad.Texture.Width));
    }

    [Fact]
    public void A_broken_picture_is_logged_once_by_name_and_holds_nothing_up()
    {
        _painter.IsBroken = true;
        AddSprite(sprite: Picture());
        ShownOnceSettled();
        Screen.Resize(800, 600);

        Assert.Equal([default], ShownOnceSettled().Levels);
        Assert.Equal(1, ExpectError("kitchen/kettle"));
    }

    [Fact]
    public void Without_a_window_only_what_code_reads_is_painted()
    {
        StartGame(new GameSetup()); // without graphics
        MainCamera.Add();
        Texture2D texture = AddSprite(sprite: Picture()).Sprite!.Texture;
        PictureLoader.PrepareLoadedScenes();
        Tick();
        Assert.True(PictureLoader.IsReady);
        Assert.Empty(_painter.Threads);

        Assert.Equal((Color.Clear, Color.White), (texture.GetPixel(0, 0), texture.GetPixel(0, 19)));
    }

    /// <summary>Makes a sprite with a picture that is yet to be painted.</summary>
    private Sprite Picture(int width = 40, int height = 20) =>
        Sprite.Create(Texture2D.FromSource("kitchen/kettle", width, height, _painter));

    /// <summary>Returns the only texture that is shown, once all pictures are as sharp as they need to be.</summary>
    private RecordedTexture ShownOnceSettled()
    {
        Tick(10);
        PictureLoader.Finish();
        return DrawFrame().Single().Texture;
    }

    private void ReleaseUnused()
    {
        Operation release = Resources.ReleaseUnused();
        WaitUntil(() => release.IsDone);
    }

    /// <summary>Paints pictures that are white in their upper half and clear in the lower one.</summary>
    private sealed class Painter : IPixelSource
    {
        /// <summary>The threads on which pictures were painted, one for each picture.</summary>
        public ConcurrentQueue<int> Threads { get; } = [];

        public ManualResetEventSlim MayPaint { get; } = new(initialState: true);

        public TimeSpan Slowness { get; set; }

        public bool IsBroken { get; set; }

        public void Paint(Span<byte> pixels, int width, int height)
        {
            MayPaint.Wait();
            Thread.Sleep(Slowness);
            Threads.Enqueue(Environment.CurrentManagedThreadId);
            if (IsBroken) throw new FormatException("No picture");
            pixels[..(pixels.Length / 2)].Fill(255);
        }
    }

    /// <summary>A component that holds a picture in one of its fields.</summary>
    private sealed class Wardrobe : Behaviour
    {
        public List<Outfit> outfits = [];
    }

    private sealed class Outfit
    {
        public Sprite? hat;
    }
}

using Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>
/// Measures a whole tick of the game with a <see cref="CrowdedScene"/>. For comparison, it also measures a plain loop that draws as many
/// quads with Raylib's <c>DrawTexturePro</c>. Needs a display.
/// </summary>
public unsafe class FrameBench
{
    private RaylibGraphics _graphics = null!;
    private Game _game = null!;
    private CrowdedScene _scene = null!;
    private (Raylib_cs.Texture2D Texture, Rectangle Area)[] _quads = [];
    private RenderBatch _batch;

    /// <summary>
    /// Whether the time of the graphics driver counts. Without it, both methods stop when all vertices are ready for the driver, and all
    /// sprites show the same picture, which is the fastest case for <c>DrawTexturePro</c>. With it, they show 200 pictures.
    /// </summary>
    [Params(false, true)]
    public bool WithDriver { get; set; }

    [GlobalSetup]
    public void Open()
    {
        NativeHeap.Configure(); // as the game does
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(Screen.Width, Screen.Height, "Frame benchmark");
        _graphics = new RaylibGraphics();
        _game = new Game(new GameSetup { Graphics = WithDriver ? _graphics : new IdleGraphics() });
        _scene = new CrowdedScene(pictureCount: WithDriver ? 200 : 1);
        _batch = Rlgl.LoadRenderBatch(numBuffers: 1, _scene.Renderers.Count + 1);
        _quads = CopyScene();
    }

    [GlobalCleanup]
    public void Close()
    {
        _game.Dispose();
        _graphics.Dispose();
        Rlgl.UnloadRenderBatch(_batch);
        Raylib.CloseWindow();
    }

    [Benchmark(Baseline = true)]
    public void DrawTexturePro()
    {
        fixed (RenderBatch* batch = &_batch)
        {
            Rlgl.SetRenderBatchActive(batch);
            if (WithDriver) Raylib.ClearBackground(Raylib_cs.Color.Black);
            var wholeTexture = new Rectangle(0, 0, CrowdedScene.PICTURE_SIZE, CrowdedScene.PICTURE_SIZE);
            foreach (var (texture, area) in _quads)
                Raylib.DrawTexturePro(texture, wholeTexture, area, Vector2.Zero, rotation: 0, Raylib_cs.Color.White);

            if (!WithDriver) batch->Draws[batch->DrawCounter - 1].VertexCount = 0; // Raylib then has nothing to draw
            Rlgl.SetRenderBatchActive(null); // draws the batch
        }

        if (WithDriver) Raylib.SwapScreenBuffer();
    }

    [Benchmark]
    public void Frame()
    {
        _scene.MoveSprites();
        _game.Tick();
        if (WithDriver) Raylib.SwapScreenBuffer();
    }

    /// <summary>Returns a quad for each sprite of the scene, with textures of Raylib in place of the game's.</summary>
    private (Raylib_cs.Texture2D Texture, Rectangle Area)[] CopyScene()
    {
        Raylib_cs.Image white = Raylib.GenImageColor(CrowdedScene.PICTURE_SIZE, CrowdedScene.PICTURE_SIZE, Raylib_cs.Color.White);
        Dictionary<Sprite, Raylib_cs.Texture2D> textures = _scene.Renderers.Select(renderer => renderer.Sprite!).Distinct()
            .ToDictionary(sprite => sprite, _ => Raylib.LoadTextureFromImage(white));
        Raylib.UnloadImage(white);
        return [.. _scene.Renderers.Select(renderer => (textures[renderer.Sprite!], AreaOnScreen(renderer)))];
    }

    private Rectangle AreaOnScreen(SpriteRenderer renderer)
    {
        Vector2 min = _scene.Camera.WorldToScreen(renderer.Bounds.Min).XY();
        Vector2 max = _scene.Camera.WorldToScreen(renderer.Bounds.Max).XY();
        return new Rectangle(min.X, Screen.Height - max.Y, max - min); // Raylib counts from the upper edge
    }
}

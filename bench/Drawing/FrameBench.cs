using Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>
/// A whole tick of <see cref="CrowdedScene"/> beside a bare loop of <c>DrawTexturePro</c> over as many quads. Needs a display.
/// </summary>
public unsafe class FrameBench
{
    private RaylibGraphics _graphics = null!;
    private Game _game = null!;
    private CrowdedScene _scene = null!;
    private (Raylib_cs.Texture2D Texture, Rectangle Place)[] _quads = [];
    private RenderBatch _batch;

    /// <summary>
    /// Without the driver both sides stop once the vertices are handed over, and all sprites show one picture, which is the
    /// loop's best case. With it they show 200 pictures, and a software renderer's time counts too.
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
        _batch = Rlgl.LoadRenderBatch(1, _scene.Renderers.Count + 1);

        var white = Raylib.GenImageColor(CrowdedScene.PICTURE_SIZE, CrowdedScene.PICTURE_SIZE, Raylib_cs.Color.White);
        var textures = _scene.Renderers.Select(it => it.Sprite!).Distinct()
            .ToDictionary(it => it, _ => Raylib.LoadTextureFromImage(white));
        _quads = [.. _scene.Renderers.Select(renderer => (textures[renderer.Sprite!], PlaceOf(renderer)))];
        Raylib.UnloadImage(white);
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
            var whole = new Rectangle(0, 0, CrowdedScene.PICTURE_SIZE, CrowdedScene.PICTURE_SIZE);
            foreach (var (texture, place) in _quads)
                Raylib.DrawTexturePro(texture, whole, place, Vector2.Zero, 0, Raylib_cs.Color.White);

            if (!WithDriver) batch->Draws[batch->DrawCounter - 1].VertexCount = 0; // handed over, but not drawn
            Rlgl.SetRenderBatchActive(null);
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

    private Rectangle PlaceOf(SpriteRenderer renderer)
    {
        Vector2 min = _scene.Camera.WorldToScreen(renderer.Bounds.Min).XY();
        Vector2 max = _scene.Camera.WorldToScreen(renderer.Bounds.Max).XY();
        return new Rectangle(min.X, Screen.Height - max.Y, max - min);
    }
}

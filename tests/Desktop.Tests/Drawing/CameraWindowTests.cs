using Content;
using static Desktop.Tests.Stage;

namespace Desktop.Tests;

public class CameraWindowTests
{
    private const int ASIDE = 5; // the layer that only the second camera sees

    [GalleryScene]
    private static void Cameras()
    {
        Camera wide = AddCamera(Color.White);
        wide.Viewport = new Rect(0, 0.1f, 1, 0.8f);
        wide.OrthographicSize = 2.4f;
        wide.CullingMask = ~(1 << ASIDE);

        // Tilted through the near plane, a sprite is cut along a level line, like water in a glass.
        Transform water = Put(Disc(), 200, 300, Color.Blue, scale: 3).Transform;
        water.Z = wide.Transform.Z + wide.Near;
        water.EulerAngles = new Vector3(-5, 0, 0);

        Camera deep = AddCamera(Color.Yellow);
        deep.Viewport = new Rect(0.5f, 0.25f, 0.375f, 0.5f);
        deep.IsOrthographic = false;
        deep.Depth = 1;
        deep.CullingMask = 1 << ASIDE;
        SpriteRenderer door = Put(Flag(), 400, 300, scale: 7);
        door.GameObject.Layer = ASIDE;
        door.Transform.EulerAngles = new Vector3(0, 50, 0);
    }

    [WindowFact]
    public void Cameras_keep_to_their_viewports_cut_at_the_near_plane_and_show_perspective()
    {
        using var window = TestWindow.OpenScene(Cameras);
        window.WaitUntil(screen =>
        {
            screen.AssertShows(400, 57, BLACK);
            screen.AssertShows(400, 62, WHITE);
            screen.AssertShows(200, 297, WHITE);
            screen.AssertShows(200, 303, BLUE);
            Assert.Equal(new IntRect(400, 150, 300, 300), screen.BoundsOf("#ffff00"));
            screen.AssertShowsFlag(550, 300);
            Assert.True(screen.BoundsOf(GREEN).Height > screen.BoundsOf(RED).Height + 20, "The nearer half is not larger.");
        });
    }

    [GalleryScene]
    private static void Targets()
    {
        AddCamera(Color.White).CullingMask = ~(1 << ASIDE);
        Stage.Play(DrawIntoTextures());
    }

    private static IEnumerator DrawIntoTextures()
    {
        yield return null;
        Texture2D photograph = Photograph(Put(Flag(), 400, 300));
        Put(Sprite.Create(photograph), 100, 100);
        Put(Square(), 300, 100, photograph.GetPixel(60, 140));
        Put(Sprite.Create(Photograph(Put(Square(), 400, 300, Color.Red.WithAlpha(0.5f)))), 500, 100);
        Put(Sprite.Create(Photograph(Put(Pictures.Ui.StickerCat, 400, 300))), 700, 100);

        var board = new RenderTexture(200, 200);
        board.Clear(Color.Green);
        Stroke(board, height: 0.8f, Color.Red);
        Stroke(board, height: 0.2f, Color.Blue.WithAlpha(0.5f));
        Put(Sprite.Create(board.ReadableCopy()), 150, 400);

        var sheet = new RenderTexture(200, 200);
        sheet.Clear(Color.Black);
        Matrix4x4 fromAbove = ImmediateDrawing.PixelProjection(200, 200, yRunsDown: true);
        using (var packing = ImmediateDrawing.Begin(sheet, fromAbove, new Material(Shader.Find(Shader.ATLAS)!)))
        {
            packing.AddTexture(Flag().Texture, new Rect(0, 0, 100, 100));
            packing.AddTexture(Paint((_, _) => Color.Blue.WithAlpha(0.5f)).Texture, new Rect(100, 100, 100, 100));
        }

        var page = new Texture2D(200, 200);
        page.CopyFrom(sheet);
        Put(Sprite.Create(page), 450, 400);
    }

    [WindowFact]
    public void What_is_drawn_into_textures_comes_back_upright_and_with_its_alpha()
    {
        using var window = TestWindow.OpenScene(Targets);
        window.WaitUntil(screen =>
        {
            screen.AssertShowsFlag(100, 100);
            screen.AssertShows(20, 20, WHITE);
            screen.AssertShows(300, 100, RED);
            screen.AssertShows(500, 100, "#ff8080");
            Assert.False(screen.Shows(700, 100, WHITE));

            screen.AssertShows(150, 340, RED);
            screen.AssertShows(150, 400, GREEN);
            screen.AssertShows(150, 460, "#008080");

            screen.AssertShowsFlag(400, 350);
            screen.AssertShows(500, 350, BLACK);
            screen.AssertShows(500, 450, "#8080ff");
        });
    }

    private static Texture2D Photograph(SpriteRenderer model)
    {
        model.GameObject.Layer = ASIDE;
        Camera camera = AddCamera(Color.Clear);
        camera.OrthographicSize = 1;
        camera.CullingMask = 1 << ASIDE;
        camera.TargetTexture = new RenderTexture(200, 200);
        camera.Render();
        Texture2D photograph = camera.TargetTexture.ReadableCopy();
        Object.DestroyNow(camera.GameObject);
        Object.DestroyNow(model.GameObject);
        return photograph;
    }

    private static void Stroke(RenderTexture board, float height, Color color)
    {
        using var drawing = ImmediateDrawing.Begin(board, ImmediateDrawing.UnitProjection);
        var (low, high) = (height - 0.05f, height + 0.05f);
        drawing.AddQuad(new Vector2(0.1f, low), new Vector2(0.1f, high), new Vector2(0.9f, high), new Vector2(0.9f, low), color);
    }
}

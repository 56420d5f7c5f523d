using Content;
using static Desktop.Tests.Stage;

namespace Desktop.Tests;

/// <summary>Tests what several cameras draw: into parts of the window, and into textures.</summary>
public class CameraWindowTests
{
    private const int ASIDE = 5; // a layer that the usual camera of a scene doesn't see

    /// <summary>
    /// A white view over nearly all of the window, with a blue disc that is cut in half. In front of it a smaller yellow view in
    /// perspective, with a flag that is turned like an open door.
    /// </summary>
    [GalleryScene]
    private static void Cameras()
    {
        Camera wide = AddCamera(Color.White);
        wide.Viewport = new Rect(0, 0.1f, 1, 0.8f);
        wide.OrthographicSize = 2.4f;
        wide.CullingMask = ~(1 << ASIDE);

        // The disc is tilted, so that its upper half is too near to be drawn. What is left looks like water in a glass.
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
            // The white view begins at 10% of the window's height: 60 pixels.
            screen.AssertShows(400, 57, BLACK);
            screen.AssertShows(400, 62, WHITE);

            // The disc is cut at its middle, at a height of 300 pixels.
            screen.AssertShows(200, 297, WHITE);
            screen.AssertShows(200, 303, BLUE);

            Assert.Equal(new IntRect(400, 150, 300, 300), screen.BoundsOf("#ffff00"));
            screen.AssertShowsFlag(550, 300);
            Assert.True(screen.BoundsOf(GREEN).Height > screen.BoundsOf(RED).Height + 20, "The nearer half is not larger.");
        });
    }

    /// <summary>In the upper row four photographs, and below them two textures that were drawn by code.</summary>
    [GalleryScene]
    private static void Targets()
    {
        AddCamera(Color.White).CullingMask = ~(1 << ASIDE);
        Stage.Play(DrawIntoTextures());
    }

    private static IEnumerator DrawIntoTextures()
    {
        yield return null;
        AddPhotographs();
        AddBoard();
        AddPackedSheet();
    }

    private static void AddPhotographs()
    {
        Texture2D photograph = Photograph(Put(Flag(), 400, 300));
        Put(Sprite.Create(photograph), 100, 100);
        Color upperLeft = photograph.GetPixel(60, 140); // counted from the lower left of 200 by 200 pixels
        Put(Square(), 300, 100, upperLeft);
        Put(Sprite.Create(Photograph(Put(Square(), 400, 300, Color.Red.WithAlpha(0.5f)))), 500, 100);
        Put(Sprite.Create(Photograph(Put(Pictures.Ui.StickerCat, 400, 300))), 700, 100);
    }

    /// <summary>A green board with a red stroke near its top, and a blue one near its bottom that lets half of the green through.</summary>
    private static void AddBoard()
    {
        var board = new RenderTexture(200, 200);
        board.Clear(Color.Green);
        Stroke(board, height: 0.8f, Color.Red);
        Stroke(board, height: 0.2f, Color.Blue.WithAlpha(0.5f));
        Put(Sprite.Create(board.ReadableCopy()), 150, 400);
    }

    /// <summary>A black sheet into which two textures are packed, as into an atlas: a flag, and half transparent blue.</summary>
    private static void AddPackedSheet()
    {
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
            // The photographs
            screen.AssertShowsFlag(100, 100);
            screen.AssertShows(20, 20, WHITE); // beside the flag, its photograph is transparent
            screen.AssertShows(300, 100, RED); // the colour that was read from the flag
            screen.AssertShows(500, 100, "#ff8080"); // half red, half the white behind
            Assert.False(screen.Shows(700, 100, WHITE)); // the cat

            // The board
            screen.AssertShows(150, 340, RED);
            screen.AssertShows(150, 400, GREEN);
            screen.AssertShows(150, 460, "#008080"); // half blue, half green

            // The sheet
            screen.AssertShowsFlag(400, 350);
            screen.AssertShows(500, 350, BLACK);
            screen.AssertShows(500, 450, "#8080ff"); // half blue, half the white behind: the sheet's black was replaced
        });
    }

    /// <summary>Takes a photograph of two by two units, or 200 by 200 pixels, around a sprite. The sprite is destroyed.</summary>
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

    /// <param name="height">The middle of the stroke, from 0 at the board's lower edge to 1 at its upper one.</param>
    private static void Stroke(RenderTexture board, float height, Color color)
    {
        using var drawing = ImmediateDrawing.Begin(board, ImmediateDrawing.UnitProjection);
        float low = height - 0.05f;
        float high = height + 0.05f;
        drawing.AddQuad(new Vector2(0.1f, low), new Vector2(0.1f, high), new Vector2(0.9f, high), new Vector2(0.9f, low), color);
    }
}

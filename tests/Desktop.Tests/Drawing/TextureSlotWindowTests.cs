using static Desktop.Tests.Stage;

namespace Desktop.Tests;

/// <summary>
/// Tests batches with several textures, as real graphics cards draw them. The game itself uses only one texture a batch under a virtual
/// screen. So this test draws by itself.
/// </summary>
public class TextureSlotWindowTests
{
    private const int SLOTS = BatchTextures.CAPACITY;

    /// <summary>Stripes from black to red, each with a texture of its own.</summary>
    [GalleryScene]
    private static void TextureSlots()
    {
        AddCamera(Color.White);
        Stage.Play(DrawOverEachFrame());
    }

    [WindowFact]
    public void Each_quad_of_a_batch_shows_the_texture_of_its_slot_also_beyond_one_full_buffer()
    {
        using var window = TestWindow.OpenScene(TextureSlots);
        window.WaitUntil(screen =>
        {
            for (int slot = 0; slot < SLOTS; slot++) screen.AssertShows(slot * 100 + 50, 300, $"#{RedOf(slot):x2}0000");
        });
    }

    private static byte RedOf(int slot) => (byte)(slot * 32);

    private static IEnumerator DrawOverEachFrame()
    {
        // The first batch fills a whole buffer with quads that can't be seen. The stripes follow in the next buffer.
        var card = new RaylibGraphics(SLOTS);
        var empty = new Batch { QuadCount = Batch.MAX_QUADS, TextureCount = 1 };
        var stripes = new Batch { FirstQuad = Batch.MAX_QUADS, QuadCount = SLOTS, TextureCount = SLOTS };
        var vertices = new List<Vertex>(new Vertex[Batch.MAX_QUADS * 4]);
        for (int slot = 0; slot < SLOTS; slot++)
        {
            stripes.Textures[slot] = card.CreateTexture(1, 1, 1, [new ByteColor(RedOf(slot), 0, 0)]);
            Vector3[] corners = [new(slot, 0, 0), new(slot, 1, 0), new(slot + 1, 1, 0), new(slot + 1, 0, 0)];
            vertices.AddRange(corners.Select(corner => new Vertex(corner, default, Color.White) { Slot = slot }));
        }

        Matrix4x4 projection = ImmediateDrawing.PixelProjection(SLOTS, 1); // each stripe counts as one pixel
        var pass = new DrawPass(IGraphicsDevice.WINDOW, new IntRect(0, 0, 800, 600), projection, Mask: 0);
        while (true)
        {
            yield return Wait.EndOfFrame;
            card.Draw(pass, [.. vertices], [empty, stripes]);
        }
    }
}

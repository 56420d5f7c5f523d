using Content;
using static Desktop.Tests.Stage;

namespace Desktop.Tests;

public class SeamWindowTests
{
    private const string ASPHALT = "#a3a2b8";
    private const int ROW_HEIGHT = 100;
    private const int ROWS = 6;

    // Each row is a little smaller than the one before, so that its tiles meet at other fractions of a pixel.
    [GalleryScene]
    private static void Roads()
    {
        AddCamera(Color.Black);
        for (int row = 0; row < ROWS; row++)
        {
            float scale = 0.37f - row * 0.023f;
            Piece road = Piece.Wrap(new GameObject("Road")).AddTileStrip(Pictures.Street.Road, -230, width: 800 / scale).Scaled(scale);
            road.Transform.Position = At(0, (row + 0.5f) * ROW_HEIGHT);
        }
    }

    [WindowFact]
    public void Tiles_meet_without_a_seam_at_any_size()
    {
        using var window = TestWindow.OpenScene(Roads);
        window.WaitUntil(screen => Assert.All(Enumerable.Range(0, ROWS), row =>
            Assert.Equal(800, screen.Count(ASPHALT, new IntRect(0, row * ROW_HEIGHT + ROW_HEIGHT / 2, 800, 1), tolerance: 1))));
    }
}

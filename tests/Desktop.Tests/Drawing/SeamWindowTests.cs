using Content;
using static Desktop.Tests.Stage;

namespace Desktop.Tests;

/// <summary>Tests that no line shows between two tiles of a strip.</summary>
public class SeamWindowTests
{
    private const string ASPHALT = "#a3a2b8";
    private const int WIDTH = 800; // pixels
    private const int ROW_HEIGHT = 100; // pixels
    private const int ROWS = 6;

    /// <summary>
    /// Roads one above the other. Each is a little smaller than the one before, so that its tiles meet at other fractions of a pixel.
    /// </summary>
    [GalleryScene]
    private static void Roads()
    {
        AddCamera(Color.Black);
        for (int row = 0; row < ROWS; row++)
        {
            float scale = 0.37f - row * 0.023f;
            Piece road = Piece.Wrap(new GameObject("Road")).AddTileStrip(Pictures.Street.Road, y: -230, width: WIDTH / scale).Scaled(scale);
            road.Transform.Position = At(0, (row + 0.5f) * ROW_HEIGHT);
        }
    }

    [WindowFact]
    public void Tiles_meet_without_a_seam_at_any_size()
    {
        using var window = TestWindow.OpenScene(Roads);
        window.WaitUntil(screen =>
        {
            for (int row = 0; row < ROWS; row++)
            {
                var middleOfRoad = new IntRect(0, row * ROW_HEIGHT + ROW_HEIGHT / 2, WIDTH, 1);
                Assert.Equal(WIDTH, screen.Count(ASPHALT, middleOfRoad, tolerance: 1));
            }
        });
    }
}

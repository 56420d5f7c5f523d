using Framework.Extensions;

namespace Core.Tests.Props;

/// <summary>
/// Tests the sheet on which code draws thick lines, such as a blackboard. The sheet here is 4 units wide and 2 high.
/// </summary>
public class RawImageDrawerTests : FrameworkTest
{
    private const float MOST_EDGE_ALPHA = 0.5f; // the soft edges of a line are fainter than this, and the line itself is not

    private readonly RecordingGraphics _graphics = new();

    /// <summary>All that was drawn onto the sheet, but for the outermost rims, whose colour fades out.</summary>
    private IEnumerable<RecordedQuad> DrawnQuads => _graphics.Quads.Where(quad =>
        quad.Pass.Target != IGraphicsDevice.WINDOW && quad.Corners.All(corner => corner.Color.A == quad.Color.A));

    /// <summary>
    /// The four corners of each segment of the line, without its soft edges. Corners 0 and 1 are where the segment begins, and
    /// 2 and 3 where it ends.
    /// </summary>
    private Vector2[][] LineSegments =>
    [
        .. DrawnQuads.Where(quad => quad.Color.A / 255f > MOST_EDGE_ALPHA)
            .Select(quad => quad.Corners.Select(corner => corner.Position.XY()).ToArray()),
    ];

    [Fact]
    public void A_line_is_as_wide_upwards_as_sideways_and_has_a_fainter_edge()
    {
        Sheet sheet = AddSheet(4, 2);
        sheet.SetupGraphicsAndDrawLine(new Vector2(0, 1), new Vector2(4, 1), 0.01f, Color.Red, smooth: true);

        // The lowest and highest y and the alpha: first of the line, then of its soft edge. Heights are fractions of the sheet.
        Assert.Equal([(0.49f, 0.51f, 255), (0.487f, 0.513f, 85)],
            DrawnQuads.Select(quad => (MathF.Round(quad.Area.Min.Y, 4), MathF.Round(quad.Area.Max.Y, 4), (int)quad.Color.A)));

        _graphics.Forget();
        sheet.SetupGraphicsAndDrawLine(new Vector2(1, 0), new Vector2(1, 2), 0.01f, Color.Red, smooth: false);
        float sameWidth = 0.02f * 2 / 4; // as a fraction of the sheet's width, which is twice its height
        Assert.Equal(sameWidth, Assert.Single(DrawnQuads).Area.Width, 4);
    }

    [Fact]
    public void A_quick_finger_draws_a_band_without_corners_or_gaps()
    {
        Sheet sheet = AddSheet(4, 2);
        Vector2[] touches = [.. Enumerable.Range(0, 10).Select(i => new Vector2(2, 1) + 0.8f * UnitVector(i * 40))]; // on a circle
        foreach ((Vector2 from, Vector2 to) in touches.Zip(touches.Skip(1)))
            sheet.SetupGraphicsAndDrawLine(from, to, 0.02f, Color.Red, smooth: true);

        Vector2[][] segments = LineSegments;
        Assert.All(segments.Zip(segments.Skip(1)), pair => Assert.True(
            Vector2.Distance(pair.First[3], pair.Second[0]) + Vector2.Distance(pair.First[2], pair.Second[1]) < 1e-5f,
            "There is a gap."));

        // The first segment is straight, because the line has no direction yet.
        const float MOST_BEND = 0.2f; // radians
        Vector2[] directions = [.. segments.Skip(1).Select(DirectionOf)];
        Assert.All(directions.Zip(directions.Skip(1)), pair => Assert.True(
            Vector2.Dot(pair.First, pair.Second) > MathF.Cos(MOST_BEND), "There is a corner."));
    }

    private static Vector2 DirectionOf(Vector2[] corners)
    {
        var sheetSize = new Vector2(4, 2); // corners are fractions of it
        return Vector2.Normalize((corners[2] + corners[3] - corners[0] - corners[1]) * sheetSize);
    }

    private static Vector2 UnitVector(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(cos, sin);
    }

    private Sheet AddSheet(float width, float height)
    {
        StartGame(Game.Setup with { Graphics = _graphics });
        AwaitRoom(World.Home);
        Sheet sheet = Build(() =>
        {
            Sheet drawer = new GameObject("Sheet") { IsActiveSelf = false }.AddComponent<Sheet>();
            drawer.raw = drawer.GameObject.AddComponent<RawImage>();
            drawer.SetSize(width, height);
            drawer.GameObject.IsActiveSelf = true;
            return drawer;
        });
        _graphics.Forget();
        return sheet;
    }

    private sealed class Sheet : RawImageDrawer
    {
        public void SetSize(float wide, float high)
        {
            width = wide;
            height = high;
            texture = new RenderTexture(400, 200);
        }
    }
}

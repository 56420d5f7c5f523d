using Framework.Extensions;

namespace Core.Tests.Props;

public class RawImageDrawerTests : FrameworkTest
{
    private const float FAINT = 0.5f; // a soft edge's alpha is below that

    private readonly RecordingGraphics _graphics = new();

    // Without the rims, which fade out.
    private IEnumerable<RecordedQuad> DrawnQuads => _graphics.Quads.Where(quad =>
        quad.Pass.Target != IGraphicsDevice.WINDOW && quad.Corners.All(corner => corner.Color.A == quad.Color.A));

    // Round its edge; those of the line itself, without the soft ones.
    private Vector2[][] LineSegments =>
    [
        .. DrawnQuads.Where(quad => quad.Color.A / 255f > FAINT)
            .Select(quad => quad.Corners.Select(corner => corner.Position.XY()).ToArray()),
    ];

    [Fact]
    public void A_line_is_as_wide_upwards_as_sideways_and_has_a_fainter_edge()
    {
        Sheet sheet = AddSheet(4, 2);
        sheet.SetupGraphicsAndDrawLine(new Vector2(0, 1), new Vector2(4, 1), 0.01f, Color.Red, smooth: true);
        Assert.Equal([(0.49f, 0.51f, 255), (0.487f, 0.513f, 85)],
            DrawnQuads.Select(quad => (MathF.Round(quad.Area.Min.Y, 4), MathF.Round(quad.Area.Max.Y, 4), (int)quad.Color.A)));

        _graphics.Forget();
        sheet.SetupGraphicsAndDrawLine(new Vector2(1, 0), new Vector2(1, 2), 0.01f, Color.Red, smooth: false);
        Assert.Equal(0.02f * 2 / 4, Assert.Single(DrawnQuads).Area.Width, 4);
    }

    [Fact]
    public void A_quick_finger_draws_a_band_without_corners_or_gaps()
    {
        Sheet sheet = AddSheet(4, 2);
        Vector2[] seen = [.. Enumerable.Range(0, 10).Select(i => new Vector2(2, 1) + 0.8f * UnitVector(i * 40))];
        foreach ((Vector2 from, Vector2 to) in seen.Zip(seen.Skip(1)))
            sheet.SetupGraphicsAndDrawLine(from, to, 0.02f, Color.Red, smooth: true);

        Vector2[][] pieces = LineSegments;
        Assert.All(pieces.Zip(pieces.Skip(1)), pair => Assert.True(
            Vector2.Distance(pair.First[3], pair.Second[0]) + Vector2.Distance(pair.First[2], pair.Second[1]) < 1e-5f));

        // Past the first frame, which nothing bends yet.
        Vector2[] ways = [.. pieces.Skip(1).Select(DirectionOf)];
        Assert.All(ways.Zip(ways.Skip(1)), pair => Assert.True(Vector2.Dot(pair.First, pair.Second) > MathF.Cos(0.2f)));
    }

    private static Vector2 DirectionOf(Vector2[] piece) =>
        Vector2.Normalize((piece[2] + piece[3] - piece[0] - piece[1]) * new Vector2(4, 2));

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
            Sheet made = new GameObject("Sheet") { IsActiveSelf = false }.AddComponent<Sheet>();
            made.raw = made.GameObject.AddComponent<RawImage>();
            made.SetSize(width, height);
            made.GameObject.IsActiveSelf = true;
            return made;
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

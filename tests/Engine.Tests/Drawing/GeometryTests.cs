/*
 * Has overlays and renderers draw, and checks the corners, bounds and batches that come of it.
 * Overlay tests hand a lambda to AddOverlay, which Drawable runs only while a frame is drawn; the
 * others set up a renderer on a new object. Assert.All passes on an empty collection, so each test
 * that uses it also has a check that fails if nothing was drawn.
 */
namespace Engine.Tests;

/// <summary>Tests what is drawn besides sprites: overlays, meshes, lines and trails.</summary>
public class GeometryTests : DrawingTest
{
    private static readonly Rect _whole = new(0, 0, 1, 1); // the whole texture, or a square of one unit

    [Fact]
    public void An_overlay_draws_without_a_camera_and_nested_clips_cut_its_texture_too()
    {
        Camera.IsEnabled = false;
        AddOverlay(sink =>
        {
            sink.PushClip(new Rect(0, 0, 50, 100));
            // The clips intersect: the outer one spans 0 to 50 by 0 to 100, this one 25 to 125 by
            // -10 to 50, which leaves 25 to 50 by 0 to 50.
            sink.PushClip(new Rect(25, -10, 100, 60));
            sink.AddRect(Matrix4x4.Identity, new Rect(0, 0, 100, 100), _whole, Color.White);
            sink.AddRect(Matrix4x4.Identity, new Rect(60, 0, 10, 10), _whole, Color.Red); // lies outside the clips
            sink.PopClip();
            sink.PopClip();
        });

        Vertex[] corners = [.. DrawFrame().SelectMany(quad => quad.Corners)];

        // Only what lies in both clips is left of the white square of 100 pixels.
        AssertNear(new Vector2(25, 0), corners.Select(corner => corner.Position.XY()).Aggregate(Vector2.Min));
        AssertNear(new Vector2(50, 50), corners.Select(corner => corner.Position.XY()).Aggregate(Vector2.Max));
        // The uncut square shows the whole texture over 100 pixels, so a corner cut to (25, 0)
        // must show the point (0.25, 0).
        Assert.All(corners, corner => AssertNear(corner.Position.XY() / 100, corner.Uv));
    }

    [Fact]
    public void A_drawable_that_fails_spoils_nothing_after_it()
    {
        AddOverlay(sink =>
        {
            // This empty clip is never popped. If it outlived the failure, it would cut away the
            // rectangle of the next overlay.
            sink.PushClip(default);
            throw new InvalidOperationException("Out of paint");
        });
        AddOverlay(sink => sink.AddRect(Matrix4x4.Identity, _whole, _whole, Color.White));

        Assert.Single(DrawFrame());
        ExpectError("Out of paint");
    }

    [Fact]
    public void More_quads_than_indices_reach_are_split_into_batches()
    {
        AddOverlay(sink =>
        {
            // With <= the loop adds one quad more than a batch holds. All are alike, so only their
            // number can split them.
            for (int i = 0; i <= Batch.MAX_QUADS; i++) sink.AddRect(Matrix4x4.Identity, _whole, _whole, Color.White);
        });

        Assert.Equal(Batch.MAX_QUADS + 1, DrawFrame().Count);
        Assert.Equal(2, Card.BatchCount);
    }

    [Fact]
    public void A_mesh_is_drawn_where_its_transform_is()
    {
        MeshRenderer renderer = new GameObject().AddComponent<MeshRenderer>();
        renderer.Mesh = new Mesh { Vertices = [Vector3.Zero, Vector3.UnitX, Vector3.UnitY], Triangles = [0, 1, 2] };
        renderer.Transform.X = 1;
        renderer.Transform.LocalScale = new Vector3(2, 2, 0);

        // The corners (0, 0), (1, 0) and (0, 1) are doubled and then moved by 1, so x runs from 1
        // to 3 and y from 0 to 2.
        AssertNear(new Rect(1, 0, 2, 2), DrawFrame().Single().Area);
        AssertNear(new Vector3(3, 2, 0), renderer.Bounds.Max);
    }

    [Fact]
    public void A_line_runs_from_its_start_width_and_colour_to_those_of_its_end()
    {
        LineRenderer line = new GameObject().AddComponent<LineRenderer>();
        line.SetPoints([Vector3.Zero, new Vector3(2, 0, 0)]);
        line.StartWidth = 0.2f;
        line.EndWidth = 0.6f;
        line.StartColor = Color.Red;
        line.EndColor = Color.Blue;
        // Makes the points relative to the transform, so that x = 0 and x = 2 are drawn at 1 and
        // 3.
        line.UsesWorldSpace = false;
        line.Transform.X = 1;

        // The line also has clear corners, which soften its edges.
        Vertex[] solid = [.. DrawFrame().SelectMany(quad => quad.Corners).Where(corner => corner.Color.A == 255)];

        Assert.All(solid, corner => Assert.Equal(corner.Position.X == 1 ? Color.Red : Color.Blue, (Color)corner.Color));

        // Half of the width is 0.1 at x = 1, and 0.3 at x = 3.
        Assert.All(solid, corner => Assert.Equal(corner.Position.X / 10, MathF.Abs(corner.Position.Y), tolerance: 0.006f));
        Assert.Equal([1, 3], solid.Select(corner => corner.Position.X).Distinct());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(4, false)]
    [InlineData(4, true)]
    public void A_line_that_repeats_points_and_doubles_back_stays_near_them(int roundness, bool loops)
    {
        LineRenderer line = new GameObject().AddComponent<LineRenderer>();
        // Holds a step of no length, turns straight back or nearly so, and a step along z alone,
        // which has no length on screen. A loop adds another empty step, as the last point equals
        // the first.
        line.SetPoints([default, default, Vector3.UnitX, default, new(1, 0.01f, 0), new(1, 0.01f, 1), default]);
        line.WidthMultiplier = 0.1f;
        line.CornerVertices = roundness;
        line.CapVertices = roundness;
        line.Loops = loops;

        Assert.NotEmpty(DrawFrame());
        // The farthest point is about 1 from the origin, which leaves 0.2 for the width, the joins
        // and the caps. A pointed join at so sharp a turn would reach far beyond that.
        Assert.All(Card.Quads.SelectMany(quad => quad.Corners), corner => Assert.InRange(corner.Position.XY().Length(), 0, 1.2f));
    }

    [Fact]
    public void A_trail_follows_its_object_and_lives_out_when_it_stops_emitting()
    {
        TrailRenderer trail = new GameObject().AddComponent<TrailRenderer>();
        trail.Lifetime = 0.35f;
        // Without width the bounds are those of the path alone, so the checks below can name exact
        // places.
        trail.WidthMultiplier = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            trail.Transform.X += 0.2f;
            Tick();
        }

        Assert.Equal(2, trail.Bounds.Min.X, precision: 3); // the object is at 4, and was at 2 ten frames ago

        trail.IsEmitting = false;
        trail.Transform.X = 6;
        Tick();
        Assert.Equal(4, trail.Bounds.Max.X, precision: 3); // the trail doesn't follow any more

        // Longer than the lifetime of 0.35, so that even the newest point has gone.
        WaitSeconds(0.4f);
        Assert.Empty(DrawFrame());
    }

    /// <summary>Adds something that is drawn over the whole window, in pixels.</summary>
    private static void AddOverlay(Action<GeometrySink> draw) =>
        new DrawEntry(new GameObject().Transform, new Drawable(draw)) { IsOverlay = true }.Join();

    private sealed class Drawable(Action<GeometrySink> draw) : IDrawable
    {
        public void Draw(GeometrySink sink) => draw(sink);
    }
}

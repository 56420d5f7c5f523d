namespace Engine.Tests;

/// <summary>
/// Tests queries with random shapes in random poses. The engine's answers are compared with those of a <see cref="PlainShape"/>, which is
/// slow and simple. Some shapes are sheared, mirrored or squashed flat.
/// </summary>
public class RandomQueryTests : PhysicsTest
{
    private const float MARGIN = 0.002f; // units by which the two answers may differ

    private readonly Random _random = new(8);

    [Fact]
    public void Casts_and_overlaps_find_what_brute_force_finds()
    {
        int overlaps = 0;
        int meetings = 0;
        for (int round = 0; round < 40; round++)
        {
            List<Collider2D> room = [.. Enumerable.Range(0, 8).Select(_ => AnyCollider())];
            for (int query = 0; query < 12; query++)
            {
                bool isOverlap = query % 3 == 0; // a cast without a direction finds what the shape overlaps
                Vector2 direction = isOverlap ? Vector2.Zero : Vector2.Normalize(AnyPoint(1));
                float limit = Between(1, 12);
                PlainShape probe = CastRandomShape(direction, limit);

                Assert.Equal(Hits.Select(hit => hit.Distance).Order(), Hits.Select(hit => hit.Distance));
                foreach (Collider2D collider in room) Check(probe, direction, limit, collider);
                overlaps += Hits.Count(hit => hit.Distance == 0);
                meetings += Hits.Count(hit => hit.Distance > 0);
            }
            foreach (Collider2D collider in room) Object.DestroyNow(collider.Transform.Parent!.GameObject);
        }
        Assert.True(overlaps > 100 && meetings > 100, $"Only {overlaps} overlaps and {meetings} meetings were checked.");
    }

    [Fact]
    public void Bounds_and_contained_points_are_right_on_inactive_objects_too()
    {
        for (int round = 0; round < 300; round++)
        {
            Collider2D collider = AnyCollider();
            collider.GameObject.IsActiveSelf = false;
            var plain = PlainShape.Of(collider);
            bool isRimLeftOut = collider is BoxCollider2D or EdgeCollider2D; // their bounds don't include the edge radius
            var rim = new Vector2(isRimLeftOut ? 0 : plain.Radius);
            AssertNear(plain.Points.Aggregate(Vector2.Min) - rim, collider.Bounds.Min.XY());
            AssertNear(plain.Points.Aggregate(Vector2.Max) + rim, collider.Bounds.Max.XY());

            for (int i = 0; i < 20; i++)
            {
                Vector2 point = collider.Bounds.Center.XY() + AnyPoint(1.5f);
                float distance = plain.DistanceTo(PlainShape.Disc(point, 0));
                if (MathF.Abs(distance) > MARGIN) Assert.Equal(distance < 0, collider.Contains(point));
            }
        }
    }

    [Fact]
    public void Moving_by_separation_makes_convex_shapes_just_touch()
    {
        for (int round = 0; round < 500; round++)
        {
            Collider2D a = AnyCollider(kinds: 3, spread: 1);
            Collider2D b = AnyCollider(kinds: 3, spread: 1);
            var plainA = PlainShape.Of(a);
            var plainB = PlainShape.Of(b);
            Separation2D separation = a.SeparationFrom(b);

            Assert.Equal(MathF.Max(plainA.DistanceTo(plainB), 0), MathF.Max(separation.Distance, 0), MARGIN);

            // The shapes would touch after a move by the whole distance. If the move is a little shorter, a gap of the same width stays.
            const float GAP = 0.01f;
            PlainShape moved = plainA.Moved(separation.Normal * (separation.Distance - GAP));
            Assert.InRange(moved.DistanceTo(plainB), 0.9f * GAP, 1.1f * GAP);

            // Each point lies on its shape.
            Assert.True(plainA.DistanceTo(PlainShape.Disc(separation.PointA, MARGIN)) <= 0);
            Assert.True(plainB.DistanceTo(PlainShape.Disc(separation.PointB, MARGIN)) <= 0);
        }
    }

    /// <summary>Checks that a cast has found a collider exactly if it should, and in the right place.</summary>
    /// <param name="probe">The shape that was cast, where it began.</param>
    /// <param name="direction">The direction of the cast. Zero if it only looked for overlaps.</param>
    /// <param name="limit">The length of the cast.</param>
    private void Check(PlainShape probe, Vector2 direction, float limit, Collider2D collider)
    {
        var target = PlainShape.Of(collider);
        int index = Hits.FindIndex(hit => hit.Collider == collider);
        bool isFlat = collider.Transform.LocalScale.X * collider.Transform.LocalScale.Y == 0;
        if (isFlat)
        {
            Assert.Equal(-1, index); // what is squashed flat can't be found
        }
        else if (index < 0)
        {
            Assert.True(probe.DistanceTo(target) > 0);
            if (direction == Vector2.Zero) return;

            // If the shapes come close on the way, they must be apart again right after that. Close to the end, either answer is right.
            float? way = probe.WayTo(target, direction, limit - 0.1f, margin: 1e-4f);
            if (way is null) return;
            Assert.True(probe.Moved(direction * (way.Value + 0.01f)).DistanceTo(target) > 0, "Only a graze may be missed.");
        }
        else
        {
            Hit2D hit = Hits[index];
            PlainShape arrived = probe.Moved(direction * hit.Distance);
            Assert.InRange(hit.Distance, 0, limit);
            Assert.True(arrived.DistanceTo(target) < MARGIN);
            if (hit.Distance == 0) return;

            // The shapes don't meet earlier, and the point of the hit is on both of them.
            Assert.Null(probe.WayTo(target, direction, hit.Distance - 0.02f, margin: 2e-5f));
            Assert.True(arrived.DistanceTo(PlainShape.Disc(hit.Point, MARGIN)) <= 0);
            Assert.True(target.DistanceTo(PlainShape.Disc(hit.Point, MARGIN)) <= 0);
            Assert.InRange(Vector2.Dot(hit.Normal, direction), -1.001f, 0);
        }
    }

    /// <summary>Casts a random shape, and puts the results into <see cref="PhysicsTest.Hits"/>.</summary>
    /// <returns>The shape, where it began.</returns>
    private PlainShape CastRandomShape(Vector2 direction, float limit)
    {
        Vector2 center = AnyPoint(4);
        Vector2 size = AnySize();
        float angle = Between(0, 360);
        switch (_random.Next(4))
        {
            case 0:
                Physics2D.CastRay(center, direction, Hits, limit);
                return PlainShape.Disc(center, 0);
            case 1:
                Physics2D.CastCircle(center, size.X / 2, direction * 3, Hits, limit); // the length of the direction mustn't matter
                return PlainShape.Disc(center, size.X / 2);
            case 2:
                Physics2D.CastBox(center, size, angle, direction, Hits, limit);
                var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(angle));
                var corners = PlainShape.CornersOf(size).Select(corner => center + Vector2.Transform(corner, turn));
                return new([.. corners], IsFilled: true, Radius: 0);
            default:
                Collider2D source = AnyCollider();
                source.Cast(direction, Hits, limit);
                source.IsEnabled = false; // so that later casts don't find it
                return PlainShape.Of(source);
        }
    }

    /// <summary>Makes a random collider.</summary>
    /// <param name="kinds">From how many kinds to choose. The first three are convex.</param>
    /// <param name="spread">How far from the origin the collider may be.</param>
    private Collider2D AnyCollider(int kinds = 5, float spread = 3)
    {
        Transform parent = new GameObject("parent").Transform;
        var thing = new GameObject("thing");
        thing.Transform.SetParent(parent);

        // A scale of 0 squashes the thing flat, and a negative one mirrors it.
        Pose(parent, spread, scales: [1, 1, -1, 0.6f, 1.5f]);
        Pose(thing.Transform, 0.5f, scales: [1, 1, 1, -1, -1, 0.5f, 1.7f, -1.3f, 0]);
        Collider2D collider = AddShape(thing, _random.Next(kinds));
        collider.Offset = AnyPoint(0.5f);
        collider.IsTrigger = _random.Next(2) == 0;
        return collider;
    }

    private Collider2D AddShape(GameObject thing, int kind)
    {
        float edgeRadius = _random.Next(2) * Between(0, 0.3f);
        switch (kind)
        {
            case 0:
                BoxCollider2D box = thing.AddComponent<BoxCollider2D>();
                box.Size = AnySize();
                box.EdgeRadius = edgeRadius;
                return box;
            case 1:
                CircleCollider2D circle = thing.AddComponent<CircleCollider2D>();
                circle.Radius = Between(0.05f, 1);
                return circle;
            case 2:
                CapsuleCollider2D capsule = thing.AddComponent<CapsuleCollider2D>();
                capsule.Size = AnySize();
                capsule.Direction = (CapsuleDirection2D)_random.Next(2);
                return capsule;
            case 3:
                PolygonCollider2D polygon = thing.AddComponent<PolygonCollider2D>();
                polygon.Points = AnyStar();
                return polygon;
            default:
                EdgeCollider2D edge = thing.AddComponent<EdgeCollider2D>();
                edge.Points = [AnyPoint(1.5f), AnyPoint(1.5f), AnyPoint(1.5f)];
                edge.EdgeRadius = edgeRadius;
                return edge;
        }
    }

    /// <summary>Gives an object a random place, angle and size.</summary>
    /// <param name="scales">The scales to choose from, for each axis.</param>
    private void Pose(Transform transform, float spread, float[] scales)
    {
        transform.LocalPosition = new Vector3(AnyPoint(spread), 0);
        transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, _random.Next(2) * Between(0, MathF.Tau));
        transform.LocalScale = new Vector3(scales[_random.Next(scales.Length)], scales[_random.Next(scales.Length)], 0);
    }

    /// <summary>Returns the corners of a star, which may run either way round.</summary>
    private Vector2[] AnyStar()
    {
        int count = _random.Next(3, 16);
        float turn = (_random.Next(2) == 0 ? MathF.Tau : -MathF.Tau) / count;
        var spokes = Enumerable.Range(0, count).Select(i => new Vector2(MathF.Cos(i * turn), MathF.Sin(i * turn)));
        return [.. spokes.Select(spoke => spoke * Between(0.3f, 1.4f))];
    }

    private Vector2 AnySize() => new(Between(0.05f, 2), Between(0.05f, 2));

    private Vector2 AnyPoint(float spread) => new(Between(-spread, spread), Between(-spread, spread));

    private float Between(float from, float to) => from + (to - from) * _random.NextSingle();
}

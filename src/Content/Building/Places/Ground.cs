namespace Content;

/// <summary>
/// The floor of a place: areas where a thing stays as it is let go, and lines across them on which a fall ends. Both leave
/// out what lies behind furniture, so that a thing lands where a child can see it. All is in units from the lower left corner.
/// </summary>
internal sealed class Ground
{
    public const string NAME = "Ground";
    public const string SAND = "Sand"; // the lure of what digs
    public const float LAST_LINE = 0.12f; // nothing comes to rest lower, where the view's edge would cut it off

    // Below the ground line.
    private const float OFF_THE_WALL = 0.16f;
    private const float FIRST_LINE = 0.44f;
    private const float LINE_EVERY = 0.22f;
    private const float LOST_PROPERTY_LINE = 0.3f;
    private const float PAST_THE_ENDS = 2;
    private const float BEFORE_FURNITURE = 0.06f;
    private const float ABOVE_FURNITURE = 0.6f;
    private const float SLIVER = 0.02f;
    private const float WIDEST_CRACK = 0.6f;

    private readonly Transform _root;
    private readonly float _groundLine;
    private readonly List<Patch> _patches = [];
    private readonly List<(Piece Furniture, float HalfWidth)> _standing = [];
    private readonly List<Rect> _taken = [];
    private readonly List<Rect> _bottomless = [];

    public Ground(Place place, Transform room)
    {
        _root = new GameObject(NAME, room).Transform;
        _groundLine = Board.Point(0, place.GroundLine).Y;
        var corner = new Vector2(Board.Units(place.Width) + PAST_THE_ENDS, _groundLine - OFF_THE_WALL);
        AddPatch("Floor", Rect.FromCorners(new Vector2(-PAST_THE_ENDS, 0), corner), place.Underfoot);
    }

    public Transform Floor => _patches[0].Area.Transform;

    /// <summary>It lies on top of those before it.</summary>
    public void AddPatch(string name, Rect box, Asset<ColliderMaterial> material) =>
        _patches.Add(new Patch(NewSurface(name, material), box, material));

    public void KeepClearBehind(Piece furniture, float halfWidth) => _standing.Add((furniture, halfWidth));

    /// <summary>Leaves that box out, for a surface that stands in for the floor there.</summary>
    public void MakeRoom(Rect box) => _taken.Add(box);

    /// <summary>Leaves out all from there to there, down to the lower edge: what stands in for the floor catches everything.</summary>
    public void EndBetween(float left, float right)
    {
        var gap = Rect.FromCorners(new Vector2(left, 0), new Vector2(right, _groundLine));
        _taken.Add(gap);
        _bottomless.Add(gap);
    }

    /// <summary>Adds the spot, before all else, where a thrown-away thing grows back while its owner is elsewhere.</summary>
    public void AddLostProperty(float x)
    {
        GameObject spot = NewLine("Lost property", _patches[0].Material, LOST_PROPERTY_LINE);
        spot.Tag = Draggable.LOST_PROPERTY_TAG;
        spot.Transform.LocalX = x;
    }

    /// <summary>Makes the colliders, once all furniture stands.</summary>
    public void Lay()
    {
        List<Rect> covered = WithCracks(
            [.. _standing.Select(it => Behind(it.Furniture, it.HalfWidth, it.Furniture.Outline.Max.Y + ABOVE_FURNITURE)), .. _taken]);
        List<Rect> noLanding = WithCracks([.. _standing.Select(it => Behind(it.Furniture, it.HalfWidth, _groundLine)), .. _taken]);

        foreach ((int index, Patch patch) in _patches.Index())
        {
            List<Rect> onTop = [.. _patches.Skip(index + 1).Select(other => other.Box)];
            List<Rect> open = Without(patch.Box, [.. onTop, .. covered]);
            foreach (Rect free in open) patch.Area.AddTrigger(free);
            if (patch.Material == Grounds.Sand) AddSand(patch, open);

            List<Rect> landing = Without(patch.Box, [.. onTop, .. noLanding]);
            for (float y = _groundLine - FIRST_LINE; y > LAST_LINE + LINE_EVERY / 2; y -= LINE_EVERY)
                AddLine(patch, y, landing.FindAll(free => free.Min.Y <= y && y < free.Max.Y));
        }
        AddLine(_patches[0], LAST_LINE, Without(_patches[0].Box, _bottomless)); // or else whole, so that every column has one
    }

    private static Rect Behind(Piece furniture, float halfWidth, float height) =>
        new(furniture.Transform.LocalX - halfWidth, furniture.Transform.LocalY - BEFORE_FURNITURE, 2 * halfWidth, height);

    // What fell between two close pieces of furniture would be hidden by both.
    private static List<Rect> WithCracks(List<Rect> holes)
    {
        List<Rect> all = [.. holes];
        foreach (Rect left in holes)
        {
            foreach (Rect right in holes)
            {
                var low = new Vector2(left.Max.X, MathF.Max(left.Min.Y, right.Min.Y));
                var high = new Vector2(right.Min.X, MathF.Min(left.Max.Y, right.Max.Y));
                if (high.X - low.X is > 0 and < WIDEST_CRACK && high.Y > low.Y) all.Add(Rect.FromCorners(low, high));
            }
        }
        return all;
    }

    private static List<Rect> Without(Rect box, List<Rect> holes)
    {
        List<Rect> pieces = [box];
        foreach (Rect hole in holes)
        {
            List<Rect> left = [];
            foreach (Rect piece in pieces) AddRest(piece, hole, left);
            pieces = left;
        }
        return pieces;
    }

    private static void AddRest(Rect box, Rect hole, List<Rect> pieces)
    {
        if (!box.Overlaps(hole))
        {
            pieces.Add(box);
            return;
        }

        Vector2 low = Vector2.Max(box.Min, hole.Min);
        Vector2 high = Vector2.Min(box.Max, hole.Max);
        ReadOnlySpan<Rect> around =
        [
            Rect.FromCorners(box.Min, new Vector2(box.Max.X, low.Y)),
            Rect.FromCorners(new Vector2(box.Min.X, high.Y), box.Max),
            Rect.FromCorners(new Vector2(box.Min.X, low.Y), new Vector2(low.X, high.Y)),
            Rect.FromCorners(new Vector2(high.X, low.Y), new Vector2(box.Max.X, high.Y)),
        ];
        foreach (Rect piece in around)
        {
            if (piece is { Width: > SLIVER, Height: > SLIVER }) pieces.Add(piece);
        }
    }

    private static void AddSand(Patch patch, List<Rect> open)
    {
        var sand = new GameObject(SAND, patch.Area.Transform) { Layer = Meetings.LURES };
        foreach (Rect free in open) sand.AddTrigger(free);
    }

    private void AddLine(Patch patch, float y, List<Rect> stretches)
    {
        if (stretches.Count == 0) return;

        GameObject line = NewLine($"{patch.Area.Name} at {Board.HEIGHT - Board.Pixels(y):0}", patch.Material, y);
        foreach (Rect stretch in stretches)
            line.AddComponent<EdgeCollider2D>().Points = [new(stretch.Min.X, 0), new(stretch.Max.X, 0)];
    }

    private GameObject NewLine(string name, Asset<ColliderMaterial> material, float y)
    {
        GameObject line = NewSurface(name, material);
        line.Transform.Y = y;
        SortingGroup group = line.AddComponent<SortingGroup>();
        int justBeforeFurniture = ComponentExtensions.GetOrderByY(y) + 1; // which may stand at that very height
        group.SortingLayerId = SortingLayers.INTERACTIVE;
        group.SortingOrder = justBeforeFurniture;
        return line;
    }

    private GameObject NewSurface(string name, Asset<ColliderMaterial> material)
    {
        var surface = new GameObject(name, _root) { Layer = LayerTable.FLOOR };
        surface.AddComponent<PlacementCollider>();
        surface.AddComponent<ColliderMaterialEntity>().socketMaterial = material;
        return surface;
    }

    private sealed record Patch(GameObject Area, Rect Box, Asset<ColliderMaterial> Material);
}

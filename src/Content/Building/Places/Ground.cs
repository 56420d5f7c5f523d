namespace Content;

/// <summary>
/// The floor of a place. It consists of areas, on which a thing stays wherever it is let go, and of horizontal lines, on which a falling
/// thing lands. Neither exists behind furniture, so that a thing always ends up where a child can see it. <see cref="Stage"/> makes the
/// floor, and tells it where furniture stands. All positions are in units from the lower left corner of the place.
/// </summary>
internal sealed class Ground
{
    public const string NAME = "Ground";
    public const string SAND = "Sand"; // the name by which a spade notices sand: see Lures.AddLure
    public const float LOWEST_LINE = 0.12f; // height of the lowest line: the lower edge of the view would cut off things below it
    public const float EXTRA_WIDTH = 2; // how far the floor goes on beyond either end of the place

    private const float LOST_PROPERTY_Y = 0.3f;

    // Distances from the ground line, where the floor meets the wall, down to the floor's upper edge and to its first line.
    private const float FLOOR_TOP = 0.16f;
    private const float FIRST_LINE = 0.44f;

    private const float LINE_SPACING = 0.22f;

    // The box around furniture in which no thing stays begins this far below the foot, and is this much higher than the furniture.
    private const float BELOW_FURNITURE = 0.06f;
    private const float EXTRA_HEIGHT = 0.6f;
    private const float WIDEST_CRACK = 0.6f; // a gap between two pieces of furniture that is wider than this stays open

    private const float SMALLEST_SIDE = 0.02f; // parts of the floor that are narrower or lower than this are left out

    private readonly float _groundLine;
    private readonly List<Patch> _patches = [];
    private readonly List<(Piece Piece, float HalfWidth)> _furniture = [];
    private readonly List<Rect> _gaps = [];
    private readonly List<Rect> _gapsToTheLowerEdge = [];

    public Ground(Place place, Transform room)
    {
        Root = new GameObject(NAME, room).Transform;
        _groundLine = Board.Point(0, place.GroundLineY).Y;
        var upperRight = new Vector2(Board.Units(place.Width) + EXTRA_WIDTH, _groundLine - FLOOR_TOP);
        AddPatch("Floor", Rect.FromCorners(new Vector2(-EXTRA_WIDTH, 0), upperRight), place.GroundMaterial);
    }

    /// <summary>The parent of the floor, of its patches and of its lines.</summary>
    public Transform Root { get; }

    /// <summary>The floor itself, without rugs and other patches: the parent of all that lies on it.</summary>
    public Transform Floor => _patches[0].Area.Transform;

    /// <summary>Adds a part of the floor that is made of another material. It covers the patches that were added before.</summary>
    public void AddPatch(string name, Rect box, Asset<ColliderMaterial> material) =>
        _patches.Add(new Patch(NewSurface(name, material), box, material));

    /// <summary>Keeps things from landing behind this furniture, where it would hide them.</summary>
    /// <param name="halfWidth">How far it reaches to the left and right of its pivot.</param>
    public void KeepClearBehind(Piece furniture, float halfWidth) => _furniture.Add((furniture, halfWidth));

    /// <summary>Leaves a gap in the floor for another surface, such as a pond.</summary>
    public void LeaveGap(Rect box) => _gaps.Add(box);

    /// <summary>
    /// Leaves a gap from the wall down to the lower edge of the place, for a surface that catches everything there. Unlike in other gaps,
    /// not even the lowest line goes on in this one.
    /// </summary>
    public void LeaveGapToLowerEdge(float left, float right)
    {
        var gap = Rect.FromCorners(new Vector2(left, 0), new Vector2(right, _groundLine));
        _gaps.Add(gap);
        _gapsToTheLowerEdge.Add(gap);
    }

    /// <summary>
    /// Adds the spot where a toy that was thrown away comes back if its owner is in another place. It is in front of everything else.
    /// </summary>
    public void AddLostProperty(float x)
    {
        GameObject spot = NewLine("Lost property", _patches[0].Material, LOST_PROPERTY_Y);
        spot.Tag = Draggable.LOST_PROPERTY_TAG;
        spot.Transform.LocalX = x;
    }

    /// <summary>Adds the colliders of the floor. Call this after adding all furniture.</summary>
    public void Lay()
    {
        // A thing that is let go over furniture, or a little above it, falls onto the furniture or onto the floor in front of it. So the
        // areas leave out these boxes.
        List<Rect> overFurniture =
            [.. _furniture.Select(each => BoxFromFoot(each.Piece, each.HalfWidth, height: each.Piece.Outline.Max.Y + EXTRA_HEIGHT))];
        List<Rect> notToStayOn = WithCracks([.. overFurniture, .. _gaps]);

        // A falling thing never lands behind furniture, however far up it was let go. So the lines leave out everything up to the wall.
        float heightOfFloor = _groundLine; // since the floor begins at 0
        List<Rect> behindFurniture = [.. _furniture.Select(each => BoxFromFoot(each.Piece, each.HalfWidth, heightOfFloor))];
        List<Rect> notToLandOn = WithCracks([.. behindFurniture, .. _gaps]);

        foreach ((int index, Patch patch) in _patches.Index())
        {
            List<Rect> laterPatches = [.. _patches.Skip(index + 1).Select(later => later.Box)];
            AddAreas(patch, Without(patch.Box, [.. laterPatches, .. notToStayOn]));
            AddLines(patch, Without(patch.Box, [.. laterPatches, .. notToLandOn]));
        }

        // The lowest line runs on below all furniture, so that there is something to land on everywhere.
        AddLine(_patches[0], LOWEST_LINE, Without(_patches[0].Box, _gapsToTheLowerEdge));
    }

    /// <summary>Returns a box over furniture, which begins a little below its foot.</summary>
    private static Rect BoxFromFoot(Piece furniture, float halfWidth, float height) =>
        new(furniture.Transform.LocalX - halfWidth, furniture.Transform.LocalY - BELOW_FURNITURE, 2 * halfWidth, height);

    /// <summary>
    /// Adds the cracks between boxes that stand close together, since the furniture on both sides would hide a thing in a crack.
    /// </summary>
    private static List<Rect> WithCracks(List<Rect> boxes)
    {
        List<Rect> all = [.. boxes];
        foreach (Rect left in boxes)
        {
            foreach (Rect right in boxes)
            {
                var lowerLeft = new Vector2(left.Max.X, MathF.Max(left.Min.Y, right.Min.Y));
                var upperRight = new Vector2(right.Min.X, MathF.Min(left.Max.Y, right.Max.Y));
                bool isCrack = upperRight.X - lowerLeft.X is > 0 and < WIDEST_CRACK && upperRight.Y > lowerLeft.Y;
                if (isCrack) all.Add(Rect.FromCorners(lowerLeft, upperRight));
            }
        }
        return all;
    }

    /// <summary>Cuts holes out of a box, and returns what is left of it as smaller boxes.</summary>
    private static List<Rect> Without(Rect box, List<Rect> holes)
    {
        List<Rect> parts = [box];
        foreach (Rect hole in holes)
        {
            List<Rect> rest = [];
            foreach (Rect part in parts) AddPartsAround(hole, part, rest);
            parts = rest;
        }
        return parts;
    }

    private static void AddPartsAround(Rect hole, Rect box, List<Rect> rest)
    {
        if (!box.Overlaps(hole))
        {
            rest.Add(box);
            return;
        }

        Vector2 low = Vector2.Max(box.Min, hole.Min);
        Vector2 high = Vector2.Min(box.Max, hole.Max);
        var below = Rect.FromCorners(box.Min, new Vector2(box.Max.X, low.Y));
        var above = Rect.FromCorners(new Vector2(box.Min.X, high.Y), box.Max);
        var left = Rect.FromCorners(new Vector2(box.Min.X, low.Y), new Vector2(low.X, high.Y));
        var right = Rect.FromCorners(new Vector2(high.X, low.Y), new Vector2(box.Max.X, high.Y));
        foreach (Rect part in new[] { below, above, left, right })
        {
            if (part is { Width: > SMALLEST_SIDE, Height: > SMALLEST_SIDE }) rest.Add(part);
        }
    }

    private static void AddAreas(Patch patch, List<Rect> areas)
    {
        foreach (Rect area in areas) patch.Area.AddTrigger(area);
        if (patch.Material != Grounds.Sand) return;

        var sand = new GameObject(SAND, patch.Area.Transform) { Layer = Lures.LAYER };
        foreach (Rect area in areas) sand.AddTrigger(area);
    }

    /// <summary>Adds all lines of a patch but the lowest, which is a part of the floor itself.</summary>
    private void AddLines(Patch patch, List<Rect> areas)
    {
        for (float y = _groundLine - FIRST_LINE; y > LOWEST_LINE + LINE_SPACING / 2; y -= LINE_SPACING)
            AddLine(patch, y, areas.FindAll(area => area.Min.Y <= y && y < area.Max.Y));
    }

    /// <summary>Adds a line at one height across these areas.</summary>
    private void AddLine(Patch patch, float y, List<Rect> areas)
    {
        if (areas.Count == 0) return;

        GameObject line = NewLine($"{patch.Area.Name} at {Board.HEIGHT - Board.Pixels(y):0}", patch.Material, y);
        foreach (Rect area in areas)
            line.AddComponent<EdgeCollider2D>().Points = [new(area.Min.X, 0), new(area.Max.X, 0)];
    }

    private GameObject NewLine(string name, Asset<ColliderMaterial> material, float y)
    {
        GameObject line = NewSurface(name, material);
        line.Transform.Y = y;
        SortingGroup group = line.AddComponent<SortingGroup>();
        group.SortingLayerId = SortingLayers.INTERACTIVE;
        group.SortingOrder = ComponentExtensions.GetOrderByY(y) + 1; // in front of furniture that stands at the same height
        return line;
    }

    private GameObject NewSurface(string name, Asset<ColliderMaterial> material)
    {
        var surface = new GameObject(name, Root) { Layer = LayerTable.FLOOR };
        surface.AddComponent<PlacementCollider>();
        surface.AddComponent<ColliderMaterialEntity>().socketMaterial = material;
        return surface;
    }

    private sealed record Patch(GameObject Area, Rect Box, Asset<ColliderMaterial> Material);
}

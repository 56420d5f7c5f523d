namespace Framework.Core;

/// <summary>
/// Finds all that would be before a thing at some position, and tells which spots of the thing would be hidden there. This has to be fast:
/// when a room is first built, it is asked about each spot of all that lies in furniture.
/// </summary>
internal sealed class ThingsBefore
{
    private readonly Vector2 _way;
    private readonly Bounds _box; // around the thing at that position
    private readonly SortingGroup _depth;
    private readonly InputManager _input;
    private readonly Predicate<Component> _mayHide;
    private readonly List<Cover> _covers;

    /// <param name="box">The box around the thing where it is now.</param>
    /// <param name="depth">What the thing is drawn with at that position: whatever is drawn later may hide it.</param>
    /// <param name="way">The way from where the thing is now to that position.</param>
    /// <param name="mayHide">Whether something that is before the thing counts.</param>
    public ThingsBefore(Bounds box, SortingGroup depth, Vector2 way, InputManager input, Predicate<Component> mayHide)
    {
        _way = way;
        _box = box with { Center = box.Center + way.WithZ(0) };
        _depth = depth;
        _input = input;
        _mayHide = mayHide;
        _covers = FindCovers(box);
    }

    // Found only once they are needed: behind a shut door, the covers hide all spots already.
    private SpriteRenderer[] FurniturePictures => field ??= FindFurniturePictures();

    /// <summary>Whether a spot of the thing will be hidden once the thing is at that position.</summary>
    /// <param name="spot">The spot where it is now.</param>
    public bool Hides(Vector2 spot)
    {
        Vector2 finger = spot + _way;
        foreach (Cover cover in _covers)
        {
            if (cover.IsPassed(spot, finger) || IsTouched(cover, finger)) return true;
        }
        foreach (SpriteRenderer picture in FurniturePictures)
        {
            if (picture.IsOpaqueAt(finger)) return true;
        }
        return false;
    }

    /// <summary>Whether a finger that presses at a point would touch what covers the thing there, and not the thing.</summary>
    private bool IsTouched(Cover cover, Vector2 finger)
    {
        if (cover.IsDraggable) return cover.Look.IsSeenAt(finger);
        if (!cover.Area.Contains(finger) || _input.shouldIgnoreIInput.AnyTrue(cover.Look.Target, finger)) return false;
        bool isAround = _depth.IsChildOf((Component)cover.Look.Thing); // as a cupboard is around what stands in it
        return isAround ? cover.Look.PaintsOver(_depth, finger) : cover.Look.IsSeenAt(finger);
    }

    /// <summary>
    /// Finds the pictures that the furniture around the thing has before it. They hide the thing even where a press on them does nothing: a
    /// stove is touched only at its pipe. A beam of light and the pages to which a book lies open hide nothing.
    /// </summary>
    private SpriteRenderer[] FindFurniturePictures()
    {
        List<SpriteRenderer> pictures = WholeFurniture.Of(_depth)?.GetComponentsBelow<SpriteRenderer>() ?? [];
        return [.. pictures.Where(picture => picture.GameObject.Layer != LayerTable.IGNORE_BOUNDS &&
            picture.Bounds.Overlaps(_box) && _mayHide(picture) && picture.IsOver(_depth))];
    }

    /// <summary>
    /// Finds all that takes touches before the thing at that position, or before its way up or down to it. The search goes a little beyond
    /// the thing, for people's hair is wider than their touch area.
    /// </summary>
    /// <param name="start">The box around the thing where it is now.</param>
    private List<Cover> FindCovers(Bounds start)
    {
        Vector2 middleOfWay = start.Center.XY() + _way with { Y = _way.Y / 2 };
        Vector2 size = start.Size.XY() + new Vector2(2 * Sight.HAIR_REACH);
        size.Y += MathF.Abs(_way.Y);
        Collider2D[] near = IBlockerExtensions.BoxCastForBlockers(middleOfWay, size, 0, _input.raycastLayerMask).Colliders;
        List<Cover> covers = [];
        foreach (Collider2D area in near)
        {
            var part = (Component)area.BlockerOf()!;
            if (part.GameObject.Layer == LayerTable.UI) continue; // a page that lies open before the room is closed again
            if (part.GetComponent<IInput>() is not IBlocker owner) continue; // the part itself may be a zone beside it
            if (IsBefore(owner) && _mayHide(part)) covers.Add(new Cover(area, owner, _box));
        }
        return covers;
    }

    /// <summary>Whether something is drawn before the thing at that position, or has the thing in it.</summary>
    private bool IsBefore(IBlocker other) =>
        _depth.IsChildOf((Component)other) || IBlockerExtensions.ComesBefore(other.GetSortingGroup(), _depth);

    /// <summary>A touch area before the thing.</summary>
    /// <param name="area">The area itself.</param>
    /// <param name="owner">The person, toy or part of furniture that is touched there. Some have several areas, as a car has.</param>
    /// <param name="around">A box around all the spots that the owner may hide.</param>
    private sealed class Cover(Collider2D area, IBlocker owner, Bounds around)
    {
        public Collider2D Area => area;

        /// <summary>Whether the owner can be carried, as a toy or a person.</summary>
        public bool IsDraggable => owner is Draggable;

        /// <summary>What one sees of the owner.</summary>
        public Sight Look => field ??= new Sight(owner, around);

        /// <summary>
        /// Whether a spot of the thing would fall past the owner and come to lie behind them. Behind a person or a basket, the thing would
        /// look as if they had it. Dolls don't count, for they wear things but hold none.
        /// </summary>
        public bool IsPassed(Vector2 from, Vector2 to)
        {
            if (owner is not Draggable carrier) return false;
            Bounds box = area.Bounds;
            bool isOnWay = box.Min.X < to.X && to.X < box.Max.X && box.Min.Y < MathF.Max(from.Y, to.Y) && to.Y < box.Max.Y;
            return isOnWay && carrier.GetComponentsBelow<Socket>().Exists(static holder => !holder.HasTag(SocketTagValues.Dolls));
        }
    }
}

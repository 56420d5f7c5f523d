namespace Framework.Core;

/// <summary>
/// Finds all that would be before a thing if the thing were somewhere else, and tells which spots of the thing would be hidden there. This
/// has to be fast: when a room is first built, it is asked about each spot of all that lies in furniture.
/// </summary>
internal sealed class ThingsBefore
{
    private readonly Bounds _start;
    private readonly Bounds _end;
    private readonly SortingGroup _depth;
    private readonly Vector2 _way;
    private readonly InputManager _input;
    private readonly Predicate<Component> _mayHide;
    private readonly List<ICover> _covers;

    /// <param name="box">The box around the thing where it is now.</param>
    /// <param name="depth">What the thing would be drawn with: what is drawn later may hide it.</param>
    /// <param name="way">The way from where the thing is now to where it would be.</param>
    /// <param name="mayHide">Whether something that is before the thing counts.</param>
    public ThingsBefore(Bounds box, SortingGroup depth, Vector2 way, InputManager input, Predicate<Component> mayHide)
    {
        _start = box;
        _end = box with { Center = box.Center + way.WithZ(0) };
        _depth = depth;
        _way = way;
        _input = input;
        _mayHide = mayHide;
        _covers = FindCovers();
    }

    // Found only once they are needed: behind a shut door, the covers hide all spots already.
    private SpriteRenderer[] FurniturePictures => field ??= FindFurniturePictures();

    /// <summary>Whether a spot of the thing would be hidden.</summary>
    /// <param name="spot">The spot where it is now.</param>
    public bool Hides(Vector2 spot)
    {
        Vector2 end = spot + _way;
        foreach (ICover cover in _covers)
        {
            if (cover.Hides(spot, end)) return true;
        }
        foreach (SpriteRenderer picture in FurniturePictures)
        {
            if (picture.IsOpaqueAt(end)) return true;
        }
        return false;
    }

    /// <summary>
    /// Finds all that takes touches before the thing, or before its way up or down. The search goes a little beyond the thing, for people's
    /// hair is wider than their touch area.
    /// </summary>
    private List<ICover> FindCovers()
    {
        Vector2 middleOfWay = _start.Center.XY() + _way with { Y = _way.Y / 2 };
        Vector2 size = _start.Size.XY() + new Vector2(2 * Sight.HAIR_REACH);
        size.Y += MathF.Abs(_way.Y);
        Collider2D[] near = IBlockerExtensions.BoxCastForBlockers(middleOfWay, size, 0, _input.raycastLayerMask).Colliders;
        List<ICover> covers = [];
        foreach (Collider2D area in near)
        {
            var part = (Component)area.BlockerOf()!;
            if (part.GameObject.Layer == LayerTable.UI) continue; // a page that lies open before the room is closed again
            if (part.GetComponent<IInput>() is not IBlocker owner) continue; // the part itself may be a zone beside it
            if (!IsBefore(owner) || !_mayHide(part)) continue;
            covers.Add(owner is Draggable carried ? new CarriedCover(carried, area, _end) : new FixedCover(owner, area, this));
        }
        return covers;
    }

    /// <summary>Whether something would be drawn before the thing, or would have the thing in it.</summary>
    private bool IsBefore(IBlocker other) =>
        _depth.IsChildOf((Component)other) || IBlockerExtensions.ComesBefore(other.GetSortingGroup(), _depth);

    /// <summary>
    /// Finds the pictures that the furniture around the thing has before it. They hide the thing even where a press on them does nothing: a
    /// stove is touched only at its pipe. A beam of light and the pages to which a book lies open hide nothing.
    /// </summary>
    private SpriteRenderer[] FindFurniturePictures()
    {
        List<SpriteRenderer> pictures = WholeFurniture.Of(_depth)?.GetComponentsBelow<SpriteRenderer>() ?? [];
        return [.. pictures.Where(picture => picture.GameObject.Layer != LayerTable.IGNORE_BOUNDS &&
            picture.Bounds.Overlaps(_end) && _mayHide(picture) && picture.IsDrawnOver(_depth))];
    }

    /// <summary>Something before the thing that takes touches.</summary>
    private interface ICover
    {
        /// <summary>Whether this hides a spot of the thing that goes from one point to another.</summary>
        bool Hides(Vector2 start, Vector2 end);
    }

    /// <summary>A person, a pet or a toy before the thing. They hide the spots at which one sees them.</summary>
    private sealed class CarriedCover(Draggable owner, Collider2D area, Bounds around) : ICover
    {
        private Sight Look => field ??= new Sight(owner, around);

        public bool Hides(Vector2 start, Vector2 end) => IsPassed(start, end) || Look.IsSeenAt(end);

        /// <summary>
        /// Whether a spot of the thing would fall past the owner and come to lie behind them. Behind a person or a basket, the thing would
        /// look as if they had it. Dolls don't count, for they wear things but hold none.
        /// </summary>
        private bool IsPassed(Vector2 start, Vector2 end)
        {
            Bounds box = area.Bounds;
            bool isOnWay = box.Min.X < end.X && end.X < box.Max.X && box.Min.Y < MathF.Max(start.Y, end.Y) && end.Y < box.Max.Y;
            return isOnWay && owner.GetComponentsBelow<Socket>().Exists(static socket => !socket.HasTag(SocketTagValues.Dolls));
        }
    }

    /// <summary>A part of furniture before the thing. It hides the spots at which a finger would touch it, and not the thing.</summary>
    /// <param name="owner">The part. Some have several touch areas, as a car has.</param>
    /// <param name="area">One of its touch areas.</param>
    private sealed class FixedCover(IBlocker owner, Collider2D area, ThingsBefore all) : ICover
    {
        private Sight Look => field ??= new Sight(owner, all._end);

        public bool Hides(Vector2 start, Vector2 end)
        {
            if (!area.Contains(end) || all._input.shouldIgnoreIInput.AnyTrue((IInput)owner, end)) return false;
            bool isAround = all._depth.IsChildOf((Component)owner); // as a cupboard is around what stands in it
            return isAround ? Look.PaintsOver(all._depth, end) : Look.IsSeenAt(end);
        }
    }
}

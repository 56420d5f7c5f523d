namespace Framework.Core;

/// <summary>
/// Finds all that would be in front of a thing if the thing were somewhere else, and tells which spots of the thing would be hidden there.
/// This has to be fast: when a room is first built, it is asked about each spot of all that lies in furniture.
/// </summary>
internal sealed class ThingsInFront
{
    private readonly Bounds _boxNow;
    private readonly Bounds _boxThere;
    private readonly SortingGroup _drawnWith;
    private readonly Vector2 _offset;
    private readonly InputManager _input;
    private readonly Predicate<Component> _mayHide;
    private readonly List<ICover> _covers;

    /// <param name="box">The box around the thing where it is now.</param>
    /// <param name="drawnWith">The group with which the thing would be drawn: what is drawn in front of that may hide it.</param>
    /// <param name="offset">How far the thing would move from where it is now.</param>
    /// <param name="mayHide">Whether something in front of the thing counts.</param>
    public ThingsInFront(Bounds box, SortingGroup drawnWith, Vector2 offset, InputManager input, Predicate<Component> mayHide)
    {
        _boxNow = box;
        _boxThere = box with { Center = box.Center + offset.WithZ(0) };
        _drawnWith = drawnWith;
        _offset = offset;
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
        Vector2 spotThere = spot + _offset;
        foreach (ICover cover in _covers)
        {
            if (cover.Hides(spot, spotThere)) return true;
        }
        foreach (SpriteRenderer picture in FurniturePictures)
        {
            if (picture.IsOpaqueAt(spotThere)) return true;
        }
        return false;
    }

    /// <summary>Finds all that takes touches in front of the thing, or in front of its way up or down.</summary>
    private List<ICover> FindCovers()
    {
        // The thing moves aside at once, and then falls or is lifted. So this box is at the new x, and includes the way up or down.
        var middle = new Vector2(_boxNow.Center.X + _offset.X, _boxNow.Center.Y + _offset.Y / 2);
        Vector2 size = _boxNow.Size.XY() + new Vector2(2 * Sight.HAIR_REACH); // people's hair is wider than their touch area
        size.Y += MathF.Abs(_offset.Y);
        Collider2D[] near = IBlockerExtensions.BoxCastForBlockers(middle, size, 0, _input.raycastLayerMask).Colliders;

        List<ICover> covers = [];
        foreach (Collider2D area in near)
        {
            var part = (Component)area.BlockerOf()!;
            bool isInterface = part.GameObject.Layer == LayerTable.UI; // such as a page that lies open until the child leaves the room
            if (isInterface) continue;
            if (part.GetComponent<IInput>() is not IBlocker owner) continue; // a zone that takes no touches
            if (!IsInFront(owner) || !_mayHide(part)) continue;
            covers.Add(owner is Draggable carried
                ? new CarriedCover(carried, area, _boxThere)
                : new FixedCover(owner, area, _boxThere, _drawnWith, _input));
        }
        return covers;
    }

    /// <summary>Whether something would be drawn in front of the thing, or would have the thing in it.</summary>
    private bool IsInFront(IBlocker other) =>
        _drawnWith.IsChildOf((Component)other) || IBlockerExtensions.ComesBefore(other.GetSortingGroup(), _drawnWith);

    /// <summary>
    /// Finds the pictures that the furniture around the thing has in front of it. They hide the thing even where a press on them does
    /// nothing: a stove, for example, can be touched only at its pipe.
    /// </summary>
    private SpriteRenderer[] FindFurniturePictures()
    {
        List<SpriteRenderer> pictures = WholeFurniture.Of(_drawnWith)?.GetComponentsBelow<SpriteRenderer>() ?? [];
        return [.. pictures.Where(IsInFrontOfThing)];

        bool IsInFrontOfThing(SpriteRenderer picture)
        {
            bool isSeenThrough = picture.GameObject.Layer == LayerTable.IGNORE_BOUNDS; // a beam of light, or the pages of an open book
            if (isSeenThrough || !picture.Bounds.Overlaps(_boxThere)) return false;
            return _mayHide(picture) && picture.IsDrawnOver(_drawnWith);
        }
    }

    /// <summary>Something in front of the thing that takes touches.</summary>
    private interface ICover
    {
        /// <summary>Whether this hides a spot of the thing.</summary>
        /// <param name="now">Where the spot is now.</param>
        /// <param name="there">Where the spot would be.</param>
        bool Hides(Vector2 now, Vector2 there);
    }

    /// <summary>A person, a pet or a toy in front of the thing. They hide the spots at which they are seen.</summary>
    /// <param name="owner">The person, pet or toy.</param>
    /// <param name="area">Their touch area.</param>
    /// <param name="boxThere">The box around the thing where it would be.</param>
    private sealed class CarriedCover(Draggable owner, Collider2D area, Bounds boxThere) : ICover
    {
        private Sight Look => field ??= new Sight(owner, boxThere);

        public bool Hides(Vector2 now, Vector2 there) => FallsPast(now, there) || Look.IsSeenAt(there);

        /// <summary>
        /// Whether a spot of the thing would fall past the owner and come to lie behind them. If the owner can hold things, as a person or
        /// a basket can, it would look as if they had caught the thing. Dolls don't count: they wear things, but hold none.
        /// </summary>
        private bool FallsPast(Vector2 now, Vector2 there)
        {
            Bounds box = area.Bounds;
            bool isInColumn = box.Min.X < there.X && there.X < box.Max.X;
            bool isOnWay = isInColumn && box.Min.Y < MathF.Max(now.Y, there.Y) && there.Y < box.Max.Y;
            return isOnWay && owner.GetComponentsBelow<Socket>().Exists(static socket => !socket.HasTag(SocketTagValues.Dolls));
        }
    }

    /// <summary>
    /// A part of furniture in front of the thing. It hides the spots at which a finger would touch it, and not the thing.
    /// </summary>
    /// <param name="owner">The part. Some have several touch areas, as a car has.</param>
    /// <param name="area">One of its touch areas.</param>
    /// <param name="boxThere">The box around the thing where it would be.</param>
    /// <param name="drawnWith">The group with which the thing would be drawn.</param>
    private sealed class FixedCover(IBlocker owner, Collider2D area, Bounds boxThere, SortingGroup drawnWith, InputManager input) : ICover
    {
        private Sight Look => field ??= new Sight(owner, boxThere);

        public bool Hides(Vector2 now, Vector2 there)
        {
            bool takesTouches = area.Contains(there) && !input.shouldIgnoreIInput.AnyTrue((IInput)owner, there);
            if (!takesTouches) return false;
            bool isAround = drawnWith.IsChildOf((Component)owner); // as a cupboard is around what stands in it
            return isAround ? Look.PaintsOver(drawnWith, there) : Look.IsSeenAt(there);
        }
    }
}

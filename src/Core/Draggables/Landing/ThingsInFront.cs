namespace Framework.Core;

/// <summary>
/// Finds all that would be in front of a thing if the thing were somewhere else, and tells which spots of the thing would be hidden there.
/// For example, a hand holds a toy over a shelf: "now" the toy is in the hand, and "there" it would lie on the shelf.
/// </summary>
/// <remarks>
/// This has to be fast, because it is asked about each spot of all that lies in furniture when a room is first built. So what takes long is
/// done only once it is needed.
/// </remarks>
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

    // Mostly not needed: behind a shut door, the covers hide all spots already.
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
        // The thing moves aside at once, and then falls or is lifted. So the box of its way is at the new x, and reaches from the old y to
        // the new one.
        var middleOfWay = new Vector2(_boxThere.Center.X, _boxNow.Center.Y + _offset.Y / 2);
        Vector2 sizeOfWay = _boxNow.Size.XY() + new Vector2(0, MathF.Abs(_offset.Y));
        Vector2 searched = sizeOfWay + new Vector2(2 * Sight.HAIR_REACH); // people's hair is wider than their touch area
        Collider2D[] near = IBlockerExtensions.BoxCastForBlockers(middleOfWay, searched, 0, _input.raycastLayerMask).Colliders;

        List<ICover> covers = [];
        foreach (Collider2D area in near)
        {
            var part = (Component)area.BlockerOf()!;
            bool isInterface = part.GameObject.Layer == LayerTable.UI; // such as a page that lies open until the child leaves the room
            if (isInterface) continue;
            if (part.GetComponent<IInput>() is not IBlocker owner) continue; // a zone that takes no touches
            if (!IsInFront(owner) || !_mayHide(part)) continue;
            covers.Add(owner is Draggable carried
                ? new CarriedCover(this, carried, area)
                : new FixedCover(this, owner, area));
        }
        return covers;
    }

    /// <summary>Whether something would be drawn in front of the thing, or is around the thing and may have its front there.</summary>
    private bool IsInFront(IBlocker other)
    {
        bool isAround = _drawnWith.IsChildOf((Component)other);
        return isAround || IBlockerExtensions.ComesBefore(other.GetSortingGroup(), _drawnWith);
    }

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

    /// <summary>
    /// A person, a pet or a toy in front of the thing. They hide the spots at which they are seen, and those that would fall past them as
    /// if into their arms.
    /// </summary>
    /// <param name="owner">The person, pet or toy.</param>
    /// <param name="area">Their touch area.</param>
    private sealed class CarriedCover(ThingsInFront search, Draggable owner, Collider2D area) : ICover
    {
        private Sight Look => field ??= new Sight(owner, search._boxThere);

        public bool Hides(Vector2 now, Vector2 there) => FallsPast(now, there) || Look.IsSeenAt(there);

        /// <summary>
        /// Whether a spot of the thing would fall past the owner and come to lie behind them. If the owner can hold things, as a person or
        /// a basket can, it would look as if they had caught the thing. Dolls don't count: they wear things, but hold none.
        /// </summary>
        private bool FallsPast(Vector2 now, Vector2 there)
        {
            Bounds box = area.Bounds;
            bool isInColumn = box.Min.X < there.X && there.X < box.Max.X;
            if (!isInColumn) return false;
            bool isOnWay = box.Min.Y < MathF.Max(now.Y, there.Y) && there.Y < box.Max.Y; // all between the two heights is the way
            return isOnWay && owner.GetComponentsBelow<Socket>().Exists(static socket => !socket.HasTag(SocketTagValues.Dolls));
        }
    }

    /// <summary>
    /// A part of furniture in front of the thing. It hides the spots at which a finger would touch it, and not the thing.
    /// </summary>
    /// <param name="owner">The part. Some have several touch areas, as a car has.</param>
    /// <param name="area">One of its touch areas.</param>
    private sealed class FixedCover(ThingsInFront search, IBlocker owner, Collider2D area) : ICover
    {
        private Sight Look => field ??= new Sight(owner, search._boxThere);

        public bool Hides(Vector2 now, Vector2 there)
        {
            if (!area.Contains(there)) return false;
            bool ignoresTouches = search._input.shouldIgnoreIInput.AnyTrue((IInput)owner, there);
            if (ignoresTouches) return false;
            bool isAround = search._drawnWith.IsChildOf((Component)owner); // as a cupboard is around what stands in it
            return isAround ? Look.PaintsOver(search._drawnWith, there) : Look.IsSeenAt(there);
        }
    }
}

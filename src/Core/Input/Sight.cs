namespace Framework.Core;

/// <summary>
/// Tells what a child sees of one thing in a small area, such as the one under a fingertip. <see cref="Aim"/> compares several things by
/// this, to find out which one a finger means.
/// </summary>
/// <remarks>
/// These questions can be asked about a point:
/// <list type="bullet">
/// <item><see cref="IsSeenAt"/>: does the thing have a picture there?</item>
/// <item><see cref="IsTouchedAt"/>: would a finger touch it there, even if it isn't seen?</item>
/// <item><see cref="IsFramedAt"/>: is a picture of it around the point, perhaps with a hole there?</item>
/// <item><see cref="HasGapAt"/>: does the child see something else through it there?</item>
/// <item><see cref="IsPaintedOver"/>: is another thing drawn over it there?</item>
/// </list>
/// </remarks>
internal sealed partial class Sight
{
    public const float FINGERTIP_RADIUS = 0.135f; // units

    /// <summary>How far people's hair may reach beyond their touch area, in units.</summary>
    public const float HAIR_REACH = 0.5f;

    private const float HAND_AREA = 1.4f; // square units: anything that is larger than a hand is just as easy to hit
    private const float GAP_REACH = 0.6f; // units from the middle of a gap to the pictures on both sides
    private const float SEARCH_STEP = 0.05f; // units between two points at which a picture is looked for

    private static readonly Vector2[] _axes = [Vector2.UnitX, Vector2.UnitY];

    private readonly Collider2D? _touchArea;
    private readonly Bounds _touchBox; // around the touch area
    private readonly Bounds _region; // the area that is looked at
    private readonly bool _isPerson;

    // Whether the thing's pictures count beyond its touch area, too. They do for all that is free, and for toys in a hand or any other
    // socket. They don't for people in a socket, because their hair would cover the place where they sit or hide. Nor do they for worn
    // clothes, which would cover their wearer.
    private readonly bool _countsBeyondTouchArea;

    private readonly List<SpriteRenderer> _pictures = []; // those that overlap the touch area, for questions about the whole thing
    private readonly List<SpriteRenderer> _picturesInRegion = []; // for questions about a point, which always lies in the region

    /// <summary>Looks at a thing in the area under a fingertip.</summary>
    /// <param name="finger">The middle of the fingertip.</param>
    public Sight(IBlocker thing, Vector2 finger)
        : this(thing, new Bounds(new Vector3(finger, 0), new Vector3(2 * FINGERTIP_RADIUS)))
    {
    }

    /// <param name="region">The area to look at. The points in all later questions must lie in it.</param>
    public Sight(IBlocker thing, Bounds region)
    {
        Thing = thing;
        _touchArea = thing.GetCollider().OrNone();
        if (_touchArea is null || thing is not Component whole) return; // nothing is seen of such a thing anywhere

        _touchBox = _touchArea.Bounds;
        _region = region;
        _isPerson = whole.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE;
        Socket? holder = whole.Transform.Parent?.GetComponent<Socket>();
        bool isHeldThing = !_isPerson && thing is Draggable { IsWorn: false };
        _countsBeyondTouchArea = holder is null || isHeldThing;
        _coveredFace = FindCoveredFace(holder);
        _collaredBody = FindCollaredBody(holder);
        FindPictures(whole.Transform);
    }

    public IBlocker Thing { get; }

    public IInput Target => (IInput)Thing;

    /// <summary>Whether any part of the thing lies in the region.</summary>
    public bool IsNear => _picturesInRegion.Count > 0 || _touchBox.Overlaps(_region);

    /// <summary>The size of the box around the touch area, in square units.</summary>
    public float TouchBoxSize => _touchBox.Size.X * _touchBox.Size.Y;

    /// <summary>How much the child sees of the whole thing, in square units; at most <see cref="HAND_AREA"/>.</summary>
    public float VisibleSize
    {
        get
        {
            if (field <= 0) field = MeasureVisibleSize(); // only now, because this takes time
            return field;
        }
    }

    private bool CanBeCarried => Thing is Draggable;

    /// <summary>Whether the thing has a picture at this point. If it has no pictures at all, its touch area counts instead.</summary>
    /// <remarks>
    /// Beyond its touch area, a fixed thing doesn't count as seen, so a finger there means anything else first. <see cref="IsTouchedAt"/>
    /// still finds the fixed thing there.
    /// </remarks>
    public bool IsSeenAt(Vector2 point)
    {
        if (_pictures.Count == 0) return _touchArea?.Contains(point) == true;
        bool countsHere = _touchBox.Contains(point) || (CanBeCarried && _countsBeyondTouchArea);
        return countsHere && HasPictureAt(point);
    }

    /// <summary>Whether the thing can be touched at this point, though the child may not see it there.</summary>
    public bool IsTouchedAt(Vector2 point) =>
        _touchArea?.Contains(point) == true || (_countsBeyondTouchArea && HasPictureAt(point));

    /// <summary>Whether one of the others is drawn over the thing at this point. A thing without pictures can't be drawn over.</summary>
    public bool IsPaintedOver(Sight[] others, Vector2 point) =>
        _pictures.Count > 0 && Array.Exists(others, other => other.PaintsOver((Component)Thing, point));

    /// <summary>Whether this thing hides another one at this point.</summary>
    public bool PaintsOver(Component other, Vector2 point) =>
        _picturesInRegion.Exists(picture => picture.IsDrawnOver(other) && picture.IsOpaqueAt(point));

    /// <summary>Whether a picture of the thing is around this point, though it may have a hole there.</summary>
    public bool IsFramedAt(Vector2 point) => _picturesInRegion.Exists(picture => picture.Bounds.Contains(point));

    /// <summary>Whether this is a toy with a gap at this point, through which the child sees something fixed.</summary>
    /// <param name="behind">What is seen there. It must be larger than the toy, so that a finger can still reach it beside the toy.</param>
    public bool HasGapAt(Vector2 point, Sight behind)
    {
        bool isToy = CanBeCarried && !_isPerson;
        bool isLargerFixedThingBehind = !behind.CanBeCarried && behind.TouchBoxSize > TouchBoxSize;
        if (!isToy || !isLargerFixedThingBehind || _touchArea?.Contains(point) != true) return false;
        bool isInFront = Thing.ComesBefore(behind.Thing) && !behind.PaintsOver((Component)Thing, point);
        return isInFront && HasPicturesOnBothSidesOf(point);
    }

    /// <summary>Whether this thing is a fixed part of the other one, or of the same piece of furniture.</summary>
    public bool IsPartOf(Sight other)
    {
        if (CanBeCarried) return false;
        Transform whole = ((Component)other.Thing).Transform;

        // The parent of a fixed thing is its furniture. But a parent without a parent of its own is the whole room.
        bool isPartOfFurniture = !other.CanBeCarried && whole.Parent is { Parent: not null };
        if (isPartOfFurniture) whole = whole.Parent!;
        return ((Component)Thing).IsChildOf(whole);
    }

    /// <summary>Whether the thing has pictures both to the left and right of a point, or both above and below.</summary>
    private bool HasPicturesOnBothSidesOf(Vector2 point) =>
        Array.Exists(_axes, axis => HasPictureTowards(axis, point) && HasPictureTowards(-axis, point));

    private bool HasPictureTowards(Vector2 direction, Vector2 point)
    {
        for (float distance = SEARCH_STEP; distance <= GAP_REACH; distance += SEARCH_STEP)
        {
            if (_pictures.Exists(picture => picture.IsSolidAt(point + distance * direction))) return true;
        }
        return false;
    }

    private bool HasPictureAt(Vector2 point) => _picturesInRegion.Exists(picture => picture.IsSolidAt(point));

    private float MeasureVisibleSize()
    {
        float size = 0;
        foreach (SpriteRenderer picture in _pictures)
        {
            size += picture.SolidArea;
            if (size >= HAND_AREA) return HAND_AREA; // measuring a picture takes time, so this stops early
        }
        return MathF.Min(HAND_AREA, size > 0 ? size : TouchBoxSize);
    }

    /// <summary>Collects the pictures of an object and its parts. Parts that are things of their own are left out.</summary>
    private void FindPictures(Transform part)
    {
        // The renderer of a worn outfit is switched off, because the wearer's body shows the outfit.
        if (part.GetComponent<SpriteRenderer>() is { Sprite: not null, IsEnabled: true } picture)
        {
            if (picture.Bounds.Overlaps(_touchBox)) _pictures.Add(picture);
            if (picture.Bounds.Overlaps(_region)) _picturesInRegion.Add(picture);
        }
        for (int i = 0; i < part.ChildCount; i++)
        {
            Transform child = part.GetChild(i);
            bool isLight = child.GameObject.Layer == LayerTable.IGNORE_BOUNDS; // such as a beam, or a glint on glass
            if (child.GameObject.IsActiveSelf && !isLight && !TakesTouches(child)) FindPictures(child);
        }
    }

    /// <summary>
    /// Whether a part can be touched by itself now. If not, it belongs to the whole thing, as the locked door of a car does, or the ice
    /// that no finger can take off its cone.
    /// </summary>
    private static bool TakesTouches(Transform part)
    {
        if (part.GetComponent<IInput>() is not IBlocker thing || !thing.IsValidBlocker()) return false;
        bool hasTouchArea = thing.GetCollider().OrNone() is { IsActiveAndEnabled: true };
        return hasTouchArea && part.GetComponent<Rigidbody2D>() is not { IsSimulated: false };
    }
}

using Framework.Extensions;

namespace Framework.Core;

/// <summary>What a child sees of one thing in a small area, such as that under a fingertip.</summary>
internal sealed class Sight
{
    public const float FINGERTIP_RADIUS = 0.135f; // units

    /// <summary>How far people's hair may reach beyond their touch area, in units.</summary>
    public const float HAIR_REACH = 0.5f;

    private const float LARGEST_SIZE = 1.4f; // square units, as a hand: anything larger is just as easy to hit
    private const float GAP_REACH = 0.6f; // units from the middle of a gap to the pictures on both sides
    private const float STEP = 0.05f; // units between two points at which a picture is looked for
    private const float HALF_NOSE_WIDTH = 0.18f; // units on a face, whose pupils are 0.54 apart
    private const float LOWER_END_SHARE = 1 / 3f; // of the height of what hangs down from a neck

    private static readonly Vector2[] _axes = [Vector2.UnitX, Vector2.UnitY];

    private readonly Collider2D? _touchArea;
    private readonly Bounds _touchBox;
    private readonly Bounds _region; // holds all the points that are asked about
    private readonly bool _isPerson;
    private readonly Transform? _coveredFace; // of whoever wears the thing before the face
    private readonly Bounds? _collaredBody; // of the animal or the doll that has the thing round its neck

    // Whether the thing's pictures count beyond its touch area, too. Not so with people who sit or hide somewhere, whose hair would cover
    // that place, nor with worn clothes, which would cover their wearer.
    private readonly bool _countsBeyondTouchArea;

    private readonly List<SpriteRenderer> _pictures = []; // those that overlap the touch area
    private readonly List<SpriteRenderer> _picturesInRegion = [];

    /// <param name="thing">The thing to look at.</param>
    /// <param name="finger">The middle of the fingertip.</param>
    public Sight(IBlocker thing, Vector2 finger)
        : this(thing, new Bounds(new Vector3(finger, 0), new Vector3(2 * FINGERTIP_RADIUS)))
    {
    }

    /// <param name="thing">The thing to look at.</param>
    /// <param name="region">Holds all the points that are asked about.</param>
    public Sight(IBlocker thing, Bounds region)
    {
        Thing = thing;
        _touchArea = thing.GetCollider().OrNone();
        if (_touchArea is null || thing is not Component whole) return;

        _touchBox = _touchArea.Bounds;
        _region = region;
        _isPerson = whole.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE;
        Socket? holder = whole.Transform.Parent?.GetComponent<Socket>();
        _countsBeyondTouchArea = holder is null || (!_isPerson && thing is Draggable { IsWorn: false });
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

    /// <summary>How much the child sees of the thing, in square units; at most <see cref="LARGEST_SIZE"/>.</summary>
    public float VisibleSize => field > 0 ? field : field = MeasureVisibleSize();

    private bool IsToy => Thing is Draggable;

    /// <summary>Whether the thing has a picture at this point. If it has no pictures at all, its touch area counts instead.</summary>
    public bool IsSeenAt(Vector2 point)
    {
        if (_pictures.Count == 0) return _touchArea?.Contains(point) == true;
        return (_touchBox.Contains(point) || (IsToy && _countsBeyondTouchArea)) && HasPictureAt(point);
    }

    /// <summary>Whether the thing can be touched at this point, though the child may not see it there.</summary>
    public bool IsTouchedAt(Vector2 point) =>
        _touchArea?.Contains(point) == true || (_countsBeyondTouchArea && HasPictureAt(point));

    /// <summary>Whether one of the others is drawn over the thing at this point. A thing without pictures cannot be drawn over.</summary>
    public bool IsPaintedOver(Sight[] others, Vector2 point) =>
        _pictures.Count > 0 && Array.Exists(others, other => other.PaintsOver((Component)Thing, point));

    /// <summary>Whether this thing hides the other one at this point.</summary>
    public bool PaintsOver(Component other, Vector2 point) =>
        _picturesInRegion.Exists(picture => picture.IsOver(other) && picture.IsOpaqueAt(point));

    /// <summary>Whether a picture of the thing is around this point, though it may have a hole there.</summary>
    public bool IsFramedAt(Vector2 point) => _picturesInRegion.Exists(picture => picture.Bounds.Contains(point));

    /// <summary>
    /// Whether the thing lies before a fixed one, and that is seen through a gap in it at this point. The fixed thing must be the larger
    /// one, so that a finger can still reach it beside this thing.
    /// </summary>
    public bool HasGapAt(Vector2 point, Sight behind) =>
        IsToy && !_isPerson && !behind.IsToy &&
        TouchBoxSize < behind.TouchBoxSize && _touchArea?.Contains(point) == true &&
        Thing.ComesBefore(behind.Thing) && !behind.PaintsOver((Component)Thing, point) &&
        HasPicturesOnBothSidesOf(point);

    /// <summary>Whether somebody wears the thing, and the finger means them and not the thing.</summary>
    public bool IsLeftToWearer(Vector2 finger) => MeansFaceBehind(finger) || MeansCollaredBody(finger);

    /// <summary>Whether this thing is a fixed part of the other one, or of the same furniture.</summary>
    public bool IsPartOf(Sight other)
    {
        Transform whole = ((Component)other.Thing).Transform;
        if (!other.IsToy && whole.Parent is { Parent: not null } furniture) whole = furniture;
        return !IsToy && ((Component)Thing).IsChildOf(whole);
    }

    private static Transform? FindCoveredFace(Socket? holder)
    {
        bool isOnFace = holder?.HasTag(SocketTagValues.CHARACTER_FACE) == true && holder.GetComponentAbove<CharacterFace>() is not null;
        return isOnFace ? holder!.Transform : null;
    }

    private static Bounds? FindCollaredBody(Socket? holder)
    {
        if (holder?.HasTag(SocketTagValues.CHARACTER_NECK) != true) return null;
        if (holder.GetComponentAbove<Draggable>() is not { } wearer) return null;
        bool isPerson = wearer.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE;
        return isPerson ? null : wearer.draggableCollider.OrNone()?.Bounds;
    }

    // A finger between the eyes, or beside what is worn before them, means the face.
    private bool MeansFaceBehind(Vector2 finger)
    {
        if (_coveredFace is null) return false;
        bool isBetweenEyes = MathF.Abs(_coveredFace.ToLocal(finger).X) < HALF_NOSE_WIDTH;
        return isBetweenEyes || !(HasPictureAt(finger) || HasPicturesOnBothSidesOf(finger));
    }

    // A finger on an animal or a doll means the animal, even if it is on the thing round its neck. That is only taken off by its lower end,
    // or where it hangs beside the body.
    private bool MeansCollaredBody(Vector2 finger) =>
        _collaredBody?.Overlaps(_region) == true && !_pictures.Exists(picture => IsAtLowerEnd(finger, picture));

    private static bool IsAtLowerEnd(Vector2 finger, SpriteRenderer picture)
    {
        float top = picture.Bounds.Min.Y + LOWER_END_SHARE * picture.Bounds.Size.Y;
        Vector2 justAbove = finger + STEP * Vector2.UnitY; // the finger itself hides the last bit of the end
        return finger.Y < top && picture.IsSolidAt(justAbove);
    }

    private bool HasPicturesOnBothSidesOf(Vector2 point) =>
        Array.Exists(_axes, axis => HasPictureTowards(axis, point) && HasPictureTowards(-axis, point));

    private bool HasPictureTowards(Vector2 direction, Vector2 point)
    {
        for (float distance = STEP; distance <= GAP_REACH; distance += STEP)
        {
            if (_pictures.Exists(picture => picture.IsSolidAt(point + distance * direction))) return true;
        }
        return false;
    }

    private bool HasPictureAt(Vector2 point) => _picturesInRegion.Exists(picture => picture.IsSolidAt(point));

    private float MeasureVisibleSize()
    {
        float size = 0;
        for (int i = 0; i < _pictures.Count && size < LARGEST_SIZE; i++) size += _pictures[i].SolidSize;
        return MathF.Min(LARGEST_SIZE, size > 0 ? size : TouchBoxSize);
    }

    // Collects the pictures of an object and its parts, without those parts that are things of their own.
    private void FindPictures(Transform part)
    {
        // The renderer of a worn outfit is off: the body that wears it shows it.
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

    // A part that cannot be touched now belongs to the whole: the locked door of a car, or the ice that no finger takes off its cone.
    private static bool TakesTouches(Transform part) => part.GetComponent<IInput>() is IBlocker thing && thing.IsValidBlocker() &&
        thing.GetCollider().OrNone() is { IsActiveAndEnabled: true } && part.GetComponent<Rigidbody2D>() is not { IsSimulated: false };
}

using Framework.Extensions;

namespace Framework.Core;

/// <summary>What a child sees of a thing under a finger, or in a small area.</summary>
internal sealed class Sight
{
    /// <summary>In units: from a fingertip's middle to its edge, and how far beside somebody's touch area their hair may reach.</summary>
    public const float FINGERTIP = 0.135f;
    public const float HAIR = 0.5f;

    private const float LARGE = 1.4f; // square units: what is larger than a hand is as easy to hit
    private const float HALF_A_GAP = 0.6f; // units
    private const float STEP = 0.05f; // units
    private const float HALF_A_NOSE = 0.18f; // units of a face: the pupils are 0.54 apart
    private const float END = 1 / 3f; // of what hangs down from a neck

    private static readonly Vector2[] _across = [Vector2.UnitX, Vector2.UnitY];

    private readonly Collider2D? _area;
    private readonly Bounds _box;
    private readonly Bounds _around;
    private readonly bool _isPerson;
    private readonly Transform? _face; // of whoever wears it before that
    private readonly Bounds? _body; // of the animal or the doll that has it about its neck
    private readonly bool _isFree; // or hair beside the touch area would hide what somebody sits or hides in, and a coat its wearer
    private readonly List<SpriteRenderer> _pictures = [];
    private readonly List<SpriteRenderer> _near = [];

    public Sight(IBlocker thing, Vector2 finger) : this(thing, new Bounds(new Vector3(finger, 0), new Vector3(2 * FINGERTIP))) { }

    /// <param name="around">All the points that it will be asked about.</param>
    public Sight(IBlocker thing, Bounds around)
    {
        Thing = thing;
        _area = thing.GetCollider().OrNone();
        if (_area is null || thing is not Component whole) return;
        _box = _area.Bounds;
        _around = around;
        _isPerson = whole.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE;
        Socket? place = whole.Transform.Parent?.GetComponent<Socket>();
        _isFree = place is null || (!_isPerson && thing is Draggable { IsWorn: false });
        _face = place?.HasTag(SocketTagValues.CHARACTER_FACE) == true && place.GetComponentAbove<CharacterFace>() is not null
            ? place.Transform
            : null;
        if (place?.HasTag(SocketTagValues.CHARACTER_NECK) == true &&
            place.GetComponentAbove<Draggable>() is { GameObject.Layer: not LayerTable.CHARACTER_INTERACTIVE } animal)
            _body = animal.draggableCollider.OrNone()?.Bounds;
        FindPictures(whole.Transform);
    }

    public IBlocker Thing { get; }

    public IInput Target => (IInput)Thing;

    public bool IsNear => _near.Count > 0 || _box.Overlaps(_around);

    /// <summary>Of the box around its touch area, in square units.</summary>
    public float Area => _box.Size.X * _box.Size.Y;

    /// <summary>In square units, without what is clear in its pictures.</summary>
    public float Size => field > 0 ? field : field = Measure();

    private bool IsToy => Thing is Draggable;

    /// <summary>Whether a picture of its own is there; of what has none, its touch area.</summary>
    public bool IsSeenAt(Vector2 point) => _pictures.Count == 0
        ? _area?.Contains(point) == true
        : (_box.Contains(point) || (IsToy && _isFree)) && IsOnPicture(point);

    public bool IsFeltAt(Vector2 point) => _area?.Contains(point) == true || (_isFree && IsOnPicture(point));

    /// <summary>Whether another is drawn over it there. A bare touch area is not drawn, and so never painted over.</summary>
    public bool IsPaintedOver(Sight[] others, Vector2 point) =>
        _pictures.Count > 0 && Array.Exists(others, other => other.PaintsOver((Component)Thing, point));

    /// <summary>Whether a picture of its own is drawn over the other there.</summary>
    public bool PaintsOver(Component other, Vector2 point) => _near.Exists(picture => picture.IsOver(other) && picture.IsOpaqueAt(point));

    /// <summary>Whether a picture of its own is around that point, though it may have a hole there.</summary>
    public bool IsFramedAt(Vector2 point) => _near.Exists(picture => picture.Bounds.Contains(point));

    /// <summary>Whether it lies before the other, and has a gap there. That one must be larger: it can be hit beside it, too.</summary>
    public bool HasGapAt(Vector2 point, Sight behind) =>
        IsToy && !_isPerson && !behind.IsToy && Area < behind.Area && _area?.Contains(point) == true &&
        Thing.ComesBefore(behind.Thing) && !behind.PaintsOver((Component)Thing, point) &&
        IsAround(point);

    /// <summary>
    /// Whether it is worn before somebody's face, and the finger is beside it or between the eyes: there, people are grabbed themselves.
    /// </summary>
    public bool LeavesFaceTo(Vector2 finger) =>
        _face is not null && (MathF.Abs(_face.ToLocal(finger).X) < HALF_A_NOSE || !(IsOnPicture(finger) || IsAround(finger)));

    /// <summary>
    /// Whether an animal or a doll has it about its neck, and is grabbed by that. It is taken off where it hangs beside them, or by its
    /// lower end, of which a finger hides the last bit.
    /// </summary>
    public bool LeavesNeckTo(Vector2 finger) => _body?.Overlaps(_around) == true && !_pictures.Exists(picture =>
        finger.Y < picture.Bounds.Min.Y + END * picture.Bounds.Size.Y && picture.IsSolidAt(finger + STEP * Vector2.UnitY));

    /// <summary>Whether it is fixed to the other, or to the same furniture.</summary>
    public bool IsPartOf(Sight other)
    {
        Transform whole = ((Component)other.Thing).Transform;
        if (!other.IsToy && whole.Parent is { Parent: not null } furniture) whole = furniture;
        return !IsToy && ((Component)Thing).IsChildOf(whole);
    }

    private bool IsAround(Vector2 point) => Array.Exists(_across, way => ShowsNear(point, way) && ShowsNear(point, -way));

    private bool ShowsNear(Vector2 point, Vector2 way)
    {
        for (float far = STEP; far <= HALF_A_GAP; far += STEP)
        {
            if (_pictures.Exists(picture => picture.IsSolidAt(point + far * way))) return true;
        }
        return false;
    }

    private bool IsOnPicture(Vector2 point) => _near.Exists(picture => picture.IsSolidAt(point));

    private float Measure()
    {
        float size = 0;
        for (int i = 0; i < _pictures.Count && size < LARGE; i++) size += _pictures[i].SolidSize;
        return MathF.Min(LARGE, size > 0 ? size : Area);
    }

    // A part that takes touches itself is a thing of its own.
    private void FindPictures(Transform whole)
    {
        // An outfit is shown by the body that wears it.
        if (whole.GetComponent<SpriteRenderer>() is { Sprite: not null, IsEnabled: true } picture)
        {
            if (picture.Bounds.Overlaps(_box)) _pictures.Add(picture);
            if (picture.Bounds.Overlaps(_around)) _near.Add(picture);
        }
        for (int i = 0; i < whole.ChildCount; i++)
        {
            Transform child = whole.GetChild(i);
            if (child.GameObject is { IsActiveSelf: false } or { Layer: LayerTable.IGNORE_BOUNDS }) continue; // a beam, a glint on glass
            if (!TakesTouches(child)) FindPictures(child);
        }
    }

    // A door that is locked for now is only a part of the car, and the ice that no finger takes off its cone one of the cone.
    private static bool TakesTouches(Transform part) => part.GetComponent<IInput>() is IBlocker thing && thing.IsValidBlocker() &&
        thing.GetCollider().OrNone() is { IsActiveAndEnabled: true } && part.GetComponent<Rigidbody2D>() is not { IsSimulated: false };
}

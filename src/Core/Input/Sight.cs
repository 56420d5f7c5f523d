namespace Framework.Core;

/// <summary>What a child sees of a thing near a point.</summary>
internal sealed class Sight
{
    /// <summary>In units: so far around the point pictures are looked at, and hair reaches no further beside somebody's touch area.</summary>
    public const float AROUND = 0.5f;

    private const float SMALL = 1.01f * ReachGuard.FINGERTIP;

    private readonly IBlocker _thing;
    private readonly Collider2D? _area;
    private readonly List<SpriteRenderer> _pictures = [];
    private Rect _box;
    private bool _isInTheOpen;

    public Sight(IBlocker thing, Vector2 point)
    {
        (_thing, _area) = (thing, thing.GetCollider().OrNone());
        if (_area is null || thing is not Component part) return;
        _box = Rect.FromCorners(_area.Bounds.Min.XY(), _area.Bounds.Max.XY());
        FindPictures(part.Transform, point);
    }

    public IInput Target => (IInput)_thing;

    public bool IsToy => _thing is Draggable;

    /// <summary>In units, were its touch area a square.</summary>
    public float Width => MathF.Sqrt(_box.Width * _box.Height);

    /// <summary>Whether a picture of its own is there; of what has none near, its touch area.</summary>
    public bool IsSeenAt(Vector2 point) => _pictures.Count == 0
        ? _area?.Contains(point) == true
        : (_box.Contains(point) || (_isInTheOpen && point.Y > _box.Center.Y)) && _pictures.Exists(picture => picture.IsSolidAt(point));

    /// <summary>Whether its touch area is there. Of things to carry, only small ones are felt beside their pictures.</summary>
    public bool IsFeltAt(Vector2 point) => (!IsToy || MathF.Min(_box.Width, _box.Height) <= SMALL) && _area?.Contains(point) == true;

    /// <summary>Whether it is fixed to the other, or to the same furniture.</summary>
    public bool IsPartOf(Sight other)
    {
        Transform whole = ((Component)other._thing).Transform;
        if (!other.IsToy && whole.Parent is { Parent: not null } furniture) whole = furniture;
        return ((Component)_thing).IsChildOf(whole);
    }

    public bool IsThereAt(Vector2 point) => IsFeltAt(point) || IsSeenAt(point);

    /// <summary>
    /// People's areas are no wider than their heads, so that they can stand close together. Beside that they are seen by their hair,
    /// but not while furniture hides their middle.
    /// </summary>
    public void LookAround(Vector2 finger, List<Sight> inFront)
    {
        var middle = new Vector2(_box.Center.X, Math.Clamp(finger.Y, _box.Min.Y, _box.Max.Y));
        _isInTheOpen = !inFront.Exists(thing => !thing.IsToy && thing.IsSeenAt(middle));
    }

    // A part that takes touches itself is a thing of its own.
    private void FindPictures(Transform whole, Vector2 point)
    {
        // An outfit is shown by the body that wears it.
        if (whole.GetComponent<SpriteRenderer>() is { Sprite: not null } picture && (picture.IsEnabled || !IsToy))
        {
            Bounds box = picture.Bounds;
            if (Vector2.Distance(point, Vector2.Clamp(point, box.Min.XY(), box.Max.XY())) < AROUND) _pictures.Add(picture);
        }
        for (int i = 0; i < whole.ChildCount; i++)
        {
            Transform child = whole.GetChild(i);
            if (child.GameObject is { IsActiveSelf: false } or { Layer: LayerTable.IGNORE_BOUNDS }) continue; // a beam, a glint on glass
            if (child.GetComponent<IInput>() is not IBlocker part || !part.IsValidBlocker()) FindPictures(child, point);
        }
    }
}

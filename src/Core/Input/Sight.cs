namespace Framework.Core;

/// <summary>What a child sees of a thing near a point.</summary>
internal sealed class Sight
{
    /// <summary>In units: so far beside somebody's touch area their hair may reach, and so far around the point pictures are looked at.</summary>
    public const float AROUND = 0.5f;

    private const float SMALL = 1.01f * ReachGuard.FINGERTIP;

    private readonly Collider2D? _area;
    private readonly List<SpriteRenderer> _pictures = [];
    private Rect _box, _hair;

    public Sight(IBlocker thing, Vector2 point)
    {
        (Thing, _area) = (thing, thing.GetCollider().OrNone());
        if (_area is null || thing is not Component part) return;
        _box = Rect.FromCorners(_area.Bounds.Min.XY(), _area.Bounds.Max.XY());
        FindPictures(part.Transform, point);
    }

    public IBlocker Thing { get; }

    public bool IsToy => Thing is Draggable;

    /// <summary>Of its touch area, in square units.</summary>
    public float Size => _box.Width * _box.Height;

    /// <summary>Whether a picture of its own is there; of what has none near, its touch area.</summary>
    public bool IsSeenAt(Vector2 point) => _pictures.Count == 0
        ? _area?.Contains(point) == true
        : (_box.Contains(point) || _hair.Contains(point)) && _pictures.Exists(picture => picture.IsSolidAt(point));

    /// <summary>Whether its touch area is there. Of things to carry, only small ones are felt beside their pictures.</summary>
    public bool IsFeltAt(Vector2 point) => (!IsToy || MathF.Min(_box.Width, _box.Height) <= SMALL) && _area?.Contains(point) == true;

    public bool IsThereAt(Vector2 point) => IsFeltAt(point) || IsSeenAt(point);

    /// <summary>
    /// People's areas are no wider than their heads, so that they can stand close together. Beside that they are seen by their hair, but
    /// not while furniture hides their middle.
    /// </summary>
    public void ShowHair(Vector2 finger, List<Sight> inFront)
    {
        var middle = new Vector2(_box.Center.X, Math.Clamp(finger.Y, _box.Min.Y, _box.Max.Y));
        if (inFront.Exists(thing => !thing.IsToy && thing.IsSeenAt(middle))) return;
        _hair = Rect.FromCorners(new Vector2(_box.Min.X - AROUND, _box.Center.Y), _box.Max + new Vector2(AROUND, 0));
    }

    // A part that takes touches itself is a thing of its own.
    private void FindPictures(Transform part, Vector2 point)
    {
        if (part.GetComponent<SpriteRenderer>() is { Sprite: not null } picture && (picture.IsEnabled || !IsToy)) // an outfit is shown by the body that wears it
        {
            Bounds box = picture.Bounds;
            if (Vector2.Distance(point, Vector2.Clamp(point, box.Min.XY(), box.Max.XY())) < AROUND) _pictures.Add(picture);
        }
        for (int i = 0; i < part.ChildCount; i++)
        {
            Transform child = part.GetChild(i);
            if (child.GameObject is { IsActiveSelf: false } or { Layer: LayerTable.IGNORE_BOUNDS }) continue; // a beam, a glint on glass
            if (child.GetComponent<IInput>() is null) FindPictures(child, point);
        }
    }
}

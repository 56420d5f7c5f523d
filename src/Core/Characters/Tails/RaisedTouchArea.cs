namespace Framework.Extensions;

/// <summary>Raises the area in which a finger finds somebody to where they float. Otherwise, it is where they would stand.</summary>
internal sealed class RaisedTouchArea(Draggable? floating)
{
    // Where the middle of the area is, in units from the person's position.
    private Vector2 _onGround;
    private Vector2? _afloat; // null while the area isn't raised

    private Collider2D? Area => floating?.draggableCollider.OrNone();

    /// <param name="height">Units above the place on the ground.</param>
    public void Raise(float height)
    {
        if (_afloat is not null || Area is not { } area) return;
        _onGround = area.Offset;
        _afloat = _onGround + new Vector2(0, height);
        area.Offset = _afloat.Value;
    }

    public void Lower()
    {
        bool isStillRaised = Area is { } area && area.Offset == _afloat; // a socket may have given the person another area meanwhile
        if (isStillRaised) Area!.Offset = _onGround;
        _afloat = null;
    }
}

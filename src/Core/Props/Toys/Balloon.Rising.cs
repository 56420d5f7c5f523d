namespace Framework.Extensions;

// How a balloon full of helium rises: indoors to the ceiling, outdoors until it is out of sight.
public partial class Balloon
{
    private const float HELIUM_GRAVITY_SCALE = 0;
    private const float INDOOR_SPEED = 0.6f; // units a second
    private const float OUTDOOR_SPEED = 1; // units a second
    private const float OUT_OF_SIGHT = 5; // units above the room
    private const float SUPPORT_OFFSET = 5; // units
    private const int FRONT_ORDER = 32000; // sorting order
    private const float SECONDS_UNTIL_IN_FRONT = 0.01f;

    private Tween? _rise;

    /// <summary>Draws the flying balloon in front of everything else.</summary>
    public void SetSortingOrder()
    {
        if (_socketHandler.InSocket || _isHeld) return;
        this.SetNullParent();
        _draggable.sortingGroup.OrNone()?.SortingOrder = FRONT_ORDER;
    }

    private void Rise()
    {
        if (_rooms?.CurrentRoom.OrNone() is not { } room) return;
        _draggable.ignoreGravity = true;
        _draggable.EndFall();
        _draggable.Rest();
        _body.GravityScale = HELIUM_GRAVITY_SCALE;

        // What the balloon would land with is far above it, so that it doesn't land on anything on its way.
        Collider2D support = _draggable.supportCollider;
        support.Offset = new Vector2(support.Offset.X, SUPPORT_OFFSET);
        CallLater(nameof(SetSortingOrder), SECONDS_UNTIL_IN_FRONT);

        StopFlying();
        if (room.environmentType == EnvironmentType.Indoors) RiseToCeiling(room);
        else RiseOutOfSight(room);
    }

    private void RiseToCeiling(Room room)
    {
        float heightAbovePivot = _draggable.draggableCollider.Bounds.Max.Y - Transform.Y;
        float y = room.UpperLimit - heightAbovePivot;
        _rise = Transform.TweenY(y, MathF.Abs(y - Transform.Y) / INDOOR_SPEED).Eased(Ease.OutBounce);
    }

    private void RiseOutOfSight(Room room)
    {
        float y = room.UpperLimit + OUT_OF_SIGHT;
        _rise = Transform.TweenY(y, MathF.Abs(y - Transform.Y) / OUTDOOR_SPEED).Eased(Ease.InSine).WhenComplete(FlyAway);
    }

    private void StopFlying() => _rise?.Kill();

    private void FlyAway()
    {
        ShowPictures(false);
        DestroyDraggable();
    }
}

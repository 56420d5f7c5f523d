namespace Framework.Extensions;

// How a balloon full of helium rises: indoors to the ceiling, outdoors until it is out of sight.
public partial class Balloon
{
    private const float HELIUM_GRAVITY_SCALE = 0;
    private const float INDOOR_SPEED = 0.6f; // units a second
    private const float OUTDOOR_SPEED = 1; // units a second
    private const float OUT_OF_SIGHT = 5; // units above the room
    private const float SUPPORT_OFFSET = 5; // units from the balloon up to its support collider while it flies
    private const int FRONT_ORDER = 32000; // sorting order
    private const float SECONDS_UNTIL_IN_FRONT = 0.01f;

    private Tween? _rise;

    /// <summary>
    /// Takes the flying balloon out of whatever it was in, and draws it in front of everything else. If somebody has caught the balloon
    /// meanwhile, nothing happens.
    /// </summary>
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

        // Things land with their support collider. That of a flying balloon is moved far up, so that the balloon lands on nothing. It comes
        // back when the colliders are calculated anew, as for an empty balloon.
        Collider2D support = _draggable.supportCollider;
        support.Offset = new Vector2(support.Offset.X, SUPPORT_OFFSET);

        // A balloon that was just let go may still be put into a socket in this frame. So the order is set a moment later.
        CallLater(nameof(SetSortingOrder), SECONDS_UNTIL_IN_FRONT);

        StopFlying();
        if (room.environmentType == EnvironmentType.Indoors) RiseToCeiling(room);
        else RiseOutOfSight(room);
    }

    private void RiseToCeiling(Room room)
    {
        float heightAbovePivot = _draggable.draggableCollider.Bounds.Max.Y - Transform.Y;
        _rise = RiseTo(room.UpperLimit - heightAbovePivot, INDOOR_SPEED).Eased(Ease.OutBounce);
    }

    private void RiseOutOfSight(Room room) =>
        _rise = RiseTo(room.UpperLimit + OUT_OF_SIGHT, OUTDOOR_SPEED).Eased(Ease.InSine).WhenComplete(FlyAway);

    private Tween RiseTo(float y, float speed) => Transform.TweenY(y, MathF.Abs(y - Transform.Y) / speed);

    private void StopFlying() => _rise?.Kill();

    private void FlyAway()
    {
        ShowPictures(false);
        DestroyDraggable();
    }
}

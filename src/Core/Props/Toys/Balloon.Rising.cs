namespace Framework.Extensions;

// With helium it flies: in a room up to the ceiling, outdoors away.
public partial class Balloon
{
    private const float INDOOR_SPEED = 0.6f; // units a second
    private const float OUTDOOR_SPEED = 1; // units a second
    private const float OUT_OF_SIGHT = 5; // units above the room
    private const float SUPPORT_ABOVE = 5; // units: on its way it must not land on anything
    private const int BEFORE_ALL_ELSE = 32000;
    private const float A_MOMENT = 0.01f; // seconds

    private Tween? risingTweener;
    private Tween? indoorRisingTweener;

    /// <summary>It flies before everything else.</summary>
    public void SetSortingOrder()
    {
        if (_socketHandler.InSocket || inPointer) return;
        this.SetNullParent();
        _draggable.sortingGroup.OrNone()?.SortingOrder = BEFORE_ALL_ELSE;
    }

    private void Rise()
    {
        if (_rooms?.CurrentRoom.OrNone() is not { } room) return;
        _draggable.ignoreGravity = true; // nor is it put down anywhere
        _draggable.EndFall();
        _draggable.Rest();
        _body.GravityScale = heliumGravityScale;
        Collider2D support = _draggable.supportCollider;
        support.Offset = new Vector2(support.Offset.X, SUPPORT_ABOVE);
        CallLater(nameof(SetSortingOrder), A_MOMENT);

        StopFlying();
        if (room.environmentType == EnvironmentType.Indoors)
        {
            float ceiling = room.UpperLimit - (_draggable.draggableCollider.Bounds.Max.Y - Transform.Y);
            indoorRisingTweener = Transform.TweenY(ceiling, MathF.Abs(ceiling - Transform.Y) / INDOOR_SPEED).Eased(Ease.OutBounce);
        }
        else
        {
            float height = room.UpperLimit + OUT_OF_SIGHT;
            risingTweener = Transform.TweenY(height, MathF.Abs(height - Transform.Y) / OUTDOOR_SPEED).Eased(Ease.InSine)
                .WhenComplete(FlyAway);
        }
    }

    private void StopFlying()
    {
        risingTweener?.Kill();
        indoorRisingTweener?.Kill();
    }

    private void FlyAway()
    {
        ShowPictures(false);
        DestroyDraggable();
    }
}

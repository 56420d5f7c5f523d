namespace Framework.Core;

/// <summary>A thing that a child can tap, pick up, carry in front of everything, and put down or let fall anywhere.</summary>
/// <remarks>
/// This file sets the thing up. What happens to it afterwards is in the files <c>Draggable.Finger</c>, <c>LettingGo</c>,
/// <c>PuttingBack</c>, <c>Falling</c>, <c>GoingAway</c>, <c>Respawn</c> and <c>Growing</c>, in this order.
/// </remarks>
[Saved]
public sealed partial class Draggable : DraggableBase
{
    private static readonly Vector2 _supportSize = new(0.1f, 0.2f); // units: the solid box at the foot, if content has given it no size

    private Rigidbody2D? Body => draggableRigidbody2D.OrNone();

    protected override void SetDefaults()
    {
        draggableCollider ??= this.GetComponentWhere<Collider2D>(collider => collider.IsTrigger)!;
        sortingGroup ??= GetComponent<SortingGroup>()!;
        if (supportCollider is null)
        {
            supportCollider = this.GetComponentWhere<Collider2D>(collider => !collider.IsTrigger)!;
            (supportCollider as BoxCollider2D)?.Size = _supportSize;
        }
        if (draggableRigidbody2D is null && GetComponent<Rigidbody2D>() is { } body)
        {
            draggableRigidbody2D = body;
            body.FreezeRotation = true;
            body.CollisionDetection = CollisionDetection2D.Continuous;
        }
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (originalParent is { HasIdentifier: false }) RememberHome();
        InitializePlacementModule();
    }

    protected override void Start()
    {
        base.Start();
        Placement.SetInitialPlacement();
    }

    protected override void WhenDisabled() => EndFall();

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        ReleaseRespawnModule();

        // No finger will let the thing go any more. Without this, a zone would wait for ever for the thing to leave.
        zones = Array.FindAll(zones, record => record.Zone is { IsActiveAndEnabled: true });
        if (isInHand) LeaveZones(DraggableEventData.CreateDraggableEventData(this), drop: false);
    }

    protected override void RoomManager_OnRoomBeforeSave(Room room)
    {
        FinishOwnTweens();
        base.RoomManager_OnRoomBeforeSave(room);
    }

    /// <summary>
    /// Frees a thing that has come from elsewhere from all that its holder there did to it: it can be touched, stands upright and has its
    /// own size.
    /// </summary>
    internal void BeFree()
    {
        // A holder that locks a thing also locks all that the thing carries.
        if (!IsEnabled) GetComponentsBelow<Draggable>(includeInactive: true).ForEach(locked => locked.IsEnabled = true);
        Transform.KillTweens();
        Transform.Angle = 0;
        Transform.LocalScale = Vector3.CopySign(Vector3.One, Transform.LocalScale); // a mirrored thing stays mirrored
        draggableCollider.OrNone()?.IsEnabled = true;
        supportCollider.OrNone()?.IsEnabled = true;
        Body?.IsSimulated = true;
    }

    /// <summary>Fits the touch area to the pictures, and the support to the bottom of the touch area.</summary>
    /// <param name="draggable">Whether the touch area is fitted.</param>
    /// <param name="support">Whether the support is fitted.</param>
    public void CalculateColliders(bool draggable = true, bool support = true)
    {
        if (draggable) WithPictureAtRest(() => ColliderFitting.FitToPictures(draggableCollider, this));
        if (support) ColliderFitting.FitSupport(supportCollider, draggableCollider);
    }
}

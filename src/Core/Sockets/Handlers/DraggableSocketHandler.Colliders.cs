using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core.Sockets;

// In a socket an item may be touched elsewhere than outside: a worn coat only by its collar.
public sealed partial class DraggableSocketHandler
{
    private const float NOT_RECORDED_BELOW = 0.01f;

    /// <summary>Gives the colliders what the entry's effects ask for, or takes that back.</summary>
    public void CalculateDraggableCollidersSize(SocketHandlerTagData? data, bool active)
    {
        if (data is null || Item == null) return;
        RecordColliders(); // an inactive item may be received before it was created
        originalColliderChanged = active;

        if (data[Effect.ColliderSize] is { } size) Resize(active ? size : originalDraggableColliderSize);
        if (data[Effect.ColliderOffset] is { } offset)
            draggable.draggableCollider.OrNone()?.Offset = active ? offset : originalDraggableColliderOffset;
        if (data[Effect.SupportOffset] is { } supportOffset)
            draggable.supportCollider.OrNone()?.Offset = active ? supportOffset : originalSupportColliderOffset;
    }

    // Only once: an item that is loaded in a socket has the colliders of that socket.
    private void RecordColliders()
    {
        Collider2D main = draggable.draggableCollider;
        if (originalDraggableColliderSize.X >= NOT_RECORDED_BELOW || originalColliderChanged || main == null) return;
        originalColliderIsCircle = main is CircleCollider2D;
        originalDraggableColliderSize = main switch
        {
            CircleCollider2D circle => new Vector2(circle.Radius, 0),
            BoxCollider2D box => box.Size,
            _ => default,
        };
        originalDraggableColliderOffset = main.Offset;
        originalSupportColliderOffset = draggable.supportCollider.OrNone()?.Offset ?? default;
    }

    private void Resize(Vector2 size)
    {
        if (draggable.draggableCollider is CircleCollider2D circle) circle.Radius = size.X;
        else if (draggable.draggableCollider is BoxCollider2D box) box.Size = size;
    }
}

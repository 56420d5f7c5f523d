using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core.Sockets;

// Changes the item's colliders while it is in a socket, if its entry for the socket says so. A coat that is worn, for example, can only be
// touched at its collar.
public sealed partial class DraggableSocketHandler
{
    private const float SMALLEST_COLLIDER = 0.01f; // units; a smaller size means that none has been recorded

    /// <summary>Gives the item the colliders that it has in a socket, or those that it has outside.</summary>
    /// <param name="data">The item's entry for the socket.</param>
    /// <param name="active">Whether the item is in the socket now.</param>
    public void CalculateDraggableCollidersSize(SocketHandlerTagData? data, bool active)
    {
        if (data is null || Item == null) return;
        RecordColliders(); // a socket may receive an inactive item, for which WhenCreated hasn't run yet
        originalColliderChanged = active;

        if (data[Effect.ColliderSize] is { } size) Resize(active ? size : originalDraggableColliderSize);
        if (data[Effect.ColliderOffset] is { } offset)
            draggable.draggableCollider.OrNone()?.Offset = active ? offset : originalDraggableColliderOffset;
        if (data[Effect.SupportOffset] is { } supportOffset)
            draggable.supportCollider.OrNone()?.Offset = active ? supportOffset : originalSupportColliderOffset;
    }

    /// <summary>Remembers the colliders that the item has outside sockets, unless they are known already or are changed now.</summary>
    private void RecordColliders()
    {
        Collider2D main = draggable.draggableCollider;
        bool areRecorded = originalDraggableColliderSize.X >= SMALLEST_COLLIDER;
        if (areRecorded || originalColliderChanged || main == null) return;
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

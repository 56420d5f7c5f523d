using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core.Sockets;

// Changes the item's colliders while it is in a socket, if its entry for the socket says so. A coat that is worn, for example, can only be
// touched at its collar.
public sealed partial class DraggableSocketHandler
{
    private const float SMALLEST_COLLIDER = 0.01f; // units

    private bool AreCollidersRecorded => originalDraggableColliderSize.X >= SMALLEST_COLLIDER;

    /// <summary>Gives the item the colliders that it has in a socket, or those that it has outside.</summary>
    /// <param name="data">The item's entry for the socket.</param>
    /// <param name="active">Whether the item is in the socket now.</param>
    public void CalculateDraggableCollidersSize(SocketHandlerTagData? data, bool active)
    {
        if (data is null || Item == null) return;
        RecordColliders(); // a socket may receive an inactive item, for which WhenCreated hasn't run yet
        originalColliderChanged = active;

        if (data[Effect.ColliderSize] is { } size) SetSize(Item.draggableCollider, active ? size : originalDraggableColliderSize);
        if (data[Effect.ColliderOffset] is { } offset)
            Item.draggableCollider.OrNone()?.Offset = active ? offset : originalDraggableColliderOffset;
        if (data[Effect.SupportOffset] is { } supportOffset)
            Item.supportCollider.OrNone()?.Offset = active ? supportOffset : originalSupportColliderOffset;
    }

    /// <summary>Records the colliders that the item has outside sockets, unless that has been done or a socket has changed them.</summary>
    private void RecordColliders()
    {
        Collider2D main = Item.draggableCollider;
        if (AreCollidersRecorded || originalColliderChanged || main == null) return;
        originalColliderIsCircle = main is CircleCollider2D;
        originalDraggableColliderSize = SizeOf(main);
        originalDraggableColliderOffset = main.Offset;
        originalSupportColliderOffset = Item.supportCollider.OrNone()?.Offset ?? default;
    }

    /// <summary>Returns the width and height of a box, or the radius of a circle as x. Other colliders always keep their size.</summary>
    private static Vector2 SizeOf(Collider2D collider) => collider switch
    {
        CircleCollider2D circle => new Vector2(circle.Radius, 0),
        BoxCollider2D box => box.Size,
        _ => default,
    };

    /// <param name="size">As <see cref="SizeOf"/> returns it.</param>
    private static void SetSize(Collider2D? collider, Vector2 size)
    {
        if (collider is CircleCollider2D circle) circle.Radius = size.X;
        else if (collider is BoxCollider2D box) box.Size = size;
    }
}

using SnapAxisMode = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Framework.Core.Sockets;

/// <summary>
/// Works out where in a socket an item is placed. The socket must have a snap point, which is
/// <see cref="ReceiveData.snapTransform"/>. All spots are those of the item's pivot, measured from there.
/// </summary>
/// <remarks>The snap point is the socket itself, unless a saved room names another. So the spots are positions in the socket.</remarks>
/// <param name="data">How the socket places the item.</param>
/// <param name="touching">What the item touches, or null if code puts the item into the socket from anywhere.</param>
internal sealed class SpotInSocket(DraggableSocketHandler handler, Socket socket, ReceiveData data, ZoneEventData? touching)
{
    private const float HEAP_HEIGHT = 0.9f; // units by which a small item may lie higher in furniture, as on a heap
    private const float HEAP_STEP = 0.05f; // units from one height that is tried to the next

    private readonly Draggable _item = handler.GetComponent<Draggable>()!;

    /// <summary>Returns whether a mode gives an item the same spot wherever it is let go.</summary>
    public static bool IsSameForAll(SnapAxisMode mode) =>
        mode is not (SnapAxisMode.None or SnapAxisMode.InsideCollider or SnapAxisMode.BaseInsideCollider);

    /// <summary>Finds the item's usual spot, wherever other items are.</summary>
    /// <param name="offsetX">Finds the spot for an item that is let go this many units further to the right.</param>
    public Vector2 FindUsual(float offsetX = 0)
    {
        Collider2D? receiving = touching is null ? socket.DefaultCollider : SocketPositionHandler.GetReceivingCollider(socket, touching);
        return SocketPositionHandler.CalculateDraggablePositionInSocket(
            _item, data, handler.overrideSnappingOffset, receiving, socket, aside: new Vector2(offsetX, 0));
    }

    /// <summary>
    /// Finds the item's usual spot. If the item would be hidden there, or would hide another one, finds a spot above or beside it.
    /// </summary>
    public Vector2 FindFree()
    {
        Vector2 spot = FindUsual();
        Vector2 usualPosition = data.snapTransform!.PositionXY + spot;
        spot.Y += FindHeightOnHeap(way: usualPosition - _item.Transform.PositionXY);

        bool isXFixed = IsSameForAll(data.snapAxisX); // the socket puts all its items at the same x
        if (isXFixed || !HidesAnother(spot)) return spot;
        return FindBeside(spot) ?? spot;
    }

    /// <summary>Finds the nearest spot at the same height where the item hides no other one, or null if there is none.</summary>
    private Vector2? FindBeside(Vector2 spot)
    {
        float? freeX = SideBySide.FindNearestSpot(spot.X, x => StaysAt(x) && !HidesAnother(spot with { X = x }));
        return freeX is { } x ? spot with { X = x } : null;

        // The socket moves an item that would stick out back in. Such an item gets another x than the one that was tried.
        bool StaysAt(float x) => SideBySide.Coincide(FindUsual(offsetX: x - spot.X).X, x);
    }

    /// <summary>Returns whether the item would lie exactly on another one.</summary>
    private bool HidesAnother(Vector2 spot) => socket.Elements.Any(other => other != handler && other != null &&
        SideBySide.Coincide(other.Transform.LocalXY.X, spot.X) && SideBySide.Coincide(other.Transform.LocalXY.Y, spot.Y));

    /// <summary>Finds how much higher a small item must lie in furniture, so that a finger can touch it over the rim.</summary>
    /// <param name="way">The way from where the item is to its usual spot.</param>
    private float FindHeightOnHeap(Vector2 way)
    {
        if (socket.disableElements) return 0; // no finger is to touch the item
        if (socket.GetComponentAbove<Draggable>() is not null) return 0; // the socket is on a person or in a thing, not in furniture
        if (_item.IsPerson) return 0; // people would float above their seat
        for (float height = 0; height < HEAP_HEIGHT; height += HEAP_STEP)
        {
            if (!_item.WouldBeHiddenIn(socket, way + new Vector2(0, height))) return height;
        }
        return 0; // the item is hidden at any height, as behind a shut door
    }
}

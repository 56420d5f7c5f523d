using SnapAxisMode = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Framework.Core.Sockets;

/// <summary>
/// Works out where in a socket an item comes to lie. All spots are measured from the socket's snap point, which is a point that content
/// sets.
/// </summary>
/// <param name="data">How the socket places the item.</param>
/// <param name="over">What the item touches, or null if it doesn't matter where the item is.</param>
internal sealed class SpotInSocket(DraggableSocketHandler item, Socket socket, ReceiveData data, ZoneEventData? over)
{
    private const float HEAP_HEIGHT = 0.9f; // units by which a small item may lie higher in furniture, as on a heap
    private const float HEAP_STEP = 0.05f; // units from one height that is tried to the next

    private readonly Draggable _thing = item.GetComponent<Draggable>()!;

    /// <summary>Returns whether a mode gives an item the same spot wherever it is let go.</summary>
    public static bool IsSameForAll(SnapAxisMode mode) =>
        mode is not (SnapAxisMode.None or SnapAxisMode.InsideCollider or SnapAxisMode.BaseInsideCollider);

    /// <summary>Finds the item's usual spot, wherever other items are.</summary>
    /// <param name="aside">Finds the spot as if the item were so far to the right of where it is, in units.</param>
    public Vector2 FindUsual(float aside = 0)
    {
        Collider2D? receiving = over is null ? socket.DefaultCollider : SocketPositionHandler.GetReceivingCollider(socket, over);
        return SocketPositionHandler.CalculateDraggablePositionInSocket(
            _thing, data, item.overrideSnappingOffset, receiving, socket, aside: new Vector2(aside, 0));
    }

    /// <summary>
    /// Finds the item's usual spot. If the item would be hidden there, or would hide another one, finds a spot above or beside it.
    /// </summary>
    public Vector2 FindFree()
    {
        Vector2 spot = FindUsual();
        spot.Y += FindHeightOnHeap(way: data.snapTransform!.PositionXY + spot - _thing.Transform.PositionXY);
        if (IsSameForAll(data.snapAxisX) || !HidesAnother(spot.X)) return spot;
        return spot with { X = BesideOthers.FindSpot(spot.X, x => FitsIn(x) && !HidesAnother(x)) };

        // Where the item would stick out, the socket would move it back in, and so to another x.
        bool FitsIn(float x) => BesideOthers.Coincide(FindUsual(aside: x - spot.X).X, x);

        bool HidesAnother(float x) => socket.Elements.Any(other => other != item && other != null &&
            BesideOthers.Coincide(other.Transform.LocalXY.X, x) && BesideOthers.Coincide(other.Transform.LocalXY.Y, spot.Y));
    }

    /// <summary>Finds how much higher a small item must lie in furniture, so that a finger can touch it over the rim.</summary>
    /// <param name="way">The way from where the item is to its usual spot.</param>
    private float FindHeightOnHeap(Vector2 way)
    {
        if (socket.disableElements) return 0; // no finger is to touch the item
        if (socket.GetComponentAbove<Draggable>() is not null) return 0; // the socket is on a person or in a thing, not in furniture
        if (_thing.IsPerson) return 0; // people would float above their seat
        for (float height = 0; height < HEAP_HEIGHT; height += HEAP_STEP)
        {
            if (!_thing.WouldBeHiddenIn(socket, way + new Vector2(0, height))) return height;
        }
        return 0; // the item is hidden at any height, as behind a shut door
    }
}

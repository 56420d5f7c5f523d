namespace Framework.Core;

// How a thing tells zones that it is over them. Zones never look for things themselves.
public abstract partial class DraggableBase
{
    private const int ALL_LAYERS = -1;

    /// <summary>
    /// The zones that the thing is over, front first. Each zone that comes or goes makes a new array, so that a loop over the old one can
    /// go on.
    /// </summary>
    protected internal ZoneEventData[] zones = [];

    private int? _layerMask; // the layers on which the thing looks for zones; null until they are known

    public delegate void DraggableDelegate(ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    public delegate BlockerHits ZoneCastDelegate(
        Vector2 worldPosition, int pointerID, int pointerIndex, bool isDrag, Vector2 delta, int layerMask);

    /// <summary>The thing has come over a zone. As with the next three events, the zone has heard of it already.</summary>
    public event DraggableDelegate? onZoneEnter;

    /// <summary>The thing has left a zone, or was let go over it.</summary>
    public event DraggableDelegate? onZoneExit;

    /// <summary>The thing is over a zone, and the finger has moved in this frame.</summary>
    public event DraggableDelegate? onZoneDrag;

    /// <summary>The thing is over a zone. This is raised in each frame.</summary>
    public event DraggableDelegate? onZoneStay;

    /// <summary>
    /// A finger has let the thing go over a zone. The zone hears of it only after this: a pile on which the thing can lie comes before the
    /// zone's sockets.
    /// </summary>
    public event DraggableDelegate? onZoneDrop;

    /// <summary>Asks what is under the thing, if not all that its touch area overlaps. The last answer counts.</summary>
    public event ZoneCastDelegate? zoneCastOverride;

    /// <summary>
    /// Tells the zones under the thing, and those that it has left, what has changed: enter, then exit, then stay and drag.
    /// </summary>
    public void SendZoneEvents(
        Vector2 worldPosition, int pointerID, int pointerIndex, bool isDrag, Vector2 delta, Draggable draggable)
    {
        if (!IsEnabled) return;
        var drag = DraggableEventData.CreateDraggableEventData(draggable);
        drag.worldPointerPosition = worldPosition;
        drag.worldPointerDelta = delta;
        BlockerHits hits = GetBlockersUnderMe(worldPosition, pointerID, pointerIndex, isDrag, delta);
        Zone[] found = hits.Blockers.GetSortedBlockers<Zone>();

        // Any listener may end the drag, and the thing is over no zone then. So exit, stay and drag are only sent to zones that it is still
        // over.
        ZoneEventData[] before = zones;
        foreach (Zone zone in found) ComeOver(zone, hits.Colliders, drag);
        LeaveAllBut(found, before, drag);
        SortZonesBySortingOrder(ref zones);
        foreach (ZoneEventData record in zones)
        {
            if (IsStillOver(record)) OnZoneStay(record, drag);
            if (isDrag && IsStillOver(record)) OnZoneDrag(record, drag);
        }
    }

    /// <summary>Finds the zones, things and people that the thing touches.</summary>
    public BlockerHits GetBlockersUnderMe(Vector2 worldPosition, int pointerID, int pointerIndex, bool isDrag, Vector2 delta)
    {
        _layerMask ??= FindLayerMask();
        int layerMask = _layerMask ?? ALL_LAYERS; // until there is an input manager
        return zoneCastOverride?.Invoke(worldPosition, pointerID, pointerIndex, isDrag, delta, layerMask)
            ?? draggableCollider.CastColliderForBlockers(layerMask);
    }

    /// <summary>Finds the index of a zone among those that the thing is over.</summary>
    /// <returns>−1 if the thing is not over the zone.</returns>
    public int GetIndexInLastZones(Zone? zone)
    {
        for (int i = 0; i < zones.Length; i++)
        {
            if (zone != null && zones[i].Zone == zone) return i;
        }
        return -1;
    }

    public void OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!CanReportTo(zoneEventData)) return;
        zoneEventData.Zone!.OnDraggableEnter(zoneEventData, draggableEventData);
        onZoneEnter?.Invoke(zoneEventData, draggableEventData);
    }

    public void OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!CanReportTo(zoneEventData)) return;
        zoneEventData.Zone!.OnDraggableExit(zoneEventData, draggableEventData);
        onZoneExit?.Invoke(zoneEventData, draggableEventData);
    }

    public void OnZoneStay(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!CanReportTo(zoneEventData)) return;
        zoneEventData.Zone!.OnDraggableStay(zoneEventData, draggableEventData);
        onZoneStay?.Invoke(zoneEventData, draggableEventData);
    }

    public void OnZoneDrag(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!CanReportTo(zoneEventData)) return;
        zoneEventData.Zone!.OnDraggableDrag(zoneEventData, draggableEventData);
        onZoneDrag?.Invoke(zoneEventData, draggableEventData);
    }

    public void OnZoneDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!CanReportTo(zoneEventData)) return;
        onZoneDrop?.Invoke(zoneEventData, draggableEventData); // before the zone hears of it, unlike in the methods above
        zoneEventData.Zone.OrNone()?.OnDraggableDrop(zoneEventData, draggableEventData); // a listener may have destroyed the zone
    }

    /// <summary>Sorts zones by the order of their own sorting groups, the highest first. A zone without a group keeps its place.</summary>
    protected virtual void SortZonesBySortingOrder(ref ZoneEventData[] records)
    {
        InsertionSort.Sort(records, static (a, b) => OrderOf(a) > OrderOf(b));

        static int? OrderOf(ZoneEventData record) => record.Zone.OrNone()?.GetComponent<SortingGroup>()?.SortingOrder;
    }

    /// <summary>Ends a drag: each zone hears of the exit and then of the drop, before the next zone hears anything.</summary>
    /// <param name="drop">Whether a finger has let the thing go over the zones. If not, they hear only of the exit.</param>
    protected void LeaveZones(DraggableEventData drag, bool drop)
    {
        foreach (ZoneEventData record in zones)
        {
            OnZoneExit(record, drag);
            if (drop) OnZoneDrop(record, drag);
        }
        zones = [];
    }

    /// <summary>Finds the layers of all that a finger can touch. In a scene without a game, that is only the layer of zones.</summary>
    /// <returns>Null if there is no input manager yet.</returns>
    private static int? FindLayerMask()
    {
        if (ManagerRunner.FindManagerRunner() is not { } runner) return LayerMask.Named(LayerMaskNames.L_ZONE);
        return runner.GetManager<InputManager>()?.raycastLayerMask;
    }

    /// <summary>Tells a zone that the thing has come over it, unless the zone knows that already.</summary>
    private void ComeOver(Zone zone, Collider2D[] colliders, DraggableEventData drag)
    {
        int index = GetIndexInLastZones(zone);
        if (index >= 0)
        {
            zones[index].OverlapingColliders = colliders;
            return;
        }
        var record = ZoneEventData.CreateZoneEventData(zone, colliders);
        record.EnterTime = Time.Now;
        record.EnterDraggableWorldPosition = Transform.Position;
        record.EnterDraggableRotation = Transform.Rotation;
        OnZoneEnter(record, drag);
        zones = zones.Add(record);
    }

    /// <summary>
    /// Tells the zones that the thing has left, from back to front. A zone that was destroyed stays listed until the drag ends.
    /// </summary>
    /// <param name="found">The zones that are still under the thing.</param>
    /// <param name="before">What the thing was over before.</param>
    private void LeaveAllBut(Zone[] found, ZoneEventData[] before, DraggableEventData drag)
    {
        for (int i = before.Length - 1; i >= 0; i--)
        {
            bool hasLeft = before[i].Zone != null && Array.IndexOf(found, before[i].Zone) < 0;
            if (hasLeft) Leave(before[i], drag);
        }
    }

    private void Leave(ZoneEventData record, DraggableEventData drag)
    {
        if (IsStillOver(record)) OnZoneExit(record, drag);
        int index = Array.IndexOf(zones, record);
        if (index >= 0) zones = zones.RemoveAt(index);
    }

    /// <summary>Whether the thing is still over a zone.</summary>
    private bool IsStillOver(ZoneEventData record) => Array.IndexOf(zones, record) >= 0;

    private bool CanReportTo(ZoneEventData record) => IsEnabled && record.Zone != null;
}

namespace Framework.Core;

// How a thing tells zones that it is over them. Zones never look for things themselves.
public abstract partial class DraggableBase
{
    private const int UNRESOLVED = -1;

    /// <summary>
    /// The zones that the thing is over, front first. Each change makes a new array, so that a loop over the old one can go on.
    /// </summary>
    protected internal ZoneEventData[] zones = [];

    private int layerMask = UNRESOLVED;

    public delegate void DraggableDelegate(ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    public delegate BlockerHits ZoneCastDelegate(
        Vector2 worldPosition, int pointerID, int pointerIndex, bool isDrag, Vector2 delta, int layerMask);

    // These are raised after the zone's own events.
    public event DraggableDelegate? onZoneEnter;
    public event DraggableDelegate? onZoneExit;
    public event DraggableDelegate? onZoneDrag;
    public event DraggableDelegate? onZoneStay;

    /// <summary>Raised before the zone's own event.</summary>
    public event DraggableDelegate? onZoneDrop;

    /// <summary>Asks what is under the thing, if not all that its main collider overlaps. The last answer counts.</summary>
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
        LogToEditor(hits, found);

        ZoneEventData[] before = zones;
        foreach (Zone zone in found) ComeOver(zone, hits.Colliders, drag);
        for (int i = before.Length - 1; i >= 0; i--)
        {
            bool hasLeft = before[i].Zone != null && Array.IndexOf(found, before[i].Zone) < 0;
            if (hasLeft) Leave(before[i], drag);
        }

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
        if (layerMask == UNRESOLVED)
        {
            layerMask = ManagerRunner.FindManagerRunner() is { } runner
                ? runner.GetManager<InputManager>()?.raycastLayerMask ?? UNRESOLVED
                : LayerMask.Named(LayerMaskNames.L_ZONE);
        }
        return zoneCastOverride?.Invoke(worldPosition, pointerID, pointerIndex, isDrag, delta, layerMask)
            ?? draggableCollider.CastColliderForBlockers(layerMask);
    }

    /// <summary>Finds the index of a zone among those that the thing is over, or −1.</summary>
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
        onZoneDrop?.Invoke(zoneEventData, draggableEventData);
        zoneEventData.Zone.OrNone()?.OnDraggableDrop(zoneEventData, draggableEventData);
    }

    /// <summary>Sorts zones by the order of their own sorting groups, the highest first. A zone without a group keeps its place.</summary>
    protected virtual void SortZonesBySortingOrder(ref ZoneEventData[] records)
    {
        InsertionSort.Sort(records, static (a, b) => OrderOf(a) > OrderOf(b));

        static int? OrderOf(ZoneEventData record) => record.Zone.OrNone()?.GetComponent<SortingGroup>()?.SortingOrder;
    }

    /// <summary>Ends a drag: each zone hears of the exit and then of the drop, before the next zone hears anything.</summary>
    protected void LeaveZones(DraggableEventData drag, bool drop)
    {
        foreach (ZoneEventData record in zones)
        {
            OnZoneExit(record, drag);
            if (drop) OnZoneDrop(record, drag);
        }
        zones = [];
    }

    /// <summary>Tells a zone that the thing has come over it, unless the zone knows that already.</summary>
    private void ComeOver(Zone zone, Collider2D[] colliders, DraggableEventData drag)
    {
        if (GetIndexInLastZones(zone) is >= 0 and int index)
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

    private void Leave(ZoneEventData record, DraggableEventData drag)
    {
        if (IsStillOver(record)) OnZoneExit(record, drag);
        if (Array.IndexOf(zones, record) is >= 0 and int index) zones = zones.RemoveAt(index);
    }

    /// <summary>Whether the thing is still over a zone. Any listener may have ended the drag, and then it is over none.</summary>
    private bool IsStillOver(ZoneEventData record) => Array.IndexOf(zones, record) >= 0;

    private bool CanReportTo(ZoneEventData record) => IsEnabled && record.Zone != null;

    private static void LogToEditor(BlockerHits hits, Zone[] found)
    {
        found.LogToEditor(caller: "Zones");
        hits.Colliders.LogToEditor(caller: "Colliders");
    }
}

namespace Framework.Core;

// Zones never look for things: the thing in hand finds those that it is over, and tells them.
public abstract partial class DraggableBase
{
    private const int UNRESOLVED = -1;

    /// <summary>The zones that it is over, front first. Replaced on every change, so that a round of reports goes on.</summary>
    protected internal ZoneEventData[] zones = [];

    private int layerMask = UNRESOLVED;

    public delegate void DraggableDelegate(ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    public delegate BlockerHits ZoneCastDelegate(
        Vector2 worldPosition, int pointerID, int pointerIndex, bool isDrag, Vector2 delta, int layerMask);

    /// <summary>After the zone's own listeners.</summary>
    public event DraggableDelegate? onZoneEnter;
    public event DraggableDelegate? onZoneExit;
    public event DraggableDelegate? onZoneDrag;
    public event DraggableDelegate? onZoneStay;

    /// <summary>Before the zone's own listeners.</summary>
    public event DraggableDelegate? onZoneDrop;

    /// <summary>Finds what is under it in place of its main collider; the last answer counts.</summary>
    public event ZoneCastDelegate? zoneCastOverride;

    /// <summary>Reports enter, then exit, then stay and drag, to the zones under it.</summary>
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
        foreach (Zone zone in found) Track(zone, hits.Colliders, drag);
        for (int i = before.Length - 1; i >= 0; i--)
        {
            if (before[i].Zone != null && Array.IndexOf(found, before[i].Zone) < 0) Forget(before[i], drag);
        }

        SortZonesBySortingOrder(ref zones);
        foreach (ZoneEventData record in zones)
        {
            if (IsTracked(record)) OnZoneStay(record, drag);
            if (isDrag && IsTracked(record)) OnZoneDrag(record, drag);
        }
    }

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

    /// <summary>The zone's place among those that it is over, or −1.</summary>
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

    /// <summary>Higher orders of the zones' own groups first; a zone without a group is overtaken by none.</summary>
    protected virtual void SortZonesBySortingOrder(ref ZoneEventData[] records)
    {
        InsertionSort.Sort(records, static (a, b) => OrderOf(a) > OrderOf(b));

        static int? OrderOf(ZoneEventData record) => record.Zone.OrNone()?.GetComponent<SortingGroup>()?.SortingOrder;
    }

    /// <summary>The end of a drag: each zone hears of the exit and then of the drop, before the next hears anything.</summary>
    protected void LeaveZones(DraggableEventData drag, bool drop)
    {
        foreach (ZoneEventData record in zones)
        {
            OnZoneExit(record, drag);
            if (drop) OnZoneDrop(record, drag);
        }
        zones = [];
    }

    private void Track(Zone zone, Collider2D[] colliders, DraggableEventData drag)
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

    private void Forget(ZoneEventData record, DraggableEventData drag)
    {
        if (IsTracked(record)) OnZoneExit(record, drag);
        if (Array.IndexOf(zones, record) is >= 0 and int index) zones = zones.RemoveAt(index);
    }

    // Any listener may end the drag, and with it all tracking.
    private bool IsTracked(ZoneEventData record) => Array.IndexOf(zones, record) >= 0;

    private bool CanReportTo(ZoneEventData record) => IsEnabled && record.Zone != null;

    private static void LogToEditor(BlockerHits hits, Zone[] found)
    {
        found.LogToEditor(caller: "Zones");
        hits.Colliders.LogToEditor(caller: "Colliders");
    }
}

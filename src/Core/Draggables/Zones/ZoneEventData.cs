namespace Framework.Core;

/// <summary>One thing's stay over one zone; the same record comes with every report until it leaves.</summary>
public class ZoneEventData
{
    public float EnterTime { get; set; }

    public Vector3 EnterDraggableWorldPosition { get; set; }

    public Quaternion EnterDraggableRotation { get; set; }

    /// <summary>All that the thing overlapped at its latest look, not only this zone's colliders.</summary>
    public Collider2D[]? OverlapingColliders { get; set; }

    public Zone? Zone { get; set; }

    public float StayTime => Time.Now - EnterTime;

    /// <summary>For handing a thing to a zone without a drag; by default it overlaps the zone's own collider.</summary>
    public static ZoneEventData CreateZoneEventData(Zone? zone, Collider2D[]? overlapingColliders = null) => zone == null
        ? new ZoneEventData()
        : new ZoneEventData { Zone = zone, OverlapingColliders = overlapingColliders ?? [zone.zoneCollider] };
}

namespace Framework.Core;

/// <summary>Describes the stay of one thing over one zone. The same object comes with every event until the thing leaves.</summary>
public class ZoneEventData
{
    public float EnterTime { get; set; }

    public Vector3 EnterDraggableWorldPosition { get; set; }

    public Quaternion EnterDraggableRotation { get; set; }

    /// <summary>All colliders that the thing overlapped when it last looked, and not only this zone's.</summary>
    public Collider2D[]? OverlapingColliders { get; set; }

    public Zone? Zone { get; set; }

    public float StayTime => Time.Now - EnterTime;

    /// <summary>Makes the data that a zone needs to get a thing without a drag.</summary>
    /// <param name="overlapingColliders">What the thing overlaps. By default that is only the zone's own collider.</param>
    public static ZoneEventData CreateZoneEventData(Zone? zone, Collider2D[]? overlapingColliders = null) => zone == null
        ? new ZoneEventData()
        : new ZoneEventData { Zone = zone, OverlapingColliders = overlapingColliders ?? [zone.zoneCollider] };
}

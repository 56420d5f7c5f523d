namespace HardUse.Tests;

/// <summary>What must hold in the live room, however it is played.</summary>
internal static class RoomRules
{
    private const float AT_THE_PHOTOGRAPHER = -9000;

    /// <summary>After any frame.</summary>
    public static IEnumerable<string> BrokenNow()
    {
        foreach (Transform at in Scenes.FindComponents<Transform>(includeInactive: true))
        {
            if (!float.IsFinite(Vector3.Sum(at.LocalPosition + at.LocalScale))) yield return $"{at.Path} is nowhere.";
        }

        var holders = new Dictionary<SocketHandlerBase, Socket>();
        foreach (Socket socket in Scenes.FindComponents<Socket>(includeInactive: true))
        {
            foreach (SocketHandlerBase held in socket.Elements.Where(held => held != null))
            {
                if (!holders.TryAdd(held, socket))
                    yield return $"{held.Name} is in {holders[held].Transform.Path} and in {socket.Transform.Path}.";
            }
        }
    }

    /// <summary>Whatever has landed beyond the room's ends is out of every finger's reach. A vehicle may bring it back.</summary>
    public static IEnumerable<string> LandedOutside(Room room) => OutOf(room).Where(thing =>
        thing.draggableRigidbody2D is { BodyType: BodyType2D.Kinematic }
        && thing.Transform.Parent?.GetComponent<PlacementCollider>() is not null
        && thing.GetComponentAbove<ShareableVehicleTaskBase>() is null).Select(Describe);

    /// <summary>A while after the last finger was lifted.</summary>
    public static IEnumerable<string> BrokenAtRest(Room room)
    {
        foreach (string lost in OutOf(room).Select(Describe)) yield return lost;
        foreach (Draggable thing in room.SaveScene.GetComponents<Draggable>())
        {
            if (thing.IsInHand) yield return $"{thing.Transform.Path} is stuck to no finger.";
            if (thing.Name.Contains("Preview", StringComparison.Ordinal) && thing.GameObject.IsNeverSaved)
                yield return $"{thing.Transform.Path} has outlived the hovering that it showed.";
        }
    }

    private static string Describe(Draggable thing) =>
        $"{thing.Transform.Path} lies outside the room, at {thing.Transform.PositionXY}.";

    private static IEnumerable<Draggable> OutOf(Room room)
    {
        if (room.IsMainMenu) return [];
        // Not by the room's own ends: a periscope moves them to its dream.
        (float left, float right) = GameContent.Rooms.OfType<PlaceDefinition>().FirstOrDefault(place => place.Value == room)?.Place
            is { } place ? (place.LeftEnd, place.Point(place.Width, 0).X) : (room.LeftLimit, room.RightLimit);
        return room.SaveScene.GetComponents<Draggable>().Where(thing =>
            IsLoose(thing) && !thing.IsInHand && !room.Shows(thing.Transform.PositionXY)
            && thing.draggableCollider is { IsEnabled: true, Bounds: var box }
            && (box.Max.X < left || box.Min.X > right || box.Max.Y < room.LowerLimit));
    }

    // These may well be outside: what a socket holds (a shut sliding door puts its own far below), what somebody at the
    // room's end holds out, what belongs to a vehicle that is leaving, and who is having their photograph taken for the strip.
    private static bool IsLoose(Draggable thing) =>
        thing.Transform.X > AT_THE_PHOTOGRAPHER &&
        thing.GetComponent<SocketHandlerBase>() is not { InSocket: true } &&
        thing.Transform.Parent?.GetComponentAbove<Draggable>() is null &&
        !thing.GetComponentsAbove<Transform>().Exists(above => above.GameObject.IsNeverSaved);
}

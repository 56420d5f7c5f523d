namespace HardUse.Tests;

/// <summary>
/// Checks what must hold in a room while it is played, whatever the child does. Each method returns a sentence for each thing that is
/// wrong.
/// </summary>
internal static class RoomRules
{
    private const float PHOTOGRAPHER_X = -9000; // people further to the left are photographed for the strip of people

    /// <summary>Checks what must hold in every frame: everything has a position, and is in one socket at most.</summary>
    public static IEnumerable<string> BrokenNow()
    {
        foreach (Transform at in Scenes.FindComponents<Transform>(includeInactive: true))
        {
            bool hasPosition = float.IsFinite(Vector3.Sum(at.LocalPosition + at.LocalScale)); // no number is infinite or missing
            if (!hasPosition) yield return $"{at.Path} is nowhere.";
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

    /// <summary>
    /// Checks that nothing has landed beyond the ends of the room, where no finger can reach it. Things in a vehicle don't count, because
    /// the vehicle may bring them back.
    /// </summary>
    public static IEnumerable<string> LandedOutside(Room room) => ThingsOutside(room).Where(thing =>
        thing.draggableRigidbody2D is { BodyType: BodyType2D.Kinematic } // it no longer falls
        && thing.Transform.Parent?.GetComponent<PlacementCollider>() is not null
        && thing.GetComponentAbove<ShareableVehicleTaskBase>() is null).Select(Describe);

    /// <summary>Checks what must hold a while after the last finger was lifted.</summary>
    public static IEnumerable<string> BrokenAtRest(Room room)
    {
        foreach (string lost in ThingsOutside(room).Select(Describe)) yield return lost;
        foreach (Draggable thing in room.SaveScene.GetComponents<Draggable>())
        {
            if (thing.IsInHand) yield return $"{thing.Transform.Path} is stuck to no finger.";
            if (thing.Name.Contains("Preview", StringComparison.Ordinal) && thing.GameObject.IsNeverSaved)
                yield return $"{thing.Transform.Path} has outlived the hovering that it showed.";
        }
    }

    private static string Describe(Draggable thing) =>
        $"{thing.Transform.Path} lies outside the room, at {thing.Transform.PositionXY}.";

    private static IEnumerable<Draggable> ThingsOutside(Room room)
    {
        if (room.IsMainMenu) return [];
        (float left, float right) = EndsOf(room);
        return room.SaveScene.GetComponents<Draggable>().Where(thing =>
            !MayBeOutside(thing) && !room.Shows(thing.Transform.PositionXY)
            && thing.draggableCollider is { IsEnabled: true, Bounds: var box }
            && (box.Max.X < left || box.Min.X > right || box.Max.Y < room.LowerLimit));
    }

    /// <summary>
    /// Returns the ends of a room as its place gives them. The room's own limits may be others at the moment, because a periscope moves
    /// them to what it shows.
    /// </summary>
    private static (float Left, float Right) EndsOf(Room room)
    {
        Place? place = GameContent.Rooms.OfType<PlaceDefinition>().FirstOrDefault(definition => definition.Value == room)?.Place;
        return place is null ? (room.LeftLimit, room.RightLimit) : (place.LeftEnd, place.Point(place.Width, 0).X);
    }

    private static bool MayBeOutside(Draggable thing)
    {
        if (thing.IsInHand) return true;
        if (thing.Transform.X <= PHOTOGRAPHER_X) return true;
        if (thing.GetComponent<SocketHandlerBase>() is { InSocket: true }) return true; // as behind a shut sliding door
        if (thing.Transform.Parent?.GetComponentAbove<Draggable>() is not null) return true; // somebody at the end of the room holds it out
        return thing.GetComponentsAbove<Transform>().Exists(above => above.GameObject.IsNeverSaved); // in a vehicle that is leaving
    }
}

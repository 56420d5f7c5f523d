namespace HardUse.Tests;

/// <summary>What must hold in the live room, however it is played.</summary>
internal static class RoomRules
{
    // How far beyond the room a thing at rest may lie before it counts as fallen out of the world.
    private const float MARGIN = 1;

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

    /// <summary>A while after the last finger was lifted.</summary>
    public static IEnumerable<string> BrokenAtRest(Room room)
    {
        // Not by the room's own ends: a periscope moves them to its dream.
        (float left, float right) = GameContent.Rooms.OfType<PlaceDefinition>().FirstOrDefault(place => place.Value == room)?.Place
            is { } place ? (place.LeftEnd, place.Point(place.Width, 0).X) : (room.LeftLimit, room.RightLimit);
        var world = Rect.FromCorners(
            new Vector2(left - MARGIN, room.LowerLimit - MARGIN), new Vector2(right + MARGIN, float.MaxValue));
        foreach (Draggable thing in room.SaveScene.GetComponents<Draggable>())
        {
            if (thing.IsInHand) yield return $"{thing.Transform.Path} is stuck to no finger.";
            Vector2 at = thing.Transform.PositionXY;
            if (!room.IsMainMenu && IsLoose(thing) && !world.Contains(at) && !room.Shows(at))
                yield return $"{thing.Transform.Path} lies outside the room, at {at}.";
            if (thing.Name.Contains("Preview", StringComparison.Ordinal) && thing.GameObject.IsNeverSaved)
                yield return $"{thing.Transform.Path} has outlived the hovering that it showed.";
        }
    }

    // These may well be outside: what a socket holds (a shut sliding door puts its own far below), what somebody at the
    // room's end holds out, and what belongs to a vehicle that is leaving.
    private static bool IsLoose(Draggable thing) =>
        thing.GetComponent<SocketHandlerBase>() is not { InSocket: true } &&
        thing.Transform.Parent?.GetComponentAbove<Draggable>() is null &&
        !thing.GetComponentsAbove<Transform>().Exists(above => above.GameObject.IsNeverSaved);
}

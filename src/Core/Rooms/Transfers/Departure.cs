using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Sends things from the current room to rooms that are not loaded. Each thing gets a marker component first, by which the other room
/// knows what to do with it.
/// </summary>
internal static class Departure
{
    /// <summary>Moves a thing into another room's file. It will appear there at the spawn point for the room that it comes from.</summary>
    /// <remarks>If the file cannot be written, the thing stays in the current room.</remarks>
    public static void SendToSpawnPoint(GameObject item, Room from, string toRoomName)
    {
        GoToSpawnPoint marker = item.AddComponent<GoToSpawnPoint>();
        marker.spawnFromRoom = from;
        item.Transform.KillTweens();
        Send(marker, from, toRoomName);
    }

    /// <summary>
    /// Moves the thing that has this marker into another room's file. If that cannot be written, the thing stays here and falls down.
    /// </summary>
    /// <param name="marker">Tells the other room what to do with the thing.</param>
    public static void Send(Component marker, Room from, string toRoomName)
    {
        GameObject item = marker.GameObject;
        item.GetComponent<DraggableSocketHandler>()?.ComeToRest();

        // The thing has to leave its socket first, such as a hand that holds it. Otherwise both rooms would have the socket.
        bool isFree = item.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false) ?? true;

        // People with a fish's tail get their legs back, as before every save. Otherwise they would arrive on land without legs.
        List<CharacterFishTail> tails = item.GetComponentsBelow<CharacterFishTail>(includeInactive: true);
        foreach (CharacterFishTail tail in tails) tail.ShowLegs();

        if (isFree) Guarded.Call(() => from.RoomSaver.MoveGameObjectToRoom(item, toRoomName), item);
        if (item == null) return; // the thing has left: what goes to another room is destroyed here

        foreach (CharacterFishTail tail in tails) tail.HideLegs();
        Object.DestroyNow(marker);
        if (isFree) LetFall(item, from);
    }

    private static void LetFall(GameObject item, Room room)
    {
        item.Transform.SetParent(null);
        Scenes.Move(item, room.SaveScene); // the thing may come from a socket in the scenery, which is not saved
        item.GetComponent<Draggable>()?.BeginFall();
    }
}

using Framework.Extensions;

namespace Framework.Core;

/// <summary>Sends things from the current room to rooms that are not loaded.</summary>
internal static class Departure
{
    /// <summary>Moves a thing into another room's file. It will appear there at the spawn point for the room that it comes from.</summary>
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

        // The thing has to leave its socket first. It would otherwise be written together with that, and both rooms would have the socket.
        bool isFree = item.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false) ?? true;

        // As before every save, people with a fish's tail get their legs back. They would otherwise arrive on land without any.
        List<CharacterFishTail> tails = item.GetComponentsBelow<CharacterFishTail>(includeInactive: true);
        foreach (CharacterFishTail tail in tails) tail.ShowLegs();

        if (isFree) Guarded.Call(() => from.RoomSaver.MoveGameObjectToRoom(item, toRoomName), item);
        if (item == null) return; // it has left

        foreach (CharacterFishTail tail in tails) tail.HideLegs();
        Object.DestroyNow(marker);
        if (isFree) LetFall(item, from);
    }

    private static void LetFall(GameObject item, Room room)
    {
        item.Transform.SetParent(null);
        Scenes.Move(item, room.SaveScene); // the thing may come from a socket in the scenery, where it would not be saved
        item.GetComponent<Draggable>()?.BeginFall();
    }
}

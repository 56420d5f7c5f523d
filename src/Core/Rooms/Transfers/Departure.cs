using Framework.Extensions;

namespace Framework.Core;

/// <summary>Sends things to rooms that are not loaded.</summary>
internal static class Departure
{
    /// <summary>Moves the thing into that room's file, to appear at its spawn point for the room that it comes from.</summary>
    public static void SendToSpawnPoint(GameObject item, Room from, string toRoomName)
    {
        GoToSpawnPoint label = item.AddComponent<GoToSpawnPoint>();
        label.spawnFromRoom = from;
        item.Transform.KillTweens();
        Send(label, from, toRoomName);
    }

    /// <summary>
    /// Moves the bearer of the label into that room's file. If it cannot be written, the thing stays and falls.
    /// </summary>
    public static void Send(Component label, Room from, string toRoomName)
    {
        GameObject item = label.GameObject;
        item.GetComponent<DraggableSocketHandler>()?.ComeToRest();

        // A socket that it still named would be written with it, and so be in both rooms.
        bool isFree = item.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false) ?? true;
        List<CharacterFishTail> tails = item.GetComponentsBelow<CharacterFishTail>(includeInactive: true);
        tails.ForEach(tail => tail.ShowLegs()); // as before every save, or they would arrive on land without any
        if (isFree) Guarded.Call(() => from.RoomSaver.MoveGameObjectToRoom(item, toRoomName), item);
        if (item == null) return;

        tails.ForEach(tail => tail.HideLegs());
        Object.DestroyNow(label);
        if (isFree) LetFall(item, from);
    }

    private static void LetFall(GameObject item, Room room)
    {
        item.Transform.SetParent(null);
        Scenes.Move(item, room.SaveScene); // a sender's socket is scenery, which is not saved
        item.GetComponent<Draggable>()?.BeginFall();
    }
}

namespace Framework.Core;

/// <summary>Sends things to rooms that are not loaded.</summary>
internal static class Departure
{
    /// <summary>Moves the bearer of the label into that room's file. If it cannot be written, the thing stays and falls.</summary>
    public static void Send(Component label, Room from, string toRoomName)
    {
        GameObject item = label.GameObject;
        try
        {
            from.RoomSaver.MoveGameObjectToRoom(item, toRoomName);
        }
        catch (Exception exception)
        {
            Debug.LogException(exception, item);
            if (item != null) Keep(item, label, from);
        }
    }

    private static void Keep(GameObject item, Component label, Room room)
    {
        Object.DestroyNow(label);
        if (item.Scene == room.SaveScene) return;
        item.Transform.SetParent(null);
        Scenes.Move(item, room.SaveScene);
        item.GetComponent<Draggable>()?.BeginFall();
    }
}

namespace Framework.Core;

/// <summary>
/// Finds several loaded copies of the same character, and keeps only the one that was saved last. Two rooms can each have saved a copy, for
/// example if the game was killed between their saves. In the code, such copies are called clones.
/// </summary>
[NotSaved]
public class ClonesHandler(RoomManager roomManager)
{
    private readonly RoomManager _roomManager = roomManager;

    /// <summary>Destroys all copies but the newest of every loaded character, with all that the older copies hold.</summary>
    public void HandleClones()
    {
        var handledTags = new List<ShareableTag>(); // of the characters that were dealt with already
        using ComponentsIterator<ShareableClone> clones = FindAllLoaded();
        for (int i = 0; i < clones.GetCount(); i++)
        {
            // Characters without a tag may be different people, so all of them stay.
            if (clones[i].OrNone()?.ShareableTag.OrNone() is not { } tag) continue;
            bool isHandled = handledTags.Exists(handled => handled == tag);
            if (isHandled) continue;

            handledTags.Add(tag);
            List<ShareableClone> copies = FilterClonesByTag(clones, tag);
            if (copies.Count > 1) DestroyOlderClones(copies, destroySocketItems: true);
        }
    }

    /// <summary>Returns the copies of one character.</summary>
    /// <param name="clones">The copies of all characters.</param>
    /// <param name="tag">The name of the character.</param>
    public virtual List<ShareableClone> FilterClonesByTag(ComponentsIterator<ShareableClone> clones, ShareableTag? tag)
    {
        var copies = new List<ShareableClone>();
        for (int i = 0; i < clones.GetCount(); i++)
        {
            ShareableClone? clone = clones[i].OrNone();
            if (clone is not null && clone.ShareableTag == tag) copies.Add(clone);
        }
        return copies;
    }

    /// <summary>Returns all loaded copies of one character.</summary>
    public List<ShareableClone> GetFilteredClones(ShareableTag? tag)
    {
        using ComponentsIterator<ShareableClone> clones = FindAllLoaded();
        return FilterClonesByTag(clones, tag);
    }

    public ShareableClone? GetNewestClone(ShareableTag? tag) => OldestFirst(GetFilteredClones(tag)).LastOrDefault();

    /// <summary>Destroys all copies of one character but the newest.</summary>
    /// <param name="clones">All copies of the character.</param>
    /// <param name="destroySocketItems">
    /// Whether to destroy the things that the older copies hold, too. The game always does. Otherwise they are sent to the entrance.
    /// </param>
    public virtual void DestroyOlderClones(List<ShareableClone> clones, bool destroySocketItems)
    {
        foreach (ShareableClone older in OldestFirst(clones).SkipLast(1))
        {
            if (older == null) continue; // it was destroyed together with another copy, which held it
            Debug.LogFramework($"## Destroying {older.GameObject} {older.LastSaved}");
            if (!destroySocketItems) MoveSocketItemsToEntrance(older);
            Object.DestroyNow(older.GameObject);
        }
    }

    /// <summary>Takes everything out of a copy's hands and other sockets, and sends these things to the entrance of the world.</summary>
    public virtual void MoveSocketItemsToEntrance(ShareableClone clone)
    {
        var items = new List<GameObject>();
        foreach (Socket socket in clone.GetComponentsBelow<Socket>())
        {
            items.AddRange(ItemsIn(socket));
            socket.TryToRemoveAll(drop: false, supressWarnings: true);
        }

        Room? entrance = Array.FindLast(_roomManager.Rooms, room => room is { RoomType: Room.RoomTypes.Entrance });
        if (entrance == null) return; // the things stay in this room
        foreach (GameObject item in items.Where(item => item != null))
        {
            CloneRespawnDummy marker = item.AddComponent<CloneRespawnDummy>(); // tells the entrance what to do with the thing
            Departure.Send(marker, _roomManager.CurrentRoom!, entrance.Name);
        }
    }

    /// <summary>Sends all things that one copy holds home, each to the room that first had it.</summary>
    /// <param name="clones">The copies of the character.</param>
    /// <param name="itemsToRestore">More things to send home, by their identifiers. The list is empty afterwards.</param>
    /// <param name="index">The index of the copy in <paramref name="clones"/>.</param>
    public void RestoreItems(List<ShareableClone> clones, Dictionary<int, GameObject> itemsToRestore, int index)
    {
        foreach (GameObject item in clones[index].GetComponentsBelow<Socket>().SelectMany(ItemsIn))
            itemsToRestore.TryAdd(_roomManager.AssetDatabase.GetIdentifier(item.InstanceId), item);
        _roomManager.CurrentRoom!.RoomSaver.RestoreToInitialRoom(itemsToRestore);
        itemsToRestore.Clear();
    }

    private static ComponentsIterator<ShareableClone> FindAllLoaded() =>
        SceneExtensions.FindComponentsIterator<ShareableClone>(includeInactive: true);

    private static IEnumerable<ShareableClone> OldestFirst(List<ShareableClone> clones) =>
        clones.OrderBy(clone => clone.LastSaved);

    private static IEnumerable<GameObject> ItemsIn(Socket socket) => socket.Elements.Select(item => item.GameObject);
}

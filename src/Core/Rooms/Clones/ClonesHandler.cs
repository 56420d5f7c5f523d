namespace Framework.Core;

/// <summary>Finds several loaded copies of the same character, and keeps only the one that was saved last.</summary>
[NotSaved]
public class ClonesHandler(RoomManager roomManager)
{
    private readonly RoomManager _roomManager = roomManager;
    private readonly List<ShareableTag> _shareableTags = []; // of the characters that were dealt with already

    public void HandleClones()
    {
        using ComponentsIterator<ShareableClone> clones = FindAllLoaded();
        for (int i = 0; i < clones.GetCount(); i++)
        {
            // Characters without a tag may be different people, so all of them stay.
            if (clones[i].OrNone()?.ShareableTag.OrNone() is not { } tag) continue;
            if (_shareableTags.Exists(seen => seen == tag)) continue;

            _shareableTags.Add(tag);
            List<ShareableClone> copies = FilterClonesByTag(clones, tag);
            if (copies.Count > 1) DestroyOlderClones(copies, destroySocketItems: true);
        }
        _shareableTags.Clear();
    }

    public virtual List<ShareableClone> FilterClonesByTag(ComponentsIterator<ShareableClone> clones, ShareableTag? tag) =>
    [
        .. Enumerable.Range(0, clones.GetCount())
            .Select(i => clones[i].OrNone())
            .OfType<ShareableClone>()
            .Where(clone => clone.ShareableTag == tag),
    ];

    public List<ShareableClone> GetFilteredClones(ShareableTag? tag)
    {
        using ComponentsIterator<ShareableClone> clones = FindAllLoaded();
        return FilterClonesByTag(clones, tag);
    }

    public ShareableClone? GetNewestClone(ShareableTag? tag) => OldestFirst(GetFilteredClones(tag)).LastOrDefault();

    /// <summary>Destroys all copies of one character but the newest.</summary>
    /// <param name="clones">The copies.</param>
    /// <param name="destroySocketItems">Whether to destroy what the older copies hold, too, and not to send it to the entrance.</param>
    public virtual void DestroyOlderClones(List<ShareableClone> clones, bool destroySocketItems)
    {
        foreach (ShareableClone older in OldestFirst(clones).SkipLast(1).Where(clone => clone != null))
        {
            Debug.LogFramework($"## Destroying {older.GameObject} {older.LastSaved}");
            if (!destroySocketItems) MoveSocketItemsToEntrance(older);
            Object.DestroyNow(older.GameObject);
        }
    }

    public virtual void MoveSocketItemsToEntrance(ShareableClone clone)
    {
        var items = new List<GameObject>();
        foreach (Socket socket in clone.GetComponentsBelow<Socket>())
        {
            items.AddRange(ItemsIn(socket));
            socket.TryToRemoveAll(drop: false, supressErrors: true);
        }

        Room? entrance = Array.FindLast(_roomManager.Rooms, room => room is { RoomType: Room.RoomTypes.Entrance });
        if (entrance == null) return;
        foreach (GameObject item in items.Where(item => item != null))
            Departure.Send(item.AddComponent<CloneRespawnDummy>(), _roomManager.CurrentRoom!, entrance.Name);
    }

    /// <summary>Sends everything that one of the clones holds home to the rooms that first had it.</summary>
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

namespace Framework.Core.Managers;

/// <summary>Sends a truck whenever the child comes into the street and something is still to be delivered.</summary>
[Manager(isUnique: false)]
public class StreetTrucksManager : ManagerBase
{
    private const int FIRST_GIVING_GAME = 2001;

    public DraggablesTruck draggablesTruckPrefab = null!;
    public SkinTruck skinTruckPrefab = null!;
    public BoughtSkinsTruck boughtSkinsTruckPrefab = null!;
    public float skinTruckDelay = 3; // seconds until the camera turns to any truck

    private readonly List<GameObject> tempItemsToDeliverList = [];
    private RoomManager _roomManager = null!;
    private SaveManager _saveManager = null!;
    private SkinsManager? _skinsManager;
    private PhoneSystemManager? _phoneSystemManager;
    private DailyGiftManager? _dailyGiftManager;
    private StreetTruck? _skinTruckInstance;
    private StreetTruck? _draggablesTruckInstance;
    private StreetTruck? _boughtSkinsTruckInstance;

    public override int Order => ManagerOrder.STREET_TRUCKS_MANAGER;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _roomManager = runner.GetManager<RoomManager>()!;
        _saveManager = runner.GetManager<SaveManager>()!;
        _skinsManager = runner.GetManager<SkinsManager>();
        _phoneSystemManager = runner.GetManager<PhoneSystemManager>();
        _dailyGiftManager = runner.GetManager<DailyGiftManager>();
        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _roomManager.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    public void AddItemToDeliverList(GameObject item) => tempItemsToDeliverList.Add(item);

    public void RemoveItemFromDeliverList(GameObject item) => tempItemsToDeliverList.Remove(item);

    /// <summary>The templates that wait to be loaded: the list itself, not a copy.</summary>
    public List<GameObject> GetItemsToDeliver() => tempItemsToDeliverList;

    public void ResetItemToDeliverList() => tempItemsToDeliverList.Clear();

    public bool CheckForDraggablesTruckAndInstantiate()
    {
        Debug.LogFramework("Checking for draggables truck...");
        ResetItemToDeliverList(); // of a truck that was sent away before it had loaded them
        GameObject[] items =
        [
            .. _saveManager.DraggableGifts.Where(purchase => !purchase.delivered)
                .SelectMany(purchase => draggablesTruckPrefab.load.Select(load => load.GetGiftWithTag(purchase.keyTag)))
                .OfType<GameObject>(),
        ];
        if (items.Length == 0) return false;

        foreach (GameObject item in items) draggablesTruckPrefab.AddGiftToDeliver(item);
        InstantiateDraggablesTruck();
        Debug.LogFramework($"Created draggables truck. Items: {items.Length}.");
        return true;
    }

    public bool CheckForSkinTruckAndInstantiate() => CheckForSkins("skins truck", GetSkinDataForGiftSkins, InstantiateSkinTruck);

    public bool CheckForBoughtSkinsTruckAndInstantiate() =>
        CheckForSkins("bought skins truck", GetSkinDataForBoughtSkins, InstantiateBoughtSkinTruck);

    /// <summary>
    /// The first skin of the first other app that was played and whose gift has not come yet. None before the child has been
    /// anywhere else: the gift's parcel leads to another room, and the first minutes belong to looking around.
    /// </summary>
    public SkinData[] GetSkinDataForGiftSkins()
    {
        if (_skinsManager is not { AppManager: { } apps, appInfoData.appInfo: { } family }) return [];
        if (!Array.Exists(_roomManager.Rooms, WasVisitedBefore)) return [];
        string[] played = FileInterfaceConnection.GetOthersNames(); // they come installed, but files only with their first start
        foreach (AppInfoData app in family.Where(app => app.GameId >= FIRST_GIVING_GAME && apps.IsAppInstalled(app.GameId)))
        {
            if (!played.Contains(app.BundleId)) continue;
            if (_saveManager.ReceivedSkinsFromGame(app.BundleId) || GamesData.IsActiveGame(app.BundleId)) continue;
            if (!Array.Exists(skinTruckPrefab.load, gift => gift.gameId == app.BundleId)) continue; // its looks were bought there
            if (_skinsManager.data.GetSkinDataByGameBundleID(app.BundleId) is not [var gift, ..]) continue;
            Debug.Log($"## Received gifts for {app.GameId}");
            return [gift];
        }
        return [];
    }

    /// <summary>The undelivered ones of one room: that of the oldest purchase.</summary>
    public SkinData[] GetSkinDataForBoughtSkins()
    {
        if (_skinsManager is not { IsSetUp: true }) return [];
        List<SkinData> waiting = [];
        foreach (SkinBoughtInfo purchase in _saveManager.BoughtSkins)
        {
            if (_skinsManager.data.GetSkinByTag(purchase.skinTag) is not { } skin)
            {
                Debug.LogWarning($"{GetType().Name} Can not find skin with tag={purchase.skinTag}", this);
            }
            else if (!_saveManager.IsSkinDelivered(skin.skinTag))
            {
                skin.originalRoomName = purchase.goToRoom;
                skin.gameBundleID = purchase.bundleId;
                waiting.Add(skin);
            }
        }
        return [.. waiting.Where(skin => skin.originalRoomName == waiting[0].originalRoomName)];
    }

    public void InstantiateDraggablesTruck() => _draggablesTruckInstance = Send(draggablesTruckPrefab);

    public void InstantiateSkinTruck(SkinData[] skins)
    {
        SkinTruck truck = Send(skinTruckPrefab);
        truck.ids = skins;
        _skinTruckInstance = truck;
    }

    public void InstantiateBoughtSkinTruck(SkinData[] skins)
    {
        BoughtSkinsTruck truck = Send(boughtSkinsTruckPrefab);
        truck.ids = skins;
        _boughtSkinsTruckInstance = truck;
    }

    private bool CheckForSkins(string truck, Func<SkinData[]> findSkins, Action<SkinData[]> send)
    {
        Debug.LogFramework($"Checking for {truck}...");
        if (findSkins() is not { Length: > 0 } skins) return false;
        if (_roomManager.CurrentRoom!.SaveScene.GetRoots().Count > 0) send(skins);
        Debug.LogFramework($"Created {truck}.");
        return true;
    }

    private bool WasVisitedBefore(Room room) =>
        room.IsForFreePlay && room != _roomManager.CurrentRoom && room.RoomSaver.IsRoomSaved();

    // In the street's own scene, so that its boxes go when the street does.
    private T Send<T>(T template) where T : StreetTruck
    {
        T truck = Clone(template);
        truck.GameObject.HideFlags |= NEVER_SAVE;
        Scenes.Move(truck.GameObject, _roomManager.CurrentRoom!.SaveScene);
        truck.delay = skinTruckDelay;
        return truck;
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        if (room.RoomType != Room.RoomTypes.Entrance || _dailyGiftManager is not { enableDailyGifts: true }) return;
        if (_phoneSystemManager is { HasScheduledTask: true }) return;
        if (CheckForDraggablesTruckAndInstantiate() || CheckForSkinTruckAndInstantiate()) return; // one truck a visit
        CheckForBoughtSkinsTruckAndInstantiate();
    }

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        Destroy(GameObject.Of(_draggablesTruckInstance));
        Destroy(GameObject.Of(_skinTruckInstance));
        Destroy(GameObject.Of(_boughtSkinsTruckInstance));
    }
}

namespace Framework.Core.Managers;

/// <summary>
/// Sends a truck into the street if something is to be delivered when the child comes there: toys that were ordered in the pretend shop, or
/// new looks (skins) for furniture, which were bought or which another game of the family gives.
/// </summary>
/// <remarks>
/// An ordered toy takes this path: the save says that it was ordered, <see cref="CheckForDraggablesTruckAndInstantiate"/> has it put on the
/// list of toys to deliver if the truck's template knows it, the truck moves it from there into its parcel, and the save that comes after
/// the parcel was opened notes it as delivered.
/// </remarks>
[Manager(isUnique: false)]
public class StreetTrucksManager : ManagerBase
{
    private const int FIRST_GIVING_GAME = 2001; // games of the family with a lower id give nothing

    public DraggablesTruck draggablesTruckPrefab = null!; // with toys
    public SkinTruck skinTruckPrefab = null!; // with a gift from another game
    public BoughtSkinsTruck boughtSkinsTruckPrefab = null!;
    public float skinTruckDelay = 3; // seconds from when any truck is sent until the camera moves to its stop

    private readonly List<GameObject> _toysToDeliver = []; // templates of the toys that wait for the next truck
    private RoomManager _roomManager = null!;
    private SaveManager _saveManager = null!;
    private SkinsManager? _skinsManager;
    private PhoneSystemManager? _phoneSystemManager;
    private DailyGiftManager? _dailyGiftManager;
    private StreetTruck? _skinTruck;
    private StreetTruck? _draggablesTruck;
    private StreetTruck? _boughtSkinsTruck;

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

    public void AddItemToDeliverList(GameObject item) => _toysToDeliver.Add(item);

    public void RemoveItemFromDeliverList(GameObject item) => _toysToDeliver.Remove(item);

    /// <summary>Returns the templates of the toys that wait for the next truck. This is the list itself, not a copy.</summary>
    public List<GameObject> GetItemsToDeliver() => _toysToDeliver;

    public void ResetItemToDeliverList() => _toysToDeliver.Clear();

    /// <summary>Sends a truck with all toys that were ordered and not delivered yet.</summary>
    /// <returns>False if there are none.</returns>
    public bool CheckForDraggablesTruckAndInstantiate()
    {
        Debug.LogFramework("Checking for draggables truck...");
        ResetItemToDeliverList(); // an earlier truck may have been sent away before it took its toys from the list
        List<GameObject> toys = FindOrderedToys();
        if (toys.Count == 0) return false;

        foreach (GameObject toy in toys) draggablesTruckPrefab.AddGiftToDeliver(toy);
        InstantiateDraggablesTruck();
        Debug.LogFramework($"Created draggables truck. Items: {toys.Count}.");
        return true;
    }

    /// <summary>Sends a truck with a gift from another game of the family.</summary>
    /// <returns>False if there is none.</returns>
    public bool CheckForSkinTruckAndInstantiate() => CheckForSkins("skins truck", GetSkinDataForGiftSkins, InstantiateSkinTruck);

    /// <summary>Sends a truck with skins that were bought.</summary>
    /// <returns>False if there are none to deliver.</returns>
    public bool CheckForBoughtSkinsTruckAndInstantiate() =>
        CheckForSkins("bought skins truck", GetSkinDataForBoughtSkins, InstantiateBoughtSkinTruck);

    /// <summary>
    /// Finds the skin that another game of the family gives. The child must have played that game, and gets the skin once.
    /// </summary>
    /// <returns>The skin, or an empty array.</returns>
    public SkinData[] GetSkinDataForGiftSkins()
    {
        if (_skinsManager is not { AppManager: { } apps, appInfoData.appInfo: { } family }) return [];

        // The parcel takes the child to another room. It doesn't come before they have looked around by themselves.
        if (!Array.Exists(_roomManager.Rooms, WasVisitedBefore)) return [];

        string[] playedGames = FileInterfaceConnection.GetOthersNames(); // those that have files: a game has none before its first start
        foreach (AppInfoData game in family)
        {
            bool wasPlayed = apps.IsAppInstalled(game.GameId) && playedGames.Contains(game.BundleId);
            if (!wasPlayed || !HasGiftLeft(game)) continue;
            SkinData[] skins = _skinsManager.data.GetSkinDataByGameBundleID(game.BundleId);
            if (skins.Length == 0) continue;
            Debug.Log($"## Received gifts for {game.GameId}");
            return [skins[0]];
        }
        return [];
    }

    /// <summary>
    /// Finds the skins that were bought and not delivered yet. A truck brings only those for one room: that of the oldest purchase. This
    /// method also writes into the skins where they were bought, and for which room.
    /// </summary>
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
                // Only the purchase knows this.
                skin.originalRoomName = purchase.goToRoom;
                skin.gameBundleID = purchase.bundleId;
                waiting.Add(skin);
            }
        }
        return [.. waiting.Where(skin => skin.originalRoomName == waiting[0].originalRoomName)];
    }

    /// <summary>Sends the truck with toys, which takes them from the list of toys to deliver.</summary>
    public void InstantiateDraggablesTruck() => _draggablesTruck = Send(draggablesTruckPrefab);

    /// <summary>Sends the truck with gifts.</summary>
    public void InstantiateSkinTruck(SkinData[] skins)
    {
        SkinTruck truck = Send(skinTruckPrefab);
        truck.ids = skins;
        _skinTruck = truck;
    }

    /// <summary>Sends the truck with skins that were bought.</summary>
    public void InstantiateBoughtSkinTruck(SkinData[] skins)
    {
        BoughtSkinsTruck truck = Send(boughtSkinsTruckPrefab);
        truck.ids = skins;
        _boughtSkinsTruck = truck;
    }

    /// <summary>Returns the templates of the toys that the child has ordered, and that were not delivered yet.</summary>
    private List<GameObject> FindOrderedToys()
    {
        List<GameObject> toys = [];
        foreach (UnlockedDraggableStatus order in _saveManager.DraggableGifts.Where(order => !order.delivered))
        {
            foreach (DraggablesTruckLoad parcel in draggablesTruckPrefab.load)
            {
                if (parcel.GetGiftWithTag(order.keyTag) is { } toy) toys.Add(toy);
            }
        }
        return toys;
    }

    /// <summary>Whether another game of the family gives skins, and has not given them yet.</summary>
    private bool HasGiftLeft(AppInfoData game)
    {
        bool isOtherGame = game.GameId >= FIRST_GIVING_GAME && !GamesData.IsActiveGame(game.BundleId);
        bool givesSkins = Array.Exists(skinTruckPrefab.load, gift => gift.gameId == game.BundleId); // others only sell them
        return isOtherGame && givesSkins && !_saveManager.ReceivedSkinsFromGame(game.BundleId);
    }

    /// <summary>Sends a truck with skins if there are any to deliver.</summary>
    /// <param name="truck">What the log calls the truck.</param>
    /// <returns>Whether there are skins to deliver, even if no truck was sent because the street is empty.</returns>
    private bool CheckForSkins(string truck, Func<SkinData[]> findSkins, Action<SkinData[]> send)
    {
        Debug.LogFramework($"Checking for {truck}...");
        SkinData[] skins = findSkins();
        if (skins.Length == 0) return false;
        bool hasStreetAnyThings = _roomManager.CurrentRoom!.SaveScene.GetRoots().Count > 0;
        if (hasStreetAnyThings) send(skins);
        Debug.LogFramework($"Created {truck}.");
        return true;
    }

    private bool WasVisitedBefore(Room room) =>
        room.IsForFreePlay && room != _roomManager.CurrentRoom && room.RoomSaver.IsRoomSaved();

    private T Send<T>(T template) where T : StreetTruck
    {
        T truck = Clone(template);
        truck.GameObject.HideFlags |= NEVER_SAVE;
        Scenes.Move(truck.GameObject, _roomManager.CurrentRoom!.SaveScene); // so that its parcels vanish with the street
        truck.delay = skinTruckDelay;
        return truck;
    }

    /// <summary>
    /// Sends one truck at most, when the child comes into the street and no vehicle that the phone has called is about to come.
    /// </summary>
    private void RoomManager_OnRoomLoaded(Room room)
    {
        bool isStreet = room.RoomType == Room.RoomTypes.Entrance;
        if (!isStreet || _dailyGiftManager is not { enableDailyGifts: true }) return; // deliveries are paused together with gifts
        if (_phoneSystemManager is { HasScheduledTask: true }) return;

        if (CheckForDraggablesTruckAndInstantiate()) return;
        if (CheckForSkinTruckAndInstantiate()) return;
        CheckForBoughtSkinsTruckAndInstantiate();
    }

    // A truck that hasn't delivered yet comes again at the next visit.
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        Destroy(GameObject.Of(_draggablesTruck));
        Destroy(GameObject.Of(_skinTruck));
        Destroy(GameObject.Of(_boughtSkinsTruck));
    }
}

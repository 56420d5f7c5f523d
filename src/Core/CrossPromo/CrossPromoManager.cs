namespace Framework.Core;

/// <summary>Shows two banners as long as the main menu is on the screen, and reports how that went when the child moves on.</summary>
public class CrossPromoManager : BaseManager<CrossPromoManager>
{
    public const string CrossPromoSystemStateEventName = "cross_promo_state";
    public const string CornerBannerSystemEventName = "corner_banner";
    public const string VerticalBannerSystemEventName = "vertical_banner";
    public const string InternetStateEventName = "internet_state";

    private readonly List<CrossPromoSystemEntry> _crossPromoSystemEntries =
        [new(CornerBannerSystemEventName, false), new(VerticalBannerSystemEventName, false)];

    private RoomManager? _roomManager;
    private CrossPromoSystem? _crossPromoSystem;
    private Room? _previousRoom;

    protected override void Start() => StartRoutine(IE_FollowRooms());

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomLoaded -= OnRoomLoaded;
        _roomManager?.OnLoadingScreenShow -= OnLoadingScreenShow;
        _roomManager?.OnLoadingScreenHide -= OnLoadingScreenHide;
        _crossPromoSystem?.CornerBannerSystem.Display -= CornerBannerSystemOnDisplay;
        _crossPromoSystem?.VerticalBannerSystem.Display -= VerticalBannerSystemOnDisplay;
    }

    public override void Initialize()
    {
        base.Initialize();
        IsInitialized = true;
    }

    public void ToggleCrossPromo(bool enable)
    {
        if (enable && !IsInitialized) Initialize();
        CrossPromoSystem system = _crossPromoSystem ??= ListenTo(CrossPromoSystem.Instance);
        system.CornerBannerSystem.Show = system.VerticalBannerSystem.Show = enable;
    }

    private CrossPromoSystem ListenTo(CrossPromoSystem system)
    {
        system.CornerBannerSystem.Display += CornerBannerSystemOnDisplay;
        system.VerticalBannerSystem.Display += VerticalBannerSystemOnDisplay;
        return system;
    }

    private IEnumerator IE_FollowRooms()
    {
        while (ManagerRunner.FindManagerRunner() is null) yield return null;
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomLoaded += OnRoomLoaded;
        _roomManager?.OnLoadingScreenShow += OnLoadingScreenShow;
        _roomManager?.OnLoadingScreenHide += OnLoadingScreenHide;
    }

    private void OnLoadingScreenShow()
    {
        ToggleCrossPromo(false);
        _crossPromoSystem!.CloseViews();
    }

    private void OnLoadingScreenHide() => ToggleCrossPromo(_roomManager!.CurrentRoom is { RoomType: Room.RoomTypes.MainMenu });

    private void OnRoomLoaded(Room room)
    {
        if (_previousRoom is { RoomType: Room.RoomTypes.MainMenu } && room.RoomType != Room.RoomTypes.MainMenu) SendState();
        _previousRoom = room;
    }

    private void CornerBannerSystemOnDisplay(bool shown) => _crossPromoSystemEntries[0].SetState(shown);

    private void VerticalBannerSystemOnDisplay(bool shown) => _crossPromoSystemEntries[1].SetState(shown);

    private void SendState()
    {
        if (!ServicesManager.IsAnalyticsReady) return;
        Debug.LogInfo($"{GetType().FullName} sends its state to the analytics service.");
        string internet = ServicesManager.IsInternetConnectionAvailable ? "available" : "not_available";
        ServicesManager.SendEvent(CrossPromoSystemStateEventName,
        [
            .. _crossPromoSystemEntries.Select(entry => new AnalyticsParameter(entry.Name, entry.ShowState)),
            new AnalyticsParameter(InternetStateEventName, internet),
        ]);
    }

    /// <summary>Whether a banner had anything to show.</summary>
    public class CrossPromoSystemEntry(string name, bool showState)
    {
        public const string Visible = "visible";
        public const string Hidden = "hidden";

        private bool _showState = showState;

        public string Name => name;

        public string ShowState => _showState ? Visible : Hidden;

        public void SetState(bool state) => _showState = state;
    }
}

namespace Framework.Core;

/// <summary>
/// Shows two banners with other games of the family while the main menu is open: one in a corner and one at the side. When the child leaves
/// the menu, it reports to the analytics service whether each banner had any games to show.
/// </summary>
public class CrossPromoManager : BaseManager<CrossPromoManager>
{
    public const string CrossPromoSystemStateEventName = "cross_promo_state"; // the name of the report

    // The names of its parameters.
    public const string CornerBannerSystemEventName = "corner_banner";
    public const string VerticalBannerSystemEventName = "vertical_banner";
    public const string InternetStateEventName = "internet_state";

    private readonly CrossPromoSystemEntry _cornerBannerState = new(CornerBannerSystemEventName, showState: false);
    private readonly CrossPromoSystemEntry _verticalBannerState = new(VerticalBannerSystemEventName, showState: false);

    private RoomManager? _roomManager;
    private CrossPromoSystem? _crossPromoSystem; // null until the banners are shown or hidden for the first time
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

    /// <summary>Only notes that the manager is in use. <see cref="ToggleCrossPromo"/> calls this by itself.</summary>
    public override void Initialize()
    {
        base.Initialize();
        IsInitialized = true;
    }

    /// <summary>Shows or hides both banners.</summary>
    public void ToggleCrossPromo(bool enable)
    {
        if (enable && !IsInitialized) Initialize();
        _crossPromoSystem ??= ConnectToCrossPromoSystem();
        _crossPromoSystem.VerticalBannerSystem.Show = enable;
        _crossPromoSystem.CornerBannerSystem.Show = enable;
    }

    private CrossPromoSystem ConnectToCrossPromoSystem()
    {
        CrossPromoSystem system = CrossPromoSystem.Instance;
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
        ToggleCrossPromo(false); // also sets _crossPromoSystem
        _crossPromoSystem!.CloseViews();
    }

    private void OnLoadingScreenHide() => ToggleCrossPromo(_roomManager!.CurrentRoom is { IsMainMenu: true });

    private void OnRoomLoaded(Room room)
    {
        bool leavesMainMenu = _previousRoom is { IsMainMenu: true } && !room.IsMainMenu;
        if (leavesMainMenu) ReportBanners();
        _previousRoom = room;
    }

    private void CornerBannerSystemOnDisplay(bool hasGames) => _cornerBannerState.SetState(hasGames);

    private void VerticalBannerSystemOnDisplay(bool hasGames) => _verticalBannerState.SetState(hasGames);

    private void ReportBanners()
    {
        if (!ServicesManager.IsAnalyticsReady) return;
        Debug.LogInfo($"{GetType().FullName} sends its state to the analytics service.");
        string internetState = ServicesManager.IsInternetConnectionAvailable ? "available" : "not_available";
        ServicesManager.SendEvent(CrossPromoSystemStateEventName,
        [
            new AnalyticsParameter(_cornerBannerState.Name, _cornerBannerState.ShowState),
            new AnalyticsParameter(_verticalBannerState.Name, _verticalBannerState.ShowState),
            new AnalyticsParameter(InternetStateEventName, internetState),
        ]);
    }

    /// <summary>A parameter of the report: whether a banner had any games to show when it was last due.</summary>
    /// <param name="name">The name of the parameter.</param>
    /// <param name="showState">What is reported if the banner was never due.</param>
    public class CrossPromoSystemEntry(string name, bool showState)
    {
        public const string Visible = "visible";
        public const string Hidden = "hidden";

        private bool _hadGames = showState;

        public string Name => name;

        /// <summary><see cref="Visible"/> or <see cref="Hidden"/>.</summary>
        public string ShowState => _hadGames ? Visible : Hidden;

        /// <param name="state">Whether the banner has games to show.</param>
        public void SetState(bool state) => _hadGames = state;
    }
}

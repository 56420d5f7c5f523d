namespace Framework.Core;

/// <summary>The street that the apps of the family share. Each further app makes it longer.</summary>
[Saved]
public class StreetRoom : Room
{
    public RoomSettingOverride[] roomSettingOverrides = []; // one for each app, the shortest street first

    private RoomManager? _roomManager;
    private AppManager? _appManager;

    public override void InitializeRoom(RoomManager roomManager)
    {
        base.InitializeRoom(roomManager);
        _roomManager = roomManager;
        _appManager = roomManager.GetManagerRunner().GetManager<AppManager>();
        _roomManager.OnBeforeRoomLoaded += RoomBeforeLoad;
    }

    protected override void WhenDestroyed() => _roomManager?.OnBeforeRoomLoaded -= RoomBeforeLoad;

    /// <summary>
    /// Before the street is loaded, makes it as long as the last available app has it. The camera still starts where this app wants it.
    /// </summary>
    public void RoomBeforeLoad(Room room)
    {
        if (room != this || Array.FindLast(roomSettingOverrides, IsAvailable) is not { } longest) return;
        RoomSettingOverride? own = Array.FindLast(roomSettingOverrides, IsOfThisApp);
        float start = own is null ? 0 : StartOf(own);
        LeftLimit = longest.roomLimits.X;
        RightLimit = longest.roomLimits.Y;
        CameraPositionInRoom = CalculatePercentageFromPosition(start);
    }

    public float CalculatePositionFromPercentage(Vector2 roomLimits, float percentage) =>
        (roomLimits.Y - roomLimits.X) * percentage + LeftLimit;

    /// <summary>Converts a fraction of the street as it is with this app alone into a fraction of the whole street.</summary>
    public float CalculateRealPositionPercentage(float percentage)
    {
        RoomSettingOverride? own = Array.FindLast(roomSettingOverrides, IsOfThisApp);
        return CalculatePercentageFromPosition(own is null ? 0 : CalculatePositionFromPercentage(own.roomLimits, percentage));
    }

    /// <summary>Converts a place in the world into a fraction of the street as it is with this app alone.</summary>
    public float CalculateRealPercentageFromPosition(float position) =>
        Array.Find(roomSettingOverrides, IsOfThisApp) is { } own ? FractionOf(own, position) : 0;

    public override float ToStartLocation(float position) => CalculateRealPercentageFromPosition(position);

    /// <summary>
    /// Finds where in the street a child arrives who rides to another app. That is where the other app starts or, if the child can see
    /// that place already, where this app starts: a ride that ended where it began would not look like one.
    /// </summary>
    /// <param name="gameId">The other app.</param>
    /// <param name="from">Where in the world the ride begins.</param>
    /// <returns>A start location for the other app.</returns>
    internal float FindEndOfRide(int gameId, float from)
    {
        RoomSettingOverride? otherApp = Array.FindLast(roomSettingOverrides, setting => setting.gameId == gameId);
        RoomSettingOverride? thisApp = Array.FindLast(roomSettingOverrides, IsOfThisApp);
        if (otherApp is null || thisApp is null) return RoomManager.DEFAULT_LOCATION;

        float end = StartOf(otherApp);
        if (_roomManager!.GameCameraController.DoViewsOverlap(this, from, end)) end = StartOf(thisApp);
        return FractionOf(otherApp, end);
    }

    private static float FractionOf(RoomSettingOverride setting, float position) =>
        (position - setting.roomLimits.X) / (setting.roomLimits.Y - setting.roomLimits.X);

    private float StartOf(RoomSettingOverride setting) =>
        CalculatePositionFromPercentage(setting.roomLimits, setting.cameraPositionInRoom);

    private bool IsOfThisApp(RoomSettingOverride setting) => _appManager != null && _appManager.IsActiveGame(setting.gameId);

    private bool IsAvailable(RoomSettingOverride setting) =>
        _appManager != null && (_appManager.IsAppPublished(setting.gameId) || _appManager.IsAppInstalled(setting.gameId));

    /// <summary>How long the street is with one app of the family, and where in it this app starts.</summary>
    [Saved]
    public class RoomSettingOverride
    {
        public int gameId;
        public Vector2 roomLimits; // left and right
        public float cameraPositionInRoom; // where the camera starts, as a fraction of these limits
    }
}

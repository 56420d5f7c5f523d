namespace Framework.Core;

/// <summary>The street that the apps of the family share: it grows longer with each of them that there is.</summary>
[Saved]
public class StreetRoom : Room
{
    public RoomSettingOverride[] roomSettingOverrides = []; // of several that qualify, the last wins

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

    /// <summary>Lengthens the street, and keeps this app's starting point where it is in the world.</summary>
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

    /// <summary>A fraction of this app's own stretch, as a fraction of the whole street.</summary>
    public float CalculateRealPositionPercentage(float percentage)
    {
        RoomSettingOverride? own = Array.FindLast(roomSettingOverrides, IsOfThisApp);
        return CalculatePercentageFromPosition(own is null ? 0 : CalculatePositionFromPercentage(own.roomLimits, percentage));
    }

    /// <summary>A place in the world, as a fraction of this app's own stretch.</summary>
    public float CalculateRealPercentageFromPosition(float position) =>
        Array.Find(roomSettingOverrides, IsOfThisApp) is { } own ? FractionOf(own, position) : 0;

    public override float StartAt(float position) => CalculateRealPercentageFromPosition(position);

    /// <summary>
    /// Where a child arrives who rides to another app from there: where that app starts, or where this one does if the former is in
    /// view already. All share the street, and a ride that ended where it began would look like none.
    /// </summary>
    /// <returns>A start location for that app.</returns>
    internal float FindEndOfRide(int gameId, float from)
    {
        RoomSettingOverride? there = Array.FindLast(roomSettingOverrides, setting => setting.gameId == gameId);
        RoomSettingOverride? here = Array.FindLast(roomSettingOverrides, IsOfThisApp);
        if (there is null || here is null) return RoomManager.DEFAULT_LOCATION;
        float end = StartOf(there);
        if (_roomManager!.GameCameraController.DoViewsOverlap(this, from, end)) end = StartOf(here);
        return FractionOf(there, end);
    }

    private static float FractionOf(RoomSettingOverride setting, float position) =>
        (position - setting.roomLimits.X) / (setting.roomLimits.Y - setting.roomLimits.X);

    private float StartOf(RoomSettingOverride setting) =>
        CalculatePositionFromPercentage(setting.roomLimits, setting.cameraPositionInRoom);

    private bool IsOfThisApp(RoomSettingOverride setting) => _appManager != null && _appManager.IsActiveGame(setting.gameId);

    private bool IsAvailable(RoomSettingOverride setting) =>
        _appManager != null && (_appManager.IsAppPublished(setting.gameId) || _appManager.IsAppInstalled(setting.gameId));

    /// <summary>The street as far as one app of the family built it.</summary>
    [Saved]
    public class RoomSettingOverride
    {
        public int gameId;
        public Vector2 roomLimits; // left and right
        public float cameraPositionInRoom; // within these limits, when that app is the one being played
    }
}

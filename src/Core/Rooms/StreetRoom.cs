namespace Framework.Core;

/// <summary>The street that the games of the family share. Each further game makes it longer to the right.</summary>
/// <remarks>
/// One game doesn't know how long the street is with the others. So a start location, which one game leaves for another, is a fraction of
/// the street as it is with the other game alone. The camera needs a fraction of the whole street. This class converts between the two.
/// </remarks>
[Saved]
public class StreetRoom : Room
{
    public RoomSettingOverride[] roomSettingOverrides = []; // one for each game, the shortest street first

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
    /// Before the street is loaded, gives it the length that it has with all available games. The camera starts where this game begins.
    /// </summary>
    public void RoomBeforeLoad(Room room)
    {
        if (room != this || Array.FindLast(roomSettingOverrides, IsAvailable) is not { } longest) return;
        RoomSettingOverride? thisGame = Array.FindLast(roomSettingOverrides, IsOfThisGame);
        float start = thisGame is null ? 0 : StartOf(thisGame);
        LeftLimit = longest.roomLimits.X;
        RightLimit = longest.roomLimits.Y;
        CameraPositionInRoom = CalculatePercentageFromPosition(start);
    }

    /// <summary>Converts a fraction of the street as it is with one game alone into a place in the world.</summary>
    /// <param name="roomLimits">The ends of the street with that game alone. The left end is the same with all games.</param>
    /// <param name="percentage">The fraction, from 0 to 1.</param>
    public float CalculatePositionFromPercentage(Vector2 roomLimits, float percentage) =>
        (roomLimits.Y - roomLimits.X) * percentage + LeftLimit;

    /// <summary>Converts a fraction of the street as it is with this game alone into a fraction of the whole street.</summary>
    public float CalculateRealPositionPercentage(float percentage)
    {
        RoomSettingOverride? thisGame = Array.FindLast(roomSettingOverrides, IsOfThisGame);
        float position = thisGame is null ? 0 : CalculatePositionFromPercentage(thisGame.roomLimits, percentage);
        return CalculatePercentageFromPosition(position);
    }

    /// <summary>Converts a place in the world into a fraction of the street as it is with this game alone.</summary>
    public float CalculateRealPercentageFromPosition(float position) =>
        Array.Find(roomSettingOverrides, IsOfThisGame) is { } thisGame ? FractionOf(thisGame, position) : 0;

    public override float ToStartLocation(float position) => CalculateRealPercentageFromPosition(position);

    /// <summary>
    /// Finds where in the street a child arrives who rides to another game. That is where the other game begins. But if the child can see
    /// that place already, it is where this game begins: a ride that ended where it began would not look like one.
    /// </summary>
    /// <param name="gameId">The other game.</param>
    /// <param name="from">The x at which the ride begins.</param>
    /// <returns>A start location for the other game.</returns>
    internal float FindEndOfRide(int gameId, float from)
    {
        RoomSettingOverride? otherGame = Array.FindLast(roomSettingOverrides, setting => setting.gameId == gameId);
        RoomSettingOverride? thisGame = Array.FindLast(roomSettingOverrides, IsOfThisGame);
        if (otherGame is null || thisGame is null) return RoomManager.DEFAULT_LOCATION;

        float end = StartOf(otherGame);
        if (_roomManager!.GameCameraController.DoViewsOverlap(this, from, end)) end = StartOf(thisGame);
        return FractionOf(otherGame, end);
    }

    // Converts a place in the world into a fraction of the street as it is with one game alone.
    private static float FractionOf(RoomSettingOverride setting, float position) =>
        (position - setting.roomLimits.X) / (setting.roomLimits.Y - setting.roomLimits.X);

    // Returns the place in the world where a game begins.
    private float StartOf(RoomSettingOverride setting) =>
        CalculatePositionFromPercentage(setting.roomLimits, setting.cameraPositionInRoom);

    private bool IsOfThisGame(RoomSettingOverride setting) => _appManager != null && _appManager.IsActiveGame(setting.gameId);

    private bool IsAvailable(RoomSettingOverride setting) =>
        _appManager != null && (_appManager.IsAppPublished(setting.gameId) || _appManager.IsAppInstalled(setting.gameId));

    /// <summary>How long the street is with one game of the family, and where in the street that game begins.</summary>
    [Saved]
    public class RoomSettingOverride
    {
        public int gameId;
        public Vector2 roomLimits; // the x of the left and the right end, in units
        public float cameraPositionInRoom; // where the camera starts: 0 is the left end, 1 the right one
    }
}

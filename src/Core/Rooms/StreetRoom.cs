namespace Framework.Core;

/// <summary>The street that the games of the family share. Each further game makes it longer to the right.</summary>
/// <remarks>
/// There are two kinds of fractions, because one game doesn't know how long the street is with the others. Both are 0 at the left end,
/// which is the same for all games. A start location, which one game leaves for another, is 1 where the street ends with one game alone.
/// The camera's fraction is 1 where the whole street ends. Some names say "percentage" for either of them.
/// </remarks>
[Saved]
public class StreetRoom : Room
{
    public RoomSettingOverride[] roomSettingOverrides = []; // one for each game, the shortest street first

    private RoomManager? _roomManager;
    private AppManager? _appManager;

    private RoomSettingOverride? ThisGame =>
        Array.FindLast(roomSettingOverrides, game => _appManager != null && _appManager.IsActiveGame(game.gameId));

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
        if (room != this) return;
        RoomSettingOverride? longest = Array.FindLast(roomSettingOverrides, IsAvailable);
        if (longest is null) return;

        float start = ThisGame is { } thisGame ? StartOf(thisGame) : 0;
        LeftLimit = longest.roomLimits.X;
        RightLimit = longest.roomLimits.Y;
        CameraPositionInRoom = ToCameraFraction(start); // after the limits, by which the fraction is measured
    }

    /// <summary>Converts a start location into the x of a place in the world.</summary>
    /// <param name="roomLimits">The ends of the street with the one game that the start location is for.</param>
    public float CalculatePositionFromPercentage(Vector2 roomLimits, float startLocation) =>
        (roomLimits.Y - roomLimits.X) * startLocation + LeftLimit;

    /// <summary>Converts a start location for this game into the camera's fraction.</summary>
    public float CalculateRealPositionPercentage(float startLocation)
    {
        float x = ThisGame is { } thisGame ? CalculatePositionFromPercentage(thisGame.roomLimits, startLocation) : 0;
        return ToCameraFraction(x);
    }

    /// <summary>Converts the x of a place in the world into a start location for this game.</summary>
    public float CalculateRealPercentageFromPosition(float x) => ThisGame is { } thisGame ? StartLocationOf(x, thisGame) : 0;

    public override float ToStartLocation(float x) => CalculateRealPercentageFromPosition(x);

    /// <summary>
    /// Finds where in the street a child arrives who rides to another game. That is where the other game begins or, if the child can see
    /// that place already, where this game begins. A ride must not end where it began.
    /// </summary>
    /// <param name="gameId">The other game.</param>
    /// <param name="from">The x at which the ride begins.</param>
    /// <returns>A start location for the other game.</returns>
    internal float FindEndOfRide(int gameId, float from)
    {
        RoomSettingOverride? otherGame = Array.FindLast(roomSettingOverrides, game => game.gameId == gameId);
        if (otherGame is null || ThisGame is not { } thisGame) return RoomManager.DEFAULT_LOCATION;

        float end = StartOf(otherGame);
        if (_roomManager!.GameCameraController.DoViewsOverlap(this, from, end)) end = StartOf(thisGame);
        return StartLocationOf(end, otherGame);
    }

    private static float StartLocationOf(float x, RoomSettingOverride game) =>
        (x - game.roomLimits.X) / (game.roomLimits.Y - game.roomLimits.X);

    // The inherited method converts into the camera's fraction, as it measures by the limits of the whole street.
    private float ToCameraFraction(float x) => CalculatePercentageFromPosition(x);

    // Returns the x at which a game begins.
    private float StartOf(RoomSettingOverride game) => CalculatePositionFromPercentage(game.roomLimits, game.cameraPositionInRoom);

    private bool IsAvailable(RoomSettingOverride game) =>
        _appManager != null && (_appManager.IsAppPublished(game.gameId) || _appManager.IsAppInstalled(game.gameId));

    /// <summary>How far the street goes with one game of the family alone, and where in the street that game begins.</summary>
    [Saved]
    public class RoomSettingOverride
    {
        public int gameId;
        public Vector2 roomLimits; // the x of the left and the right end, in units
        public float cameraPositionInRoom; // where the game begins, as a start location
    }
}

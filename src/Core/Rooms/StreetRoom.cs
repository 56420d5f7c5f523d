namespace Framework.Core;

/// <summary>The street that the games of the family share. Each further game makes it longer to the right.</summary>
/// <remarks>
/// There are two kinds of fractions, because one game doesn't know how long the street is with the others. A start location, which one game
/// leaves for another, is a fraction of the part that the street has with one game alone. The camera needs a fraction of the whole street.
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
        if (room != this || Array.FindLast(roomSettingOverrides, IsAvailable) is not { } longest) return;
        float start = ThisGame is { } thisGame ? StartOf(thisGame) : 0;
        LeftLimit = longest.roomLimits.X;
        RightLimit = longest.roomLimits.Y;
        CameraPositionInRoom = CalculatePercentageFromPosition(start);
    }

    /// <summary>Converts a fraction of the street as it is with one game alone into a place in the world.</summary>
    /// <param name="roomLimits">The ends of the street with that game alone. The left end is the same with all games.</param>
    /// <param name="fraction">From 0 at the left end to 1 at the right one.</param>
    /// <returns>The x of the place.</returns>
    public float CalculatePositionFromPercentage(Vector2 roomLimits, float fraction) =>
        (roomLimits.Y - roomLimits.X) * fraction + LeftLimit;

    /// <summary>Converts a start location into a fraction of the whole street, for the camera.</summary>
    /// <param name="startLocation">A fraction of the street as it is with this game alone.</param>
    public float CalculateRealPositionPercentage(float startLocation)
    {
        float x = ThisGame is { } thisGame ? CalculatePositionFromPercentage(thisGame.roomLimits, startLocation) : 0;
        return CalculatePercentageFromPosition(x);
    }

    /// <summary>Converts the x of a place in the world into a start location.</summary>
    /// <returns>A fraction of the street as it is with this game alone.</returns>
    public float CalculateRealPercentageFromPosition(float x) => ThisGame is { } thisGame ? FractionOf(thisGame, x) : 0;

    public override float ToStartLocation(float x) => CalculateRealPercentageFromPosition(x);

    /// <summary>
    /// Finds where in the street a child arrives who rides to another game. That is where the other game begins. But if the child can see
    /// that place already, it is where this game begins: a ride that ended where it began would not look like one.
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
        return FractionOf(otherGame, end);
    }

    // Converts the x of a place in the world into a fraction of the street as it is with one game alone.
    private static float FractionOf(RoomSettingOverride game, float x) =>
        (x - game.roomLimits.X) / (game.roomLimits.Y - game.roomLimits.X);

    // Returns the x at which a game begins.
    private float StartOf(RoomSettingOverride game) => CalculatePositionFromPercentage(game.roomLimits, game.cameraPositionInRoom);

    private bool IsAvailable(RoomSettingOverride game) =>
        _appManager != null && (_appManager.IsAppPublished(game.gameId) || _appManager.IsAppInstalled(game.gameId));

    /// <summary>How long the street is with one game of the family, and where in the street that game begins.</summary>
    [Saved]
    public class RoomSettingOverride
    {
        public int gameId;
        public Vector2 roomLimits; // the x of the left and the right end, in units
        public float cameraPositionInRoom; // where the camera starts: 0 is the left end, 1 the right one
    }
}

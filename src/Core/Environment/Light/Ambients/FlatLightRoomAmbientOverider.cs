namespace Framework.Extensions;

/// <summary>
/// Tints the picture of another room, which is seen through a window or a door, by the light that the child has left on in that room.
/// </summary>
/// <remarks>
/// No <see cref="FlatLightReceiver"/> may light the picture, because that would tint it by the light of the present room. "Overide" is a
/// misspelt name that saves contain.
/// </remarks>
[Saved]
public class FlatLightRoomAmbientOverider : RoomAmbientReader
{
    public FrameworkEvent AmbientOveride = new(); // raised for each sprite that was tinted
    public FrameworkEvent FlatLightRefresh = new(); // raised only if content calls DispatchRefreshEvents
    public SpriteRenderer?[] renderersToChange = []; // the picture; if this is empty, the sprite on this object

    private RoomManager? _roomManager;
    private Gradient? _indoorLight; // from bright (0) to dark (1)

    public event Action? OnAmbientOveride;
    public event Action? OnFlatLightRefresh;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (managerRunner == null) return;
        _roomManager = managerRunner.GetManager<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _indoorLight = managerRunner.GetManager<EnvironmentManager>()?.flatLightManager?.data?.inside;
        if (renderersToChange is not { Length: > 0 }) renderersToChange = [GetComponent<SpriteRenderer>()];
    }

    protected override void Start()
    {
        // A picture that was hidden while its room was loaded is created only now, and has missed that event.
        if (_roomManager is { IsLoadingRoom: false, CurrentRoom: { } room }) RoomManager_OnRoomLoaded(room);
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    /// <summary>Tints the picture by the saved light of the other room.</summary>
    /// <param name="loaded">The present room. It makes no difference.</param>
    public void RoomManager_OnRoomLoaded(Room loaded) => OverrideSpriteRendererColor(GetAmbientValue());

    /// <summary>Tints the picture.</summary>
    /// <param name="value">How dark the other room is, from 0 to 1.</param>
    public void OverrideSpriteRendererColor(float value)
    {
        if (_indoorLight is null) return;
        foreach (SpriteRenderer? sprite in renderersToChange)
        {
            if (sprite == null) continue;
            sprite.Color = _indoorLight.Evaluate(value);
            DispatchOverideEvents();
        }
    }

    public void DispatchOverideEvents() => EventPair.Raise(OnAmbientOveride, AmbientOveride);

    public void DispatchRefreshEvents() => EventPair.Raise(OnFlatLightRefresh, FlatLightRefresh);
}

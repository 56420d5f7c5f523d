namespace Framework.Extensions;

/// <summary>A view into another room has the light that was left on there, none of this one's: no receiver may light it.</summary>
[Saved]
public class FlatLightRoomAmbientOverider : RoomAmbientReader
{
    public FrameworkEvent AmbientOveride = new();
    public FrameworkEvent FlatLightRefresh = new();
    public SpriteRenderer?[] renderersToChange = []; // empty means its own sprite

    private RoomManager? _roomManager;
    private Gradient? defaultColorGradientForFlatLights;

    public event Action? OnAmbientOveride;
    public event Action? OnFlatLightRefresh;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (managerRunner == null) return;
        _roomManager = managerRunner.GetManager<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
        defaultColorGradientForFlatLights = managerRunner.GetManager<EnvironmentManager>()?.flatLightManager?.data?.inside;
        if (renderersToChange is not { Length: > 0 }) renderersToChange = [GetComponent<SpriteRenderer>()];
    }

    // One that was hidden when its room was loaded has not heard of that.
    protected override void Start()
    {
        if (_roomManager is { IsLoadingRoom: false, CurrentRoom: { } room }) RoomManager_OnRoomLoaded(room);
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    public void RoomManager_OnRoomLoaded(Room loaded) => OverrideSpriteRendererColor(GetAmbientValue());

    public void OverrideSpriteRendererColor(float value)
    {
        if (defaultColorGradientForFlatLights is null) return;
        foreach (SpriteRenderer? sprite in renderersToChange)
        {
            if (sprite == null) continue;
            sprite.Color = defaultColorGradientForFlatLights.Evaluate(value);
            DispatchOverideEvents();
        }
    }

    public void DispatchOverideEvents() => EventPair.Raise(OnAmbientOveride, AmbientOveride);

    public void DispatchRefreshEvents() => EventPair.Raise(OnFlatLightRefresh, FlatLightRefresh);
}

using Kind = Framework.Extensions.WeatherRoomElementBase.WeatherElementType;

namespace Framework.Extensions;

/// <summary>Snow and puddles grow while the weather lasts and go when it ends; the room remembers how far.</summary>
[Saved]
public class WeatherRoomElementSaver : Behaviour
{
    // 0…1, as of the start times.
    public float rainProgressPercent;
    public float snowProgressPercent;
    public CrossSceneReference weatherElementsParent = null!;
    public float growAnimationDuration = 20;
    public float shrinkAnimationDuration = 5;
    public WeatherState savedWeatherState;

    // When each last began to grow or to shrink.
    private float rainAnimationStartTime;
    private float snowAnimationStartTime;
    private bool firstStart;
    private EnvironmentManager? _environment;
    private RoomManager? _roomManager;

    private List<WeatherRoomElementBase> Decorations =>
        weatherElementsParent?.GameObject?.GetComponentsBelow<WeatherRoomElementBase>() ?? [];

    protected override void Start()
    {
        _environment = ManagerRunner.Find<EnvironmentManager>();
        _roomManager = ManagerRunner.Find<RoomManager>();
        _environment?.OnWeatherChanged += Environment_OnWeatherChanged;
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;

        // Only what has gone on growing is still there: the rest would be back in full with the next rain.
        WeatherState weather = _environment?.weatherState ?? WeatherState.sunny;
        if (weather != savedWeatherState || weather != WeatherState.rain) rainProgressPercent = 0;
        if (weather != savedWeatherState || weather != WeatherState.snow) snowProgressPercent = 0;
        foreach (WeatherRoomElementBase decoration in Decorations)
            decoration.Setup(growAnimationDuration, shrinkAnimationDuration);

        firstStart = true;
        Show(weather);
        firstStart = false;
    }

    protected override void WhenDestroyed()
    {
        _environment?.OnWeatherChanged -= Environment_OnWeatherChanged;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    public void ResetProgressPercent() => rainProgressPercent = snowProgressPercent = 0;

    // Every room load announces the weather once more; what is growing has not shrunk meanwhile.
    private void Environment_OnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        if (state != savedWeatherState) Show(state);
    }

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (KindOf(savedWeatherState) is not { } growing) return;
        float progress = Advance(growing, growAnimationDuration, direction: 1);
        if (growing == Kind.Rain) Debug.Log(progress);
    }

    private void Show(WeatherState weather)
    {
        if (weather != savedWeatherState && KindOf(savedWeatherState) is { } ended) Shrink(ended);
        if (KindOf(weather) is { } begun) Grow(begun);
        savedWeatherState = weather;
    }

    private void Grow(Kind kind)
    {
        float progress = Advance(kind, shrinkAnimationDuration, direction: firstStart ? 0 : -1);
        foreach (WeatherRoomElementBase decoration in Decorations) decoration.GrowElements(kind, progress, firstStart);
    }

    private void Shrink(Kind kind)
    {
        float progress = Advance(kind, growAnimationDuration, direction: 1);
        foreach (WeatherRoomElementBase decoration in Decorations) decoration.ShrinkElements(kind, progress, firstStart);
    }

    /// <summary>Brings the progress up to now, after it has grown (1), shrunk (-1) or rested (0) since its start time.</summary>
    private float Advance(Kind kind, float duration, int direction)
    {
        ref float progress = ref kind == Kind.Rain ? ref rainProgressPercent : ref snowProgressPercent;
        ref float since = ref kind == Kind.Rain ? ref rainAnimationStartTime : ref snowAnimationStartTime;
        progress = Maths.Clamp01(progress + direction * (duration > 0 ? (Time.Now - since) / duration : 1));
        since = Time.Now;
        return progress;
    }

    private static Kind? KindOf(WeatherState weather) => weather switch
    {
        WeatherState.rain => Kind.Rain,
        WeatherState.snow => Kind.Snow,
        _ => null,
    };
}

using Kind = Framework.Extensions.WeatherRoomElementBase.WeatherElementType;

namespace Framework.Extensions;

/// <summary>
/// Lets puddles and snow grow while it rains or snows, and shrink afterwards. It saves how far they have grown, so that they go on from
/// there at the next visit to the room.
/// </summary>
[Saved]
public class WeatherRoomElementSaver : Behaviour
{
    // How far puddles and snow had grown when that last changed direction, or was saved: from 0 to 1.
    public float rainProgressPercent;
    public float snowProgressPercent;

    public CrossSceneReference weatherElementsParent = null!; // has all puddles and all snow below it
    public float growAnimationDuration = 20; // seconds from nothing to the full size
    public float shrinkAnimationDuration = 5; // seconds from the full size to nothing
    public WeatherState savedWeatherState;

    // The times of the two values above.
    private float _rainProgressTime;
    private float _snowProgressTime;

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

        // Puddles and snow stay only if their weather has lasted since the room was saved.
        WeatherState weather = _environment?.weatherState ?? WeatherState.sunny;
        bool isSameWeather = weather == savedWeatherState;
        if (!isSameWeather || weather != WeatherState.rain) rainProgressPercent = 0;
        if (!isSameWeather || weather != WeatherState.snow) snowProgressPercent = 0;

        foreach (WeatherRoomElementBase decoration in Decorations)
            decoration.Setup(growAnimationDuration, shrinkAnimationDuration);
        Show(weather, firstStart: true);
    }

    protected override void WhenDestroyed()
    {
        _environment?.OnWeatherChanged -= Environment_OnWeatherChanged;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    public void ResetProgressPercent()
    {
        rainProgressPercent = 0;
        snowProgressPercent = 0;
    }

    private void Environment_OnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        // The event also comes at every room load. Then nothing has begun to shrink.
        if (state != savedWeatherState) Show(state, firstStart: false);
    }

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (FindKind(savedWeatherState) is not { } growing) return;
        float progress = AddToProgress(growing, ShareSinceLastChange(growing, growAnimationDuration));
        if (growing == Kind.Rain) Debug.Log(progress);
    }

    private void Show(WeatherState weather, bool firstStart)
    {
        if (weather != savedWeatherState && FindKind(savedWeatherState) is { } ended) Shrink(ended, firstStart);
        if (FindKind(weather) is { } begun) Grow(begun, firstStart);
        savedWeatherState = weather;
    }

    private void Grow(Kind kind, bool firstStart)
    {
        // It has been shrinking up to now, but not while the child was away.
        float shrunk = firstStart ? 0 : ShareSinceLastChange(kind, shrinkAnimationDuration);
        float progress = AddToProgress(kind, -shrunk);
        foreach (WeatherRoomElementBase decoration in Decorations) decoration.GrowElements(kind, progress, firstStart);
    }

    private void Shrink(Kind kind, bool firstStart)
    {
        float grown = ShareSinceLastChange(kind, growAnimationDuration);
        float progress = AddToProgress(kind, grown);
        foreach (WeatherRoomElementBase decoration in Decorations) decoration.ShrinkElements(kind, progress, firstStart);
    }

    /// <summary>Returns how much grows or shrinks between the last change of the progress and now, as a share of the full size.</summary>
    /// <param name="duration">The seconds for the full size.</param>
    private float ShareSinceLastChange(Kind kind, float duration)
    {
        float lastChange = kind == Kind.Rain ? _rainProgressTime : _snowProgressTime;
        return duration > 0 ? (Time.Now - lastChange) / duration : 1;
    }

    /// <returns>The new progress.</returns>
    private float AddToProgress(Kind kind, float change)
    {
        if (kind == Kind.Rain)
        {
            rainProgressPercent = Maths.Clamp01(rainProgressPercent + change);
            _rainProgressTime = Time.Now;
            return rainProgressPercent;
        }
        snowProgressPercent = Maths.Clamp01(snowProgressPercent + change);
        _snowProgressTime = Time.Now;
        return snowProgressPercent;
    }

    /// <summary>Returns what a weather leaves in the room, or null for sunshine.</summary>
    private static Kind? FindKind(WeatherState weather) => weather switch
    {
        WeatherState.rain => Kind.Rain,
        WeatherState.snow => Kind.Snow,
        _ => null,
    };
}

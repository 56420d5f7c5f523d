using Kind = Framework.Extensions.WeatherRoomElementBase.WeatherElementType;

namespace Framework.Extensions;

/// <summary>
/// Lets puddles and snow grow while it rains or snows, and shrink afterwards. Their size is saved, and they go on from there at the next
/// visit to the room.
/// </summary>
[Saved]
public class WeatherRoomElementSaver : Behaviour
{
    // How far puddles and snow had grown at their last change, from 0 (nothing) to 1 (the full size). A change is when they begin to grow
    // or to shrink, and when growing ones are saved. Between two changes, the size follows from the time since the last one.
    public float rainProgressPercent;
    public float snowProgressPercent;

    public CrossSceneReference weatherElementsParent = null!; // has all puddles and all snow below it
    public float growAnimationDuration = 20; // seconds from nothing to the full size
    public float shrinkAnimationDuration = 5; // seconds from the full size to nothing
    public WeatherState savedWeatherState; // the weather that shows in the room; when the room is loaded, that of the last visit

    private readonly float[] _changeTimes = new float[2]; // when the last change of each kind was; 0 after a load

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

        // Puddles and snow keep their progress only if their weather has lasted since the room was saved.
        WeatherState weather = _environment?.weatherState ?? WeatherState.sunny;
        bool isSameWeather = weather == savedWeatherState;
        if (!isSameWeather || weather != WeatherState.rain) rainProgressPercent = 0;
        if (!isSameWeather || weather != WeatherState.snow) snowProgressPercent = 0;

        foreach (WeatherRoomElementBase decoration in Decorations)
            decoration.Setup(growAnimationDuration, shrinkAnimationDuration);
        Show(weather, isRoomLoad: true);
    }

    protected override void WhenDestroyed()
    {
        _environment?.OnWeatherChanged -= Environment_OnWeatherChanged;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    /// <summary>Forgets the saved progress. What shows in the room stays as it is. The game doesn't call this.</summary>
    public void ResetProgressPercent()
    {
        rainProgressPercent = 0;
        snowProgressPercent = 0;
    }

    private void Environment_OnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        // At a room load, the event comes even if the weather is the same. To begin to grow again would take back some of the progress.
        if (state != savedWeatherState) Show(state, isRoomLoad: false);
    }

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        // Only what grows has to be brought up to date. What shrinks is gone at the next visit.
        if (FindKind(savedWeatherState) is not { } growing) return;
        float progress = NoteGrowth(growing);
        if (growing == Kind.Rain) Debug.Log(progress);
    }

    /// <summary>Lets what the last weather has left shrink, and what this weather leaves grow.</summary>
    /// <param name="isRoomLoad">Whether the room has just been loaded.</param>
    private void Show(WeatherState weather, bool isRoomLoad)
    {
        if (weather != savedWeatherState && FindKind(savedWeatherState) is { } ended) Shrink(ended, isRoomLoad);
        if (FindKind(weather) is { } begun) Grow(begun, isRoomLoad);
        savedWeatherState = weather;
    }

    private void Grow(Kind kind, bool isRoomLoad)
    {
        // What is to grow has been shrinking up to now. After a load, it goes on from the saved progress.
        float shrunk = isRoomLoad ? 0 : ShareSinceLastChange(kind, shrinkAnimationDuration);
        float progress = ChangeProgress(kind, -shrunk);
        foreach (WeatherRoomElementBase decoration in Decorations) decoration.GrowElements(kind, progress, isRoomLoad);
    }

    private void Shrink(Kind kind, bool isRoomLoad)
    {
        // If the weather has changed while the child was away, what it had left counts as having grown since the start of the game. That is
        // mostly long enough for the full size, which the child now sees shrink.
        float progress = NoteGrowth(kind);
        foreach (WeatherRoomElementBase decoration in Decorations) decoration.ShrinkElements(kind, progress, isRoomLoad);
    }

    /// <summary>Adds what one kind has grown since its last change to its progress, and returns the new progress.</summary>
    private float NoteGrowth(Kind kind) => ChangeProgress(kind, ShareSinceLastChange(kind, growAnimationDuration));

    /// <summary>Returns how much has grown or shrunk since the last change, as a share of the full size.</summary>
    /// <param name="duration">The seconds from nothing to the full size, or back.</param>
    private float ShareSinceLastChange(Kind kind, float duration) =>
        duration > 0 ? (Time.Now - _changeTimes[(int)kind]) / duration : 1;

    /// <summary>Adds to the progress of one kind, notes the time of this change, and returns the new progress.</summary>
    private float ChangeProgress(Kind kind, float change)
    {
        float before = kind == Kind.Rain ? rainProgressPercent : snowProgressPercent;
        float progress = Maths.Clamp01(before + change);
        if (kind == Kind.Rain) rainProgressPercent = progress;
        else snowProgressPercent = progress;
        _changeTimes[(int)kind] = Time.Now;
        return progress;
    }

    /// <summary>Returns what a weather leaves in the room, or null for sunshine.</summary>
    private static Kind? FindKind(WeatherState weather) => weather switch
    {
        WeatherState.rain => Kind.Rain,
        WeatherState.snow => Kind.Snow,
        _ => null,
    };
}

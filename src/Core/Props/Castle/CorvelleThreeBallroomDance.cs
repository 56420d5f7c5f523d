using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A ball. Everybody in the room who is free goes to a spot on the dance floor and dances there for a while. People who get up from their
/// chairs during the dance join in. The ballroom can also make its guests and things fly, with or without a dance.
/// </summary>
public class CorvelleThreeBallroomDance : Prop
{
    private const float GLIDE_SECONDS = 0.5f; // to a spot on the dance floor

    public int DurationTime = 10; // seconds that a dance lasts
    public ActionTransform? FlyElementsHolder; // moves a whole group that flies, such as a flock that comes down from the ceiling
    public ActionBase[] StartDanceMachineAction = []; // run for as long as the dance lasts
    public ActionTransformCurves[] FlyActionMovement = []; // each moves one thing that flies by itself, such as a cloud with a seat
    public Socket[] CharacterSockets = []; // the spots on the dance floor, for one dancer each
    public Socket[] chairSockets = [];
    public FrameworkEvent OnStartDance = new();
    public FrameworkEvent OnStopDance = new();
    public FrameworkEvent OnStartFly = new();
    public FrameworkEvent OnStopFly = new();

    // People who join the dance if there is one when they next come down on the floor. Those on chairs are watched all the time, because a
    // dance may begin while they sit. Each action ends the watching of that person.
    private readonly Dictionary<Draggable, Action> _watched = [];
    private Work _dance = null!;
    private float _secondsDanced;
    private bool _isFlying;
    private bool _mayBeInTheAir; // since the last save, something has flown, and may still be on its way down

    protected override void Start()
    {
        _dance = new Work(this, IE_Dance, EndDance) { WhenInterrupted = Work.Interruption.BreaksOff };
        BeforeSave(LandAtOnce);
        foreach (Socket chair in chairSockets) WhenReceived(chair, WatchSitter);
        WhenLoaded(WatchAllSitters);
        WhenPulledFromStrip(WatchDuringDance);
        WhenPutIntoStrip(StopWatching);
    }

    /// <summary>Begins a dance. One that is on already starts from the beginning, and people who are free by now join it.</summary>
    public void StartDance()
    {
        DraggableSocketHandler[] guests =
            [.. Scenes.FindComponents<CharacterController>().Select(FindFreeGuest).OfType<DraggableSocketHandler>()];
        Socket[] freeSpots = Array.FindAll(CharacterSockets, spot => !spot.IsFull);
        int dancerCount = Math.Min(guests.Length, freeSpots.Length);

        // Both are sorted from left to right, so that friends who stand side by side also dance side by side.
        DraggableSocketHandler[] dancers = [.. guests.Take(dancerCount).OrderBy(guest => guest.Transform.X)];
        Socket[] spots = [.. freeSpots.Take(dancerCount).OrderBy(spot => spot.Transform.X)];
        for (int i = 0; i < dancerCount; i++) Lead(dancers[i], spots[i]);

        _secondsDanced = 0; // if a dance is on, Begin does nothing, and that dance begins anew with this
        _dance.Begin();
    }

    public void StopDance() => _dance.BreakOff();

    public void StartCharactersFly() => SetFlying(true);

    public void StopCharactersFly() => SetFlying(false);

    public void ToggleCharactersFly() => SetFlying(!_isFlying);

    private IEnumerator IE_Dance()
    {
        OnStartDance.Invoke();
        foreach (ActionBase action in StartDanceMachineAction) action.Execute();
        while (_secondsDanced < DurationTime)
        {
            yield return Wait.NextFrame;
            _secondsDanced += Time.Delta;
        }
    }

    private void EndDance()
    {
        OnStopDance.Invoke();
        foreach (ActionBase action in StartDanceMachineAction) action.Revert();
        StopCharactersFly();
        foreach (Socket spot in CharacterSockets) LetGo(spot);
    }

    /// <summary>Lets a dancer go, who stays where they danced.</summary>
    private static void LetGo(Socket spot)
    {
        SocketHandlerBase[] dancers = [.. spot.Elements];
        spot.TryToRemoveAll(drop: true);
        // Dropped people step aside from each other. The dancers would end up in front of the buttons, so they are put back.
        foreach (SocketHandlerBase dancer in dancers) dancer.Transform.X = spot.Transform.X;
    }

    private void SetFlying(bool isFlying)
    {
        if (_isFlying == isFlying) return;
        _isFlying = isFlying;
        _mayBeInTheAir = true;
        Run(FlyElementsHolder);
        foreach (ActionTransformCurves flight in FlyActionMovement) Run(flight);
        (isFlying ? OnStartFly : OnStopFly).Invoke();

        void Run(ActionBase? flight)
        {
            if (isFlying) flight.OrNone()?.Execute();
            else flight.OrNone()?.Revert();
        }
    }

    /// <summary>Brings everything down without a flight, as it would be saved in the air otherwise.</summary>
    private void LandAtOnce()
    {
        if (!_mayBeInTheAir) return;
        StopCharactersFly();
        foreach (ActionTransformCurves flight in FlyActionMovement) flight.Halt(finish: true);
        _mayBeInTheAir = false;
    }

    /// <summary>Returns a person as a guest who can dance, or null if they sit or are held by a finger.</summary>
    private static DraggableSocketHandler? FindFreeGuest(SceneObject person)
    {
        if (person.GetComponent<Draggable>() is not { IsInHand: false }) return null;
        return person.GetComponent<DraggableSocketHandler>() is { InSocket: false } guest ? guest : null;
    }

    /// <summary>Lets a guest glide to a spot of the dance floor.</summary>
    private static void Lead(DraggableSocketHandler guest, Socket spot) =>
        spot.TryToReceive(guest, setting: new ReceivingSetting { overrideTweenDuration = GLIDE_SECONDS });

    private void WatchAllSitters()
    {
        foreach (SocketHandlerBase sitter in chairSockets.SelectMany(chair => chair.Elements)) WatchSitter(sitter);
    }

    private void WatchSitter(SocketHandlerBase sitter)
    {
        if (sitter.OrNone()?.GetComponent<CharacterController>() is { } person) WatchForLanding(person);
    }

    private void WatchDuringDance(CharacterController person)
    {
        if (_dance.IsOn) WatchForLanding(person);
    }

    /// <summary>Waits until a person next comes down on the floor. If there is a dance then, they join it.</summary>
    private void WatchForLanding(CharacterController person)
    {
        StopWatching(person);
        if (person.GetComponent<Draggable>() is not { } guest) return;

        void FellDown(Contact2D contact, DraggableBase item) => StartRoutine(IE_Join(guest));
        void PlacedOnGround(PlacementCollider surface) => StartRoutine(IE_Join(guest));
        guest.OnFellDown += FellDown;
        guest.OnPlacedOnGround += PlacedOnGround;
        _watched[guest] = WhenGone(() =>
        {
            guest.OnFellDown -= FellDown;
            guest.OnPlacedOnGround -= PlacedOnGround;
        });
    }

    private void StopWatching(CharacterController person)
    {
        if (person.GetComponent<Draggable>() is { } guest && _watched.Remove(guest, out Action? stopWatching)) stopWatching();
    }

    /// <summary>Leads a guest who was watched, and has just come down, to a free spot. Nothing happens if there is no dance.</summary>
    private IEnumerator IE_Join(Draggable guest)
    {
        if (!_watched.Remove(guest, out Action? stopWatching)) yield break;
        stopWatching();
        yield return Wait.NextFrame; // until then, a guest whom a finger has just let go still counts as held
        if (!_dance.IsOn || FindFreeGuest(guest) is not { } dancer) yield break;
        if (Array.Find(CharacterSockets, spot => spot.CanReceive(dancer)) is { } freeSpot) Lead(dancer, freeSpot);
    }
}

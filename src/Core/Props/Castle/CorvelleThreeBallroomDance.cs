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

    private readonly Dictionary<Draggable, Action> _latecomers = []; // people who may join the dance, and what stops waiting for each
    private Work _dance = null!;
    private float _secondsDanced;
    private bool _isFlying;
    private bool _hasFlownSinceSave;

    protected override void Start()
    {
        _dance = new Work(this, IE_Dance, EndDance) { WhenInterrupted = Work.Interruption.BreaksOff };
        BeforeSave(LandAtOnce);
        foreach (Socket chair in chairSockets) WhenReceived(chair, ExpectSitter);
        WhenLoaded(() =>
        {
            foreach (SocketHandlerBase sitter in chairSockets.SelectMany(chair => chair.Elements)) ExpectSitter(sitter);
        });
        WhenPulledFromStrip(ExpectDuringDance);
        WhenPutIntoStrip(Forget);
    }

    /// <summary>Begins a dance. One that is on already starts from the beginning, and people who are free by now join it.</summary>
    public void StartDance()
    {
        _secondsDanced = 0;
        DraggableSocketHandler[] guests =
            [.. Scenes.FindComponents<CharacterController>().Select(FindFreeGuest).OfType<DraggableSocketHandler>()];
        Socket[] spots = [.. CharacterSockets.Where(spot => !spot.IsFull).Take(guests.Length)];

        // From left to right, so that friends who stand side by side also dance side by side.
        DraggableSocketHandler[] dancers = [.. guests.Take(spots.Length).OrderBy(guest => guest.Transform.X)];
        Socket[] spotsInOrder = [.. spots.OrderBy(spot => spot.Transform.X)];
        for (int i = 0; i < dancers.Length; i++) Lead(dancers[i], spotsInOrder[i]);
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
        _hasFlownSinceSave = true;
        Run(FlyElementsHolder);
        foreach (ActionTransformCurves flight in FlyActionMovement) Run(flight);
        (isFlying ? OnStartFly : OnStopFly).Invoke();

        void Run(ActionBase? flight)
        {
            if (isFlying) flight.OrNone()?.Execute();
            else flight.OrNone()?.Revert();
        }
    }

    // Anything that is still on its way down would be saved in the air.
    private void LandAtOnce()
    {
        if (!_hasFlownSinceSave) return;
        StopCharactersFly();
        foreach (ActionTransformCurves flight in FlyActionMovement) flight.Halt(finish: true);
        _hasFlownSinceSave = false;
    }

    /// <summary>Returns null for a person who sits or is held by a finger. These people stay where they are.</summary>
    private static DraggableSocketHandler? FindFreeGuest(SceneObject person)
    {
        if (person.GetComponent<Draggable>() is not { IsInHand: false }) return null;
        return person.GetComponent<DraggableSocketHandler>() is { InSocket: false } guest ? guest : null;
    }

    private static void Lead(DraggableSocketHandler guest, Socket spot) =>
        spot.TryToReceive(guest, setting: new ReceivingSetting { overrideTweenDuration = GLIDE_SECONDS });

    private void ExpectSitter(SocketHandlerBase sitter)
    {
        if (sitter.OrNone()?.GetComponent<CharacterController>() is { } person) Expect(person);
    }

    private void ExpectDuringDance(CharacterController person)
    {
        if (_dance.IsOn) Expect(person);
    }

    /// <summary>Waits until a person next comes down on the floor. If there is a dance then, they join it.</summary>
    private void Expect(CharacterController person)
    {
        Forget(person);
        if (person.GetComponent<Draggable>() is not { } guest) return;

        void FellDown(Contact2D contact, DraggableBase item) => StartRoutine(IE_Join(guest));
        void PlacedOnGround(PlacementCollider surface) => StartRoutine(IE_Join(guest));
        guest.OnFellDown += FellDown;
        guest.OnPlacedOnGround += PlacedOnGround;
        _latecomers[guest] = WhenGone(() =>
        {
            guest.OnFellDown -= FellDown;
            guest.OnPlacedOnGround -= PlacedOnGround;
        });
    }

    private void Forget(CharacterController person)
    {
        if (person.GetComponent<Draggable>() is { } guest && _latecomers.Remove(guest, out Action? stopWaiting)) stopWaiting();
    }

    private IEnumerator IE_Join(Draggable guest)
    {
        if (!_latecomers.Remove(guest, out Action? stopWaiting)) yield break;
        stopWaiting();
        yield return Wait.NextFrame; // until then, a guest whom a finger has just let go still counts as held
        if (!_dance.IsOn || FindFreeGuest(guest) is not { } dancer) yield break;
        if (Array.Find(CharacterSockets, spot => spot.CanReceive(dancer)) is { } freeSpot) Lead(dancer, freeSpot);
    }
}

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

    // People who join the dance when they next come down on the floor. Each action ends the waiting for that person.
    private readonly Dictionary<Draggable, Action> _invited = [];
    private Work _dance = null!;
    private float _secondsDanced;
    private bool _isFlying;
    private bool _hasFlownSinceSave; // also true while fliers are still on their way down

    protected override void Start()
    {
        _dance = new Work(this, IE_Dance, EndDance) { WhenInterrupted = Work.Interruption.BreaksOff };
        BeforeSave(LandAtOnce);
        foreach (Socket chair in chairSockets) WhenReceived(chair, InviteSitter);
        WhenLoaded(InviteAllSitters);
        WhenPulledFromStrip(InviteDuringDance);
        WhenPutIntoStrip(Uninvite);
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

    /// <summary>Brings everything down without a flight, as it would be saved in the air otherwise.</summary>
    private void LandAtOnce()
    {
        if (!_hasFlownSinceSave) return;
        StopCharactersFly();
        foreach (ActionTransformCurves flight in FlyActionMovement) flight.Halt(finish: true);
        _hasFlownSinceSave = false;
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

    private void InviteAllSitters()
    {
        foreach (SocketHandlerBase sitter in chairSockets.SelectMany(chair => chair.Elements)) InviteSitter(sitter);
    }

    private void InviteSitter(SocketHandlerBase sitter)
    {
        if (sitter.OrNone()?.GetComponent<CharacterController>() is { } person) Invite(person);
    }

    private void InviteDuringDance(CharacterController person)
    {
        if (_dance.IsOn) Invite(person);
    }

    /// <summary>Waits until a person next comes down on the floor. If there is a dance then, they join it.</summary>
    private void Invite(CharacterController person)
    {
        Uninvite(person);
        if (person.GetComponent<Draggable>() is not { } guest) return;

        void FellDown(Contact2D contact, DraggableBase item) => StartRoutine(IE_Join(guest));
        void PlacedOnGround(PlacementCollider surface) => StartRoutine(IE_Join(guest));
        guest.OnFellDown += FellDown;
        guest.OnPlacedOnGround += PlacedOnGround;
        _invited[guest] = WhenGone(() =>
        {
            guest.OnFellDown -= FellDown;
            guest.OnPlacedOnGround -= PlacedOnGround;
        });
    }

    private void Uninvite(CharacterController person)
    {
        if (person.GetComponent<Draggable>() is { } guest && _invited.Remove(guest, out Action? stopWaiting)) stopWaiting();
    }

    /// <summary>Leads an invited guest, who has just come down, to a free spot.</summary>
    private IEnumerator IE_Join(Draggable guest)
    {
        if (!_invited.Remove(guest, out Action? stopWaiting)) yield break;
        stopWaiting();
        yield return Wait.NextFrame; // until then, a guest whom a finger has just let go still counts as held
        if (!_dance.IsOn || FindFreeGuest(guest) is not { } dancer) yield break;
        if (Array.Find(CharacterSockets, spot => spot.CanReceive(dancer)) is { } freeSpot) Lead(dancer, freeSpot);
    }
}

using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A ball. Everybody who stands about dances for a while, each on a place of their own, and whoever gets up from a chair joins in.
/// With or without them, all that can fly there flies.
/// </summary>
public class CorvelleThreeBallroomDance : Prop
{
    private const float GLIDES_TO_PLACE = 0.5f; // seconds

    public int DurationTime = 10; // seconds
    public ActionTransform? FlyElementsHolder;
    public ActionBase[] StartDanceMachineAction = []; // on for as long as they dance
    public ActionTransformCurves[] FlyActionMovement = [];
    public Socket[] CharacterSockets = [];
    public Socket[] chairSockets = [];
    public FrameworkEvent OnStartDance = new();
    public FrameworkEvent OnStopDance = new();
    public FrameworkEvent OnStartFly = new();
    public FrameworkEvent OnStopFly = new();

    private readonly Dictionary<Draggable, Action> _latecomers = []; // with what lets them go
    private Work _dance = null!;
    private float CurrentTime; // seconds danced
    // At all since the last save.
    private bool _isFlying;
    private bool _hasFlown;

    protected override void Start()
    {
        _dance = new Work(this, IE_Dance, ComeToRest) { WhenInterrupted = Work.Interruption.BreaksOff };
        BeforeSave(LandAtOnce);
        foreach (Socket chair in chairSockets) WhenReceived(chair, ExpectWhoSits);
        WhenLoaded(() =>
        {
            foreach (SocketHandlerBase sitting in chairSockets.SelectMany(chair => chair.Elements)) ExpectWhoSits(sitting);
        });
        WhenSomebodyComes(ExpectDuringDance);
        WhenSomebodyLeaves(Forget);
    }

    /// <summary>While they dance already, they go on for as long again, with whoever is free by now.</summary>
    public void StartDance()
    {
        CurrentTime = 0;
        DraggableSocketHandler[] guests =
            [.. Scenes.FindComponents<CharacterController>().Select(FindFree).OfType<DraggableSocketHandler>()];
        Socket[] places = [.. CharacterSockets.Where(place => !place.IsFull).Take(guests.Length)];
        foreach ((DraggableSocketHandler guest, Socket place) in guests.Take(places.Length).OrderBy(Across).Zip(places.OrderBy(Across)))
            Lead(guest, place);
        _dance.Begin();

        static float Across(SceneObject one) => one.Transform.X; // friends stay side by side
    }

    public void StopDance() => _dance.BreakOff();

    public void StartCharactersFly() => SetFlying(true);

    public void StopCharactersFly() => SetFlying(false);

    public void ToggleCharactersFly() => SetFlying(!_isFlying);

    private IEnumerator IE_Dance()
    {
        OnStartDance.Invoke();
        foreach (ActionBase action in StartDanceMachineAction) action.Execute();
        for (; CurrentTime < DurationTime; CurrentTime += Time.Delta) yield return Wait.NextFrame;
    }

    private void ComeToRest()
    {
        OnStopDance.Invoke();
        foreach (ActionBase action in StartDanceMachineAction) action.Revert();
        StopCharactersFly();
        foreach (Socket place in CharacterSockets) LetGo(place);
    }

    /// <summary>They stay where they danced: each other's neighbours, they would step aside as far as before the buttons.</summary>
    private static void LetGo(Socket place)
    {
        SocketHandlerBase[] dancers = [.. place.Elements];
        place.TryToRemoveAll(drop: true);
        foreach (SocketHandlerBase dancer in dancers) dancer.Transform.X = place.Transform.X;
    }

    private void SetFlying(bool fly)
    {
        if (_isFlying == fly) return;
        _isFlying = fly;
        _hasFlown = true;
        foreach (ActionBase? flight in (ActionBase?[])[FlyElementsHolder, .. FlyActionMovement])
        {
            if (fly) flight.OrNone()?.Execute();
            else flight.OrNone()?.Revert();
        }
        (fly ? OnStartFly : OnStopFly).Invoke();
    }

    // Half way down, they would be saved in the air.
    private void LandAtOnce()
    {
        if (!_hasFlown) return;
        StopCharactersFly();
        foreach (ActionTransformCurves flight in FlyActionMovement) flight.Halt(finish: true);
        _hasFlown = false;
    }

    /// <summary>None for who sits or is held: they stay there, and take up no place.</summary>
    private static DraggableSocketHandler? FindFree(SceneObject person) =>
        person.GetComponent<Draggable>() is { IsInHand: false } &&
        person.GetComponent<DraggableSocketHandler>() is { InSocket: false } free ? free : null;

    private static void Lead(DraggableSocketHandler guest, Socket place) =>
        place.TryToReceive(guest, setting: new ReceivingSetting { overrideTweenDuration = GLIDES_TO_PLACE });

    private void ExpectWhoSits(SocketHandlerBase sitting)
    {
        if (sitting.OrNone()?.GetComponent<CharacterController>() is { } person) Expect(person);
    }

    private void ExpectDuringDance(CharacterController person)
    {
        if (_dance.IsOn) Expect(person);
    }

    /// <summary>Where they come down next, they join the dance if there is one.</summary>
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
        if (person.GetComponent<Draggable>() is { } guest && _latecomers.Remove(guest, out Action? letGo)) letGo();
    }

    // In the frame in which a finger lets go of them, they are still in hand.
    private IEnumerator IE_Join(Draggable guest)
    {
        if (!_latecomers.Remove(guest, out Action? letGo)) yield break;
        letGo();
        yield return Wait.NextFrame;
        if (_dance.IsOn && FindFree(guest) is { } dancer && Array.Find(CharacterSockets, place => place.CanReceive(dancer)) is { } place)
            Lead(dancer, place);
    }
}

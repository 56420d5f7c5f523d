using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A light switch on the wall, which turns all lamps of a room on or off. The child can also turn on each lamp by itself. When the child
/// comes back into the room, every lamp is as it was left.
/// </summary>
[Saved]
public class LightswitchController : Behaviour
{
    // A lamp is turned on and off by an action on it, which may be of any of these kinds.
    private static readonly Type[] _lampActions =
        [typeof(ActionSpriteSwap), typeof(ActionGameObjectSwap), typeof(ActionGameObjectActivator), typeof(ActionBaseAnimator)];


    // Whether lamps of all these kinds are found. If not, only those of the first kind that the room has at all.
    public bool findEveryTypeOfActions;

    public CrossSceneReference lightsReference = new(); // the object that has all lamps below it
    public AudioClip? lightsOnSound;
    public AudioClip? lightsOffSound;
    public bool[] lightElementsSavedState = []; // whether each lamp was on when the room was saved, in the order in which they are found
    [Saved] private bool _firstStart = true;
    [Saved] private bool _isOn; // whether the switch has last turned the lamps on; the child may have turned off single ones since
    public FrameworkEvent TurnedOn = new();
    public FrameworkEvent TurnedOff = new();

    private LightElement[] _lamps = [];
    private RoomManager? _roomManager;

    public event Action? OnTurnedOn;
    public event Action? OnTurnedOff;

    protected override void Start()
    {
        if (lightsReference?.GameObject.OrNone() is not { } lights)
        {
            Log.Warning($"{GetType().Name} Missing GUID component! Lights will not work from {Name}", this);
            return;
        }
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        FindLamps(lights);

        if (_firstStart) TurnOn(silent: true); // a new room is lit
        else LoadLightsStates();
        _firstStart = false;
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;

    public void ToggleLights()
    {
        if (_isOn) TurnOff(silent: false);
        else TurnOn(silent: false);
    }

    public void TurnOn(bool silent)
    {
        _isOn = true;
        TurnAllLamps(isOn: true);
        TurnedOn?.Invoke();
        OnTurnedOn?.Invoke();
        if (!silent) this.PlayHere(lightsOnSound);
    }

    public void TurnOff(bool silent)
    {
        _isOn = false;
        TurnAllLamps(isOn: false);
        TurnedOff?.Invoke();
        OnTurnedOff?.Invoke();
        if (!silent) this.PlayHere(lightsOffSound);
    }

    /// <summary>Turns each lamp on or off, as it was when the room was saved.</summary>
    public void LoadLightsStates()
    {
        for (int i = 0; i < _lamps.Length; i++) Turn(_lamps[i], lightElementsSavedState[i]);
    }

    /// <summary>Notes for the save which lamps are on.</summary>
    public void SaveLightsStates()
    {
        for (int i = 0; i < _lamps.Length; i++) lightElementsSavedState[i] = _lamps[i].GetState();
    }

    private static void Turn(LightElement lamp, bool isOn)
    {
        if (isOn) lamp.TurnOn();
        else lamp.TurnOff();
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => SaveLightsStates();

    private void TurnAllLamps(bool isOn)
    {
        for (int i = 0; i < _lamps.Length; i++) lightElementsSavedState[i] = isOn;
        LoadLightsStates();
    }

    private void FindLamps(GameObject lights)
    {
        var lamps = new List<LightElement>();
        foreach (Type kind in _lampActions)
        {
            foreach (Component action in lights.GetComponentsBelow(kind)) lamps.Add(new LightElement((ActionBase)action));
            if (lamps.Count > 0 && !findEveryTypeOfActions) break;
        }
        _lamps = [.. lamps];

        lightElementsSavedState ??= [];

        // The room may have more lamps than when it was saved.
        if (lightElementsSavedState.Length < _lamps.Length) Array.Resize(ref lightElementsSavedState, _lamps.Length);
    }

    /// <summary>One lamp. It is on while its action has been executed and not been reverted.</summary>
    [NotSaved]
    public class LightElement(ActionBase action)
    {
        private ActionBase _action = action;

        public bool GetState() => _action.isOn;

        public void TurnOn() => _action.OrNone()?.Execute();

        public void TurnOff() => _action.OrNone()?.Revert();

        public void SetActionBase(ActionBase action) => _action = action;
    }
}

using Framework.Actions;

namespace Framework.Extensions;

/// <summary>The wall switch: all lamps of the room go on or off with a click, and each is found again as it was left.</summary>
[Saved]
public class LightswitchController : Behaviour
{
    private static readonly Type[] _lightKinds =
        [typeof(ActionSpriteSwap), typeof(ActionGameObjectSwap), typeof(ActionGameObjectActivator), typeof(ActionBaseAnimator)];

    public bool findEveryTypeOfActions; // otherwise only the first kind of which there are any
    public CrossSceneReference lightsReference = new(); // the lamps' actions are on this object and below it
    public AudioClip? lightsOnSound;
    public AudioClip? lightsOffSound;
    public bool[] lightElementsSavedState = [];
    [Saved] private bool _firstStart = true;
    [Saved] private bool _isOn;
    public FrameworkEvent TurnedOn = new();
    public FrameworkEvent TurnedOff = new();

    private LightElement[] _lightElements = [];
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
        CollectLights(lights);

        if (_firstStart) TurnOn(silent: true);
        else LoadLightsStates();
        _firstStart = false;
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;

    public void ToggleLights() => Switch(!_isOn, silent: false);

    public void TurnOn(bool silent) => Switch(isOn: true, silent);

    public void TurnOff(bool silent) => Switch(isOn: false, silent);

    /// <summary>Sets each lamp as it was recorded; the switch stays as it is.</summary>
    public void LoadLightsStates()
    {
        for (int i = 0; i < _lightElements.Length; i++)
        {
            if (lightElementsSavedState[i]) _lightElements[i].TurnOn();
            else _lightElements[i].TurnOff();
        }
    }

    public void SaveLightsStates()
    {
        for (int i = 0; i < _lightElements.Length; i++) lightElementsSavedState[i] = _lightElements[i].GetState();
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => SaveLightsStates();

    private void Switch(bool isOn, bool silent)
    {
        _isOn = isOn;
        lightElementsSavedState.AsSpan(0, _lightElements.Length).Fill(isOn);
        LoadLightsStates();
        (isOn ? TurnedOn : TurnedOff)?.Invoke();
        (isOn ? OnTurnedOn : OnTurnedOff)?.Invoke();
        if (!silent) this.PlayHere(isOn ? lightsOnSound : lightsOffSound);
    }

    private void CollectLights(GameObject lights)
    {
        var kinds = _lightKinds.Select(kind => lights.GetComponentsBelow(kind)).Where(all => all.Count > 0);
        if (!findEveryTypeOfActions) kinds = kinds.Take(1);
        _lightElements = [.. kinds.SelectMany(all => all).Select(action => new LightElement((ActionBase)action))];

        lightElementsSavedState ??= [];
        if (lightElementsSavedState.Length < _lightElements.Length)
            Array.Resize(ref lightElementsSavedState, _lightElements.Length);
    }

    /// <summary>One lamp, which is on while its action is.</summary>
    [NotSaved]
    public class LightElement(ActionBase action)
    {
        private ActionBase lightActionBase = action;

        public bool GetState() => lightActionBase.isOn;

        public void TurnOn() => lightActionBase.OrNone()?.Execute();

        public void TurnOff() => lightActionBase.OrNone()?.Revert();

        public void SetActionBase(ActionBase action) => lightActionBase = action;
    }
}

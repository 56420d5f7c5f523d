using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A wall switch that turns all lamps of a room on or off. A finger can still switch each lamp by itself. At the next visit, every lamp is
/// as the child left it, even one that belongs to the scenery and isn't saved.
/// </summary>
/// <remarks>
/// Each lamp has an action. Most actions turn their lamp on when they are executed, but those of a group with
/// <see cref="LightElement.isOnByDefault"/> turn it off. What is saved of each lamp is whether its action is executed.
/// </remarks>
[Saved]
public class Lightswitch : Prop
{
    public LightElement[] lights = []; // the groups of lamps
    public bool isOn; // whether the wall switch is on
    public FrameworkEvent turnedOn = new(); // a finger has turned the switch on
    public FrameworkEvent turnedOff = new(); // a finger has turned the switch off
    public bool firstLights = true; // whether this is the first visit, at which the lamps have no saved state yet

    private readonly List<LightActionElement> _lamps = []; // those of all groups

    public event Action? OnTurnedOn;
    public event Action? OnTurnedOff;

    /// <summary>The kind of action that a lamp has.</summary>
    public enum LightType { Animator = 0, GameObjectSwap = 1, SpriteSwap = 2, GameObjectActivator = 3 }

    protected override void Start()
    {
        ReportMissingManagers();
        for (int i = 0; i < lights.Length; i++) StartGroup(i);
        firstLights = false;
        BeforeSave(NoteStates);
    }

    /// <summary>Turns the switch on without raising an event.</summary>
    public void TurnOn()
    {
        isOn = true;
        SetLights();
    }

    /// <summary>Turns the switch off without raising an event.</summary>
    public void TurnOff()
    {
        isOn = false;
        SetLights();
    }

    /// <summary>Turns all lamps on or off, as the switch is.</summary>
    public void SetLights()
    {
        foreach (LightActionElement lamp in _lamps) FollowSwitch(lamp);
    }

    /// <summary>Flips the switch, and raises the event for that.</summary>
    public void SwitchLights()
    {
        isOn = !isOn;
        SetLights();
        (isOn ? turnedOn : turnedOff).Invoke();
        (isOn ? OnTurnedOn : OnTurnedOff)?.Invoke();
    }

    private void ReportMissingManagers()
    {
        // Without these managers, BeforeSave never calls NoteStates. The texts stay misspelt, because logs are searched for them.
        if (ManagerRunner.FindManagerRunner() is not { } runner) Debug.LogError($"MannagerRunner not found on lighswitch {Name}");
        else if (runner.GetManager<RoomManager>() is null) Debug.LogError($"RoomManager not found on lighswitch {Name}");
    }

    /// <summary>Finds the lamps of a group, and puts them into their state.</summary>
    /// <param name="groupIndex">Where the group stands in <see cref="lights"/>.</param>
    private void StartGroup(int groupIndex)
    {
        LightElement group = lights[groupIndex];
        if (group.lights.OrNone()?.crossSceneReference?.GameObject.OrNone() is not { } parent) return;

        List<ActionBase> actions = FindActions(parent, group.lightType);

        // At the first visit, or if the scenery has more or fewer lamps since the last one, no action of the group counts as executed.
        if (group.isOn.Length != actions.Count) group.isOn = new bool[actions.Count];
        foreach ((int lampIndex, ActionBase action) in actions.Index())
        {
            var lamp = new LightActionElement { obj = action, elemid = groupIndex, rowId = lampIndex };
            _lamps.Add(lamp);
            if (firstLights) FollowSwitch(lamp);
            else SetExecuted(lamp, group.isOn[lampIndex]);
        }
    }

    private static List<ActionBase> FindActions(GameObject parent, LightType type) => type switch
    {
        LightType.Animator => [.. parent.GetComponentsBelow<ActionBaseAnimator>(includeInactive: true)],
        LightType.GameObjectSwap => [.. parent.GetComponentsBelow<ActionGameObjectSwap>(includeInactive: true)],
        LightType.SpriteSwap => [.. parent.GetComponentsBelow<ActionSpriteSwap>(includeInactive: true)],
        _ => [.. parent.GetComponentsBelow<ActionGameObjectActivator>(includeInactive: true)],
    };

    /// <summary>Turns a lamp on or off, as the wall switch is.</summary>
    private void FollowSwitch(LightActionElement lamp)
    {
        bool doesActionTurnOff = lights[lamp.elemid].isOnByDefault;
        SetExecuted(lamp, doesActionTurnOff ? !isOn : isOn);
    }

    /// <summary>Executes or reverts the action of a lamp, and notes that for the next save.</summary>
    private void SetExecuted(LightActionElement lamp, bool isExecuted)
    {
        NoteState(lamp, isExecuted);
        if (lamp.obj.OrNone() is not { } action) return;
        if (action is ActionBaseAnimator animator) Play(animator, isExecuted, lights[lamp.elemid].dispatchAnimatorEvents);
        else ExecuteOrRevert(action, isExecuted);
    }

    /// <summary>Plays the animation of a lamp forwards or backwards, unless the lamp is in that state already.</summary>
    /// <param name="raisesEvents">Whether the animator raises its events meanwhile.</param>
    private static void Play(ActionBaseAnimator animator, bool isExecuted, bool raisesEvents)
    {
        if (animator.isOn == isExecuted) return;
        animator.dispatchEvents = raisesEvents;
        ExecuteOrRevert(animator, isExecuted);
        animator.dispatchEvents = true;
    }

    private static void ExecuteOrRevert(ActionBase action, bool isExecuted)
    {
        if (isExecuted) action.Execute();
        else action.Revert();
    }

    /// <summary>Notes the state of each lamp for a save, as fingers may have switched some by themselves.</summary>
    private void NoteStates()
    {
        foreach (LightActionElement lamp in _lamps)
        {
            if (lamp.obj != null) NoteState(lamp, isExecuted: lamp.obj.isOn);
        }
    }

    private void NoteState(LightActionElement lamp, bool isExecuted) => lights[lamp.elemid].isOn[lamp.rowId] = isExecuted;

    /// <summary>A group of lamps that have the same kind of action.</summary>
    [Saved]
    public class LightElement
    {
        public LightType lightType;
        public bool dispatchAnimatorEvents; // whether animators raise their events when the wall switch runs them
        public DynamicGetReference? lights; // refers to the object that has the lamps, on itself or below
        public bool isOnByDefault; // whether the lamps shine until their actions are executed, which turn them off
        public bool[] isOn = []; // for each lamp, whether its action is executed
    }

    /// <summary>A lamp, with its place in the groups.</summary>
    public class LightActionElement
    {
        public ActionBase? obj; // the action that turns the lamp on or off
        public int elemid; // where its group stands in lights
        public int rowId; // where the lamp stands in its group
    }
}

using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A wall switch for lamps of several kinds, of the room and of its scenery. Each is found again as it was left.</summary>
[Saved]
public class Lightswitch : Prop
{
    public LightElement[] lights = [];
    public bool isOn;
    public FrameworkEvent turnedOn = new();
    public FrameworkEvent turnedOff = new();
    public bool firstLights = true; // until they have been set for the first time

    private readonly List<LightActionElement> elements = [];

    public event Action? OnTurnedOn;
    public event Action? OnTurnedOff;

    /// <summary>What switches a lamp.</summary>
    public enum LightType { Animator = 0, GameObjectSwap = 1, SpriteSwap = 2, GameObjectActivator = 3 }

    protected override void Start()
    {
        if (ManagerRunner.FindManagerRunner() is not { } runner) Debug.LogError($"MannagerRunner not found on lighswitch {Name}");
        else if (runner.GetManager<RoomManager>() is null) Debug.LogError($"RoomManager not found on lighswitch {Name}");
        for (int i = 0; i < lights.Length; i++) Collect(i);
        firstLights = false;
        BeforeSave(NoteStates);
    }

    public void TurnOn()
    {
        isOn = true;
        SetLights();
    }

    public void TurnOff()
    {
        isOn = false;
        SetLights();
    }

    public void SetLights()
    {
        foreach (LightActionElement element in elements) Apply(element);
    }

    /// <summary>For a finger.</summary>
    public void SwitchLights()
    {
        isOn = !isOn;
        SetLights();
        (isOn ? turnedOn : turnedOff).Invoke();
        (isOn ? OnTurnedOn : OnTurnedOff)?.Invoke();
    }

    private void Collect(int index)
    {
        LightElement group = lights[index];
        if (group.lights.OrNone()?.crossSceneReference?.GameObject.OrNone() is not { } below) return;

        List<ActionBase> actions = group.lightType switch
        {
            LightType.Animator => [.. below.GetComponentsBelow<ActionBaseAnimator>(includeInactive: true)],
            LightType.GameObjectSwap => [.. below.GetComponentsBelow<ActionGameObjectSwap>(includeInactive: true)],
            LightType.SpriteSwap => [.. below.GetComponentsBelow<ActionSpriteSwap>(includeInactive: true)],
            _ => [.. below.GetComponentsBelow<ActionGameObjectActivator>(includeInactive: true)],
        };
        if (group.isOn.Length != actions.Count) group.isOn = new bool[actions.Count];
        foreach ((int row, ActionBase action) in actions.Index())
        {
            var element = new LightActionElement { obj = action, elemid = index, rowId = row };
            elements.Add(element);
            if (firstLights) Apply(element);
            else Restore(element);
        }
    }

    private void Apply(LightActionElement element)
    {
        LightElement group = lights[element.elemid];
        group.isOn[element.rowId] = isOn != group.isOnByDefault;
        Restore(element);
    }

    private void Restore(LightActionElement element)
    {
        LightElement group = lights[element.elemid];
        bool executes = group.isOn[element.rowId];
        if (element.obj.OrNone() is not { } action) return;
        if (action is not ActionBaseAnimator animator)
        {
            Run(action, executes);
            return;
        }
        if (animator.isOn == executes) return; // it would play once more
        animator.dispatchEvents = group.dispatchAnimatorEvents;
        Run(animator, executes);
        animator.dispatchEvents = true;
    }

    private static void Run(ActionBase action, bool executes)
    {
        if (executes) action.Execute();
        else action.Revert();
    }

    private void NoteStates()
    {
        foreach (LightActionElement element in elements)
        {
            if (element.obj != null) lights[element.elemid].isOn[element.rowId] = element.obj.isOn;
        }
    }

    /// <summary>Lamps that are switched alike.</summary>
    [Saved]
    public class LightElement
    {
        public LightType lightType;
        public bool dispatchAnimatorEvents;
        public DynamicGetReference? lights; // names the object on and below which they are
        public bool isOnByDefault; // they are lit as they were made
        public bool[] isOn = []; // for each, whether its action is executed
    }

    public class LightActionElement
    {
        public ActionBase? obj;
        // Which group, and which lamp of it.
        public int elemid;
        public int rowId;
    }
}

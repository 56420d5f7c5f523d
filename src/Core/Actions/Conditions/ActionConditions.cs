namespace Framework.Actions;

/// <summary>
/// Does something different for each kind of target, such as a stand that opens the page for the very book that is put on it. Each of
/// <see cref="modules"/> is one case: conditions, and the events that are raised if they hold. Several cases may hold at the same time.
/// </summary>
[Saved]
public partial class ActionConditions : ActionBase
{
    private const string TARGET_FIELD = "target"; // the field for the target in components that aren't actions

    public GameObject? source; // for the modules with SourceType.General
    public Transform? result; // what the conditions have found that were checked last, such as the food in a hand
    public Module[] modules = []; // the cases

    /// <summary>Whether a case counts for Execute, for Revert, or for both.</summary>
    public enum ModuleType { Execute, Revert, ExecuteAndRevert }

    /// <summary>
    /// The second object, besides the target, that conditions can ask about: none, the object of this component, its
    /// <see cref="ActionConditions.source"/>, or the module's own.
    /// </summary>
    public enum SourceType { None, Self, General, Custom }

    /// <summary>Only the save format asks for this.</summary>
    public enum TriggerType
    {
        None, DraggableTap, DraggablePointerDown, DraggablePointerUp, DraggableSocketEnter, DraggableSocketExit,
    }

    // A save file may lack the cases, or one of them.
    private Module?[] Cases => modules ?? [];

    /// <summary>Adds a case for Execute and Revert. The source of its conditions is this object.</summary>
    /// <returns>The case, whose events are to be wired.</returns>
    public Module AddCase(RawConditions.Block conditions)
    {
        modules = [.. modules, new Module
        {
            type = ModuleType.ExecuteAndRevert,
            sourceType = SourceType.Self,
            block = conditions,
            executeEvents = new(),
            revertEvents = new(),
        }];
        return modules[^1];
    }

    /// <summary>Raises the execute events of all cases that hold for the target.</summary>
    public override void Execute() => Dispatch(isExecute: true);

    /// <summary>Raises the revert events of all cases that hold for the target.</summary>
    public override void Revert() => Dispatch(isExecute: false);

    /// <summary>Makes something the target, and executes. Without a component, nothing happens.</summary>
    public void Execute(Component? component)
    {
        if (component == null) return;
        target = component.Transform;
        Execute();
    }

    /// <summary>Makes something the target, and reverts. Without a component, nothing happens.</summary>
    public void Revert(Component? component)
    {
        if (component == null) return;
        target = component.Transform;
        Revert();
    }

    public void ModuleSetActive(int index, bool active) => ModuleAt(index)?.enabled = active;

    /// <summary>Disables or enables a module. Despite its name, this doesn't toggle anything.</summary>
    public void ModuleToggleActive(int index, bool isDisabled) => ModuleSetActive(index, !isDisabled);

    /// <summary>Enables one module and disables all others.</summary>
    public void ModuleExclusiveActive(int index)
    {
        if (ModuleAt(index) is not { } chosen) return;
        foreach (Module? module in Cases) module?.enabled = module == chosen;
    }

    /// <summary>Disables or enables all modules. The name says the opposite, but saved events call it.</summary>
    public void ModuleSetActiveAll(bool areDisabled)
    {
        foreach (Module? module in Cases) module?.enabled = !areDisabled;
    }

    /// <summary>Returns the second object that the conditions of a module can ask about. Null if there is none.</summary>
    public GameObject? GetSource(Module module) => module.sourceType switch
    {
        SourceType.Self => GameObject,
        SourceType.General => source,
        SourceType.Custom => module.source,
        _ => null,
    };

    /// <summary>Checks the conditions of a module, and keeps what they have found in <see cref="result"/>.</summary>
    public bool CheckModule(Module module)
    {
        result = null;
        return module.block?.Check(GetSource(module), GameObject.Of(target), out result) ?? true;
    }

    /// <summary>Makes what the last conditions have found the target of a component.</summary>
    public void SetComponentTarget(Component? component) => SetTarget(component, result);

    /// <summary>Takes the target away from a component, and forgets what the last conditions have found.</summary>
    public void SetNullComponentTarget(Component? component)
    {
        SetTarget(component, newTarget: null);
        if (component.OrNone() is ActionBase) Debug.LogFramework("Set null to " + component!.Name);
        result = null;
    }

    /// <summary>Sets a public field by its name. If this isn't possible, an error is logged.</summary>
    public void SetComponentFieldValue(Component component, string fieldName, object? value)
    {
        Type type = component.GetType();
        if (Registry.FindReadable(type, fieldName) is not System.Reflection.FieldInfo)
            Debug.LogError($"{type.Name} has no field with the name {fieldName} on <b>{Name}</b>", this);
        else if (!Registry.TryWriteField(component, fieldName, value))
            Debug.LogError($"{type.Name}.{fieldName}could not be set to {value} on <b>{Name}</b>", this);
    }

    /// <summary>
    /// Forgets all targets, so that they aren't saved. Despite its name, this isn't called at each save, but only if content wires it.
    /// </summary>
    public void RoomManager_OnRoomBeforeSave(Room? room)
    {
        result = null;
        target = null;
        foreach (Module? module in Cases) SetNullComponentTarget(module?.component);
    }

    private Module? ModuleAt(int index) => Cases.ElementAtOrDefault(index);

    /// <summary>
    /// Goes through the cases. For each that holds, raises its event, and then gives its component the found target. A case without
    /// conditions finds nothing, and so takes the target away from its component.
    /// </summary>
    private void Dispatch(bool isExecute)
    {
        ModuleType ignoredType = isExecute ? ModuleType.Revert : ModuleType.Execute;
        foreach (Module? module in Cases)
        {
            if (module is not { enabled: true } || module.type == ignoredType) continue;
            if (!CheckModule(module)) continue;
            if (isExecute) module.executeEvents?.Invoke(target);
            else module.revertEvents?.Invoke(target);
            SetComponentTarget(module.component);
        }
        isOn = isExecute;
    }

    private void SetTarget(Component? component, Transform? newTarget)
    {
        if (component == null) return;
        if (component is ActionBase action) action.target = newTarget;
        else SetComponentFieldValue(component, TARGET_FIELD, newTarget);
    }
}

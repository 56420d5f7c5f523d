namespace Framework.Actions;

/// <summary>Answers each visitor in its own way: every module whose conditions hold for the target raises its event.</summary>
[Saved]
public partial class ActionConditions : ActionBase
{
    private const string TARGET_FIELD = "target";

    public GameObject? source; // for the modules that ask for the general one
    public Transform? result; // what the last check found
    public Module[] modules = [];

    public enum ModuleType { Execute, Revert, ExecuteAndRevert }

    public enum SourceType { None, Self, General, Custom }

    public enum TriggerType
    {
        None, DraggableTap, DraggablePointerDown, DraggablePointerUp, DraggableSocketEnter, DraggableSocketExit,
    }

    /// <summary>Appends a module for both ways whose source is this object, and gives it to be wired.</summary>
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

    public override void Execute() => Dispatch(isExecute: true);

    public override void Revert() => Dispatch(isExecute: false);

    public void Execute(Component? component)
    {
        if (component == null) return;
        target = component.Transform;
        Execute();
    }

    public void Revert(Component? component)
    {
        if (component == null) return;
        target = component.Transform;
        Revert();
    }

    public void ModuleSetActive(int index, bool active) => ModuleAt(index)?.enabled = active;

    /// <summary>Sets the opposite of the argument, whatever the module was.</summary>
    public void ModuleToggleActive(int index, bool active) => ModuleSetActive(index, !active);

    public void ModuleExclusiveActive(int index)
    {
        if (ModuleAt(index) is not { } chosen) return;
        foreach (Module? module in modules) module?.enabled = module == chosen;
    }

    /// <summary>Sets the opposite of the argument: true switches them all off.</summary>
    public void ModuleSetActiveAll(bool active)
    {
        foreach (Module? module in modules ?? []) module?.enabled = !active;
    }

    public GameObject? GetSource(Module module) => module.sourceType switch
    {
        SourceType.Self => GameObject,
        SourceType.General => source,
        SourceType.Custom => module.source,
        _ => null,
    };

    public bool CheckModule(Module module)
    {
        result = null;
        return module.block?.Check(GetSource(module), GameObject.Of(target), out result) ?? true;
    }

    /// <summary>Aims a component at what the last check found.</summary>
    public void SetComponentTarget(Component? component) => Aim(component, result);

    public void SetNullComponentTarget(Component? component)
    {
        Aim(component, null);
        if (component.OrNone() is ActionBase) Debug.LogFramework("Set null to " + component!.Name);
        result = null;
    }

    public void SetComponentFieldValue(Component component, string fieldName, object? value)
    {
        Type type = component.GetType();
        if (Registry.FindReadable(type, fieldName) is not System.Reflection.FieldInfo)
            Debug.LogError($"{type.Name} has no field with the name {fieldName} on <b>{Name}</b>", this);
        else if (!Registry.TryWriteField(component, fieldName, value))
            Debug.LogError($"{type.Name}.{fieldName}could not be set to {value} on <b>{Name}</b>", this);
    }

    /// <summary>Forgets every target, for one that must not be saved. It runs only when something calls it.</summary>
    public void RoomManager_OnRoomBeforeSave(Room? room)
    {
        result = null;
        target = null;
        foreach (Module? module in modules ?? []) SetNullComponentTarget(module?.component);
    }

    private Module? ModuleAt(int index) => modules?.ElementAtOrDefault(index);

    private void Dispatch(bool isExecute)
    {
        ModuleType otherWay = isExecute ? ModuleType.Revert : ModuleType.Execute;
        foreach (Module? module in modules ?? [])
        {
            if (module is not { enabled: true } || module.type == otherWay || !CheckModule(module)) continue;
            (isExecute ? module.executeEvents : module.revertEvents)?.Invoke(target);
            SetComponentTarget(module.component);
        }
        isOn = isExecute;
    }

    private void Aim(Component? component, Transform? at)
    {
        if (component == null) return;
        if (component is ActionBase action) action.target = at;
        else SetComponentFieldValue(component, TARGET_FIELD, at);
    }
}

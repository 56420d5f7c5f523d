using System.Reflection;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>For wiring that acts on a thing a while later: gives it a delayed event of its own, made after a model.</summary>
[Saved]
public class EventDelayerCopier : Behaviour
{
    public EventDelayer delayer = null!;
    public Transform? target;
    public SerializableType searchComponent = new();
    public SerializableType[] components = []; // of each listener of its first slot: the type to call on the thing

    /// <summary>Whether a type may be chosen here.</summary>
    public static bool ShouldShow(Type type) => type.IsAssignableTo(typeof(Component));

    /// <summary>Adds a component of the same type to an object. What its fields refer to is shared by both.</summary>
    public static Component CopyComponent(Component source, GameObject destination)
    {
        Component copy = destination.AddComponent(source.GetType());
        foreach (FieldInfo field in source.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(copy, field.GetValue(source));
        return copy;
    }

    public void CopyDelay() => CopyDelay(null);

    public void CopyDelay(Transform? transform)
    {
        Type? type = searchComponent;
        Debug.Log($"searchtype ={type}");
        if (type is null || FindBelow(transform.OrNone() ?? target, type) is not { } found) return;
        Debug.Log($"component c = {found}");

        var copy = (EventDelayer)CopyComponent(delayer, found.GameObject);
        Debug.Log($"delay copy {copy}");
        if (copy.modules is not [{ } slot, ..]) return;
        slot.component = copy;
        FrameworkEventListener[] listeners = slot.events?.listeners ?? [];
        for (int i = 0; i < listeners.Length && i < components.Length; i++)
            listeners[i].targetObject = components[i].SerializedType is { } wanted ? FindBelow(copy.Transform, wanted) : null;
        copy.StartDelay(0);
    }

    private static Component? FindBelow(Transform? root, Type type) =>
        root.OrNone()?.GetComponentsBelow<Component>(includeInactive: false).Find(type.IsInstanceOfType);
}

using System.Reflection;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Makes something happen to a thing after a while, whatever thing it is. For this it copies an
/// <see cref="EventDelayer"/> to the thing, and starts the copy. Its methods are there to be wired to events.
/// </summary>
[Saved]
public class EventDelayerCopier : Behaviour
{
    public EventDelayer delayer = null!; // the original
    public Transform? target; // the thing, for events that don't name one
    public SerializableType searchComponent = new(); // the copy is added to the first part of the thing that has this component

    // For each listener of the original's first event, the type of the component on which it calls its method. The copy's listeners call
    // the method on the component of this type that the thing has.
    public SerializableType[] components = [];

    /// <summary>Whether a type can be chosen for the fields above.</summary>
    public static bool ShouldShow(Type type) => type.IsAssignableTo(typeof(Component));

    /// <summary>Adds a copy of a component to an object. Objects in its fields are not copied: both components refer to them.</summary>
    public static Component CopyComponent(Component source, GameObject destination)
    {
        Component copy = destination.AddComponent(source.GetType());
        foreach (FieldInfo field in source.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(copy, field.GetValue(source));
        return copy;
    }

    public void CopyDelay() => CopyDelay(null);

    /// <summary>Copies the delayed event to a thing, and starts it there.</summary>
    /// <param name="transform">The thing, or null for the <see cref="target"/>.</param>
    public void CopyDelay(Transform? transform)
    {
        Type? type = searchComponent;
        Debug.Log($"searchtype ={type}");
        if (type is null || FindBelow(transform.OrNone() ?? target, type) is not { } found) return;
        Debug.Log($"component c = {found}");

        var copy = (EventDelayer)CopyComponent(delayer, found.GameObject);
        Debug.Log($"delay copy {copy}");
        if (copy.modules is not [{ } firstEvent, ..]) return;
        firstEvent.component = copy;
        FrameworkEventListener[] listeners = firstEvent.events?.listeners ?? [];
        for (int i = 0; i < listeners.Length && i < components.Length; i++)
        {
            Type? wanted = components[i].SerializedType;
            listeners[i].targetObject = wanted is null ? null : FindBelow(copy.Transform, wanted);
        }
        copy.StartDelay(index: 0);
    }

    private static Component? FindBelow(Transform? root, Type type) =>
        root.OrNone()?.GetComponentsBelow<Component>(includeInactive: false).Find(type.IsInstanceOfType);
}

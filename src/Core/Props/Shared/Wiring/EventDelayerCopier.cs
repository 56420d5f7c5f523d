using System.Reflection;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Makes something happen to a thing after a while, whatever thing it is. For this it copies an <see cref="EventDelayer"/> to the thing,
/// and starts the first delay of the copy. Its methods are there to be wired to events.
/// </summary>
/// <remarks>
/// All copies share the modules of the original, and so its listeners, which can call only one thing. So if a second thing follows before
/// the delay of the first one is over, nothing happens to the first any more. Things that can follow each other that fast need a copier
/// each, with an original of its own.
/// </remarks>
[Saved]
public class EventDelayerCopier : Behaviour
{
    public EventDelayer delayer = null!; // the original
    public Transform? target; // the thing, for events that don't name one
    public SerializableType searchComponent = new(); // the copy is added to the first part of the thing that has this component

    // For each listener of the original's first module, the type of the component that it calls on the thing.
    public SerializableType[] components = [];

    /// <summary>Whether a type can be chosen for <see cref="searchComponent"/> and <see cref="components"/>.</summary>
    public static bool ShouldShow(Type type) => type.IsAssignableTo(typeof(Component));

    /// <summary>
    /// Adds a component to an object, with the same values in its public fields. Objects in these fields are not copied: both components
    /// refer to them.
    /// </summary>
    public static Component CopyComponent(Component source, GameObject destination)
    {
        Component copy = destination.AddComponent(source.GetType());
        foreach (FieldInfo field in source.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(copy, field.GetValue(source));
        return copy;
    }

    /// <summary>Copies the delayed event to the <see cref="target"/>, and starts it there.</summary>
    public void CopyDelay() => CopyDelay(null);

    /// <summary>Copies the delayed event to a thing, and starts it there.</summary>
    /// <param name="thing">Null stands for the <see cref="target"/>.</param>
    public void CopyDelay(Transform? thing)
    {
        Type? type = searchComponent;
        Debug.Log($"searchtype ={type}");
        if (type is null) return;
        Component? part = FindBelow(thing.OrNone() ?? target, type);
        if (part is null) return;
        Debug.Log($"component c = {part}");

        var copy = (EventDelayer)CopyComponent(delayer, part.GameObject);
        Debug.Log($"delay copy {copy}");
        if (copy.modules is not [{ } module, ..]) return;
        module.component = copy; // if the module destroys something at its end, that is the copy
        CallPartsOf(copy.Transform, module.events?.listeners ?? []);
        copy.StartDelay(index: 0);
    }

    /// <summary>Makes listeners call the parts of one thing.</summary>
    private void CallPartsOf(Transform thing, FrameworkEventListener[] listeners)
    {
        foreach ((FrameworkEventListener listener, SerializableType wanted) in listeners.Zip(components))
            listener.targetObject = wanted.SerializedType is { } type ? FindBelow(thing, type) : null;
    }

    private static Component? FindBelow(Transform? root, Type type) =>
        root.OrNone()?.GetComponentsBelow<Component>(includeInactive: false).Find(type.IsInstanceOfType);
}

using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Finds a component for a wired call at the moment of the call. So content can wire a call to a component that isn't there yet, such as
/// one of a person who will sit here, or to a manager.
/// </summary>
[Saved]
public class DynamicGetComponent : DynamicEventParameter
{
    public Transform? target; // where the search starts; if left out, at the object of this component
    public ModuleHierarchyExplorer[] hierarchyExplorers = []; // the steps that lead from the target to the object to search
    public GetComponentInType getComponentIn;
    public SerializableType serializableType = null!; // the type of the component

    [NotSaved] public Transform? currentTarget; // the object that was searched at the last call

    /// <summary>
    /// Where the component is: on the searched object, on it or anywhere above, on it or anywhere below, or among the game's managers.
    /// </summary>
    public enum GetComponentInType { Self, Parent, Children, Runner }

    protected override void Start()
    {
        if (target == null) target = Transform;
    }

    /// <summary>Finds the component.</summary>
    /// <returns>The component, or null if there is none now.</returns>
    public override object? GetObject()
    {
        currentTarget = target == null ? null : ModuleHierarchyExplorer.GetTransform(hierarchyExplorers ?? [], target).OrNone();
        if (GetObjectType() is not { } type) return null;
        return getComponentIn switch
        {
            GetComponentInType.Self => currentTarget?.GetComponent(type),
            GetComponentInType.Parent => currentTarget?.GetComponentAbove(type),
            GetComponentInType.Children => currentTarget?.GetComponentBelow(type),
            GetComponentInType.Runner => ManagerRunner.FindManagerRunner()?.GetManager(type),
            _ => null,
        };
    }

    public override Type? GetObjectType() => serializableType;

    /// <summary>Sets the <see cref="target"/>. Events of content call this, as they can't set a field.</summary>
    public void SetTarget(Transform? transform) => target = transform;

    /// <summary>
    /// Returns whether a component of this type can be found: only a manager among the managers, and any component elsewhere.
    /// </summary>
    public bool ShouldShow(Type type) =>
        type.IsSubclassOf(getComponentIn == GetComponentInType.Runner ? typeof(ManagerBase) : typeof(Component));
}

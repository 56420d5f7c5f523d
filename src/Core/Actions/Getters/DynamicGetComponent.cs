using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Supplies a wired call with a component, or a manager, that is looked for at the moment of the call.</summary>
[Saved]
public class DynamicGetComponent : DynamicEventParameter
{
    public Transform? target; // where the search starts; left empty, here
    public ModuleHierarchyExplorer[] hierarchyExplorers = [];
    public GetComponentInType getComponentIn;
    public SerializableType serializableType = null!;

    [NotSaved] public Transform? currentTarget; // where the steps led at the last call

    public enum GetComponentInType { Self, Parent, Children, Runner }

    protected override void Start()
    {
        if (target == null) target = Transform;
    }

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

    public void SetTarget(Transform? transform) => target = transform;

    /// <summary>Whether it makes sense to look for that type.</summary>
    public bool ShouldShow(Type type) =>
        type.IsSubclassOf(getComponentIn == GetComponentInType.Runner ? typeof(ManagerBase) : typeof(Component));
}

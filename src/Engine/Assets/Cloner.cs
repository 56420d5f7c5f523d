using System.Reflection;

namespace Engine;

/// <summary>
/// Copies an object: constructors first, then saved fields only, deeply. References into the copied tree point into
/// the copy; all other objects are shared.
/// </summary>
internal sealed class Cloner
{
    private const string SUFFIX = "(Clone)";

    private readonly OrderedDictionary<Object, Object> _copies = [];

    // The records that are being copied just now, so that one which refers back to its holder ends the descent.
    private readonly Dictionary<object, object> _openRecords = new(ReferenceEqualityComparer.Instance);

    public static Object Clone(Object source, Transform? parent, bool keepWorld, (Vector3, Quaternion)? pose)
    {
        if (source == null) throw new ArgumentException("What is to be cloned is none.", nameof(source));
        var cloner = new Cloner();
        if (source is SceneObject inTree) cloner.CloneTree(inTree.Owner, parent.OrNone(), keepWorld, pose);
        else cloner.CloneAsset(source);
        return cloner._copies[source];
    }

    private void CloneAsset(Object source)
    {
        var copy = (Object)Activator.CreateInstance(source.GetType(), nonPublic: true)!;
        copy.Name = source.Name + SUFFIX;
        _copies[source] = copy;
        Fill();
        (copy as DataAsset)?.RaiseCreated();
    }

    private void CloneTree(GameObject source, Transform? parent, bool keepWorld, (Vector3, Quaternion)? pose)
    {
        GameObject root = CopyShape(source, parent: null);
        root.Name += SUFFIX;
        Transform from = source.Transform;
        Transform to = root.Transform;
        to.SetParent(parent, keepWorld: false);
        Fill();
        if (keepWorld)
        {
            to.Position = from.Position;
            to.Rotation = from.Rotation;
            to.WorldScale = from.WorldScale;
        }
        if (pose is var (position, rotation))
        {
            to.Position = position;
            to.Rotation = rotation;
        }

        if (parent is { Owner.IsBeingRemoved: true }) Object.DestroyNow(root);
        if (Authoring.Current is not null) return; // it wakes with all else that is being built
        foreach (Object copy in _copies.Values) (copy as GameObject)?.IsBeingBuilt = false;
        Lifecycle.ApplyActiveFlags([root]);
        Lifecycle.TellChildrenChanged(to.Parent);
    }

    private GameObject CopyShape(GameObject source, Transform? parent)
    {
        var copy = new GameObject(source.Name)
        {
            IsBeingBuilt = true,
            Tag = source.Tag,
            Layer = source.Layer,
            IsStatic = source.IsStatic,
            IsActiveSelf = source.IsActiveSelf,
        };
        _copies[source] = copy;
        copy.Transform.SetParent(parent, keepWorld: false);
        foreach (Component component in source.Components)
        {
            Component twin = component.GetType() == typeof(Transform) ? copy.Transform : copy.Attach(component.GetType());
            if (component is ISwitchable switchable) ((ISwitchable)twin).IsEnabled = switchable.IsEnabled;
            _copies[component] = twin;
        }
        copy.Transform.CopyPose(source.Transform);
        foreach (Transform child in source.Transform.ChildList) CopyShape(child.GameObject, copy.Transform);
        return copy;
    }

    private void Fill()
    {
        foreach ((Object source, Object copy) in _copies) CopyFields(source, copy);
        foreach (Object copy in _copies.Values) (copy as ISaveCallbacks)?.AfterLoad();
    }

    private void CopyFields(object source, object copy)
    {
        (source as ISaveCallbacks)?.BeforeSave();
        foreach (FieldInfo field in SavedFields.Of(source.GetType())) field.SetValue(copy, CopyValue(field.GetValue(source)));
    }

    private object? CopyValue(object? value) => value switch
    {
        null => null,
        Object shared => _copies.TryGetValue(shared, out Object? copy) ? copy : shared,
        Array array => CopyElements((Array)array.Clone(), array.GetType().GetElementType()!),
        IList list when SavedFields.ElementTypeOf(list.GetType()) is { } element =>
            CopyElements(SavedFields.NewList(list.GetType(), list), element),
        _ => SavedFields.IsPlainValue(value.GetType()) ? value : CopyRecord(value),
    };

    private IList CopyElements(IList shallowCopy, Type elementType)
    {
        if (SavedFields.IsPlainValue(elementType)) return shallowCopy;
        for (int i = 0; i < shallowCopy.Count; i++) shallowCopy[i] = CopyValue(shallowCopy[i]);
        return shallowCopy;
    }

    private object CopyRecord(object source)
    {
        if (_openRecords.TryGetValue(source, out object? open)) return open;
        object copy = SavedFields.NewRecord(source.GetType());
        _openRecords[source] = copy;
        CopyFields(source, copy);
        _openRecords.Remove(source);
        (copy as ISaveCallbacks)?.AfterLoad();
        return copy;
    }
}

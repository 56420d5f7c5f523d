using System.Reflection;

namespace Engine;

/// <summary>
/// Copies an asset, or an object with everything below it. First, all copies are made by their constructors, and then their saved fields
/// are set. A field that refers to something copied refers to its copy afterwards. Everything else is shared with the original.
/// </summary>
/// <remarks>
/// A copy is what the original would be after it was saved and loaded. So the <see cref="ISaveCallbacks"/> are called as well, and a plain
/// record that two fields share becomes two records.
/// </remarks>
internal sealed class Cloner
{
    private const string SUFFIX = "(Clone)";

    private readonly OrderedDictionary<Object, Object> _copies = []; // each original with its copy

    // The plain records whose fields are being copied right now, each with its copy. A record can lie in itself, directly or through
    // others. It is then found here, and not copied for ever.
    private readonly Dictionary<object, object> _openRecords = new(ReferenceEqualityComparer.Instance);

    /// <param name="source">An asset, an object, or a component, which stands for its whole object.</param>
    /// <param name="keepWorld">Whether the copy lies where the source lies in the world, and not in its parent's space.</param>
    /// <param name="pose">The position and rotation of the copy in the world, in place of those that it would get otherwise.</param>
    public static Object Clone(Object source, Transform? parent, bool keepWorld, (Vector3, Quaternion)? pose)
    {
        if (source == null) throw new ArgumentException("What is to be cloned is none.", nameof(source));
        var cloner = new Cloner();
        if (source is SceneObject sceneObject) cloner.CloneTree(sceneObject.Owner, parent.OrNone(), keepWorld, pose);
        else cloner.CloneAsset(source);
        return cloner._copies[source];
    }

    private void CloneAsset(Object source)
    {
        var copy = (Object)Activator.CreateInstance(source.GetType(), nonPublic: true)!;
        copy.Name = source.Name + SUFFIX;
        _copies[source] = copy;
        CopyAllFields();
        (copy as DataAsset)?.RaiseCreated();
    }

    private void CloneTree(GameObject source, Transform? parent, bool keepWorld, (Vector3, Quaternion)? pose)
    {
        GameObject root = CreateCopies(source, parent: null);
        root.Name += SUFFIX;
        root.Transform.SetParent(parent, keepWorld: false);
        CopyAllFields();
        if (keepWorld) PlaceLike(source.Transform, root.Transform);
        if (pose is var (position, rotation))
        {
            root.Transform.Position = position;
            root.Transform.Rotation = rotation;
        }

        bool isParentBeingRemoved = parent is { Owner.IsBeingRemoved: true };
        bool isPartOfAuthored = Authoring.Current is not null; // of a scene or template that is being built, and wakes as a whole
        if (isParentBeingRemoved) Object.DestroyNow(root);
        else if (!isPartOfAuthored) WakeCopies(root);
    }

    private static void PlaceLike(Transform source, Transform copy)
    {
        copy.Position = source.Position;
        copy.Rotation = source.Rotation;
        copy.WorldScale = source.WorldScale;
    }

    /// <summary>Switches on the copied objects that are active, and calls the first hooks of their components.</summary>
    private void WakeCopies(GameObject root)
    {
        foreach (Object copy in _copies.Values) (copy as GameObject)?.IsBeingBuilt = false;
        Lifecycle.ApplyActiveFlags([root]);
        Lifecycle.TellChildrenChanged(root.Transform.Parent);
    }

    /// <summary>Creates copies of an object, its components, and everything below it. Their saved fields aren't set yet.</summary>
    private GameObject CreateCopies(GameObject source, Transform? parent)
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
            bool isPlainTransform = component.GetType() == typeof(Transform); // every new object has one already
            Component copiedComponent = isPlainTransform ? copy.Transform : copy.Attach(component.GetType());
            if (component is ISwitchable switchable) ((ISwitchable)copiedComponent).IsEnabled = switchable.IsEnabled;
            _copies[component] = copiedComponent;
        }
        copy.Transform.CopyPose(source.Transform);
        foreach (Transform child in source.Transform.ChildList) CreateCopies(child.GameObject, copy.Transform);
        return copy;
    }

    /// <summary>Sets the saved fields of all copies. Their callbacks are called only then, and so find every copy complete.</summary>
    private void CopyAllFields()
    {
        foreach ((Object source, Object copy) in _copies) CopyFields(source, copy);
        foreach (Object copy in _copies.Values) (copy as ISaveCallbacks)?.AfterLoad();
    }

    private void CopyFields(object source, object copy)
    {
        (source as ISaveCallbacks)?.BeforeSave();
        foreach (FieldInfo field in SavedFields.Of(source.GetType())) field.SetValue(copy, CopyValue(field.GetValue(source)));
    }

    // Arrays come before lists, because an array counts as a list, too.
    private object? CopyValue(object? value) => value switch
    {
        null => null,
        Object referenced => _copies.TryGetValue(referenced, out Object? copy) ? copy : referenced,
        Array array => CopyElements((Array)array.Clone(), array.GetType().GetElementType()!),
        IList list when SavedFields.ElementTypeOf(list.GetType()) is { } element =>
            CopyElements(SavedFields.NewList(list.GetType(), list), element),
        _ => SavedFields.IsPlainValue(value.GetType()) ? value : CopyRecord(value),
    };

    /// <summary>Replaces the elements of a list, which has already been copied itself, by copies.</summary>
    private IList CopyElements(IList copiedList, Type elementType)
    {
        if (SavedFields.IsPlainValue(elementType)) return copiedList;
        for (int i = 0; i < copiedList.Count; i++) copiedList[i] = CopyValue(copiedList[i]);
        return copiedList;
    }

    private object CopyRecord(object source)
    {
        if (_openRecords.TryGetValue(source, out object? unfinishedCopy)) return unfinishedCopy;
        object copy = SavedFields.NewRecord(source.GetType());
        _openRecords[source] = copy;
        CopyFields(source, copy);
        _openRecords.Remove(source);
        (copy as ISaveCallbacks)?.AfterLoad();
        return copy;
    }
}

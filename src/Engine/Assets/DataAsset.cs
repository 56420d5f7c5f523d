namespace Engine;

/// <summary>
/// An asset whose content is its saved fields, such as settings, a tag or a manager. What the game changes in these fields isn't saved.
/// </summary>
public abstract class DataAsset : Object
{
    private bool _wasCreated;

    /// <summary>Creates an asset of the type with the values that its constructor sets, and calls <see cref="WhenCreated"/>.</summary>
    public static T Create<T>() where T : DataAsset => (T)Create(typeof(T));

    /// <inheritdoc cref="Create{T}"/>
    public static DataAsset Create(Type type)
    {
        if (!type.IsAssignableTo(typeof(DataAsset))) throw new ArgumentException($"{type.FullName} is no asset that can be made.");
        var created = (DataAsset)Activator.CreateInstance(type, nonPublic: true)!;
        bool belongsToStoredAsset = Authoring.Current?.Asset is not null;
        if (!belongsToStoredAsset) created.RaiseCreated(); // StoredAsset.Load does this for the others, once their fields are set
        return created;
    }

    /// <summary>Called once in the life of this object, when its fields are set: after it was created, loaded or cloned.</summary>
    protected virtual void WhenCreated() { }

    /// <summary>Calls <see cref="WhenCreated"/>, unless it was called before.</summary>
    internal void RaiseCreated()
    {
        if (_wasCreated) return;
        _wasCreated = true;
        Guarded.Call(static self => self.WhenCreated(), this);
    }
}

namespace Engine;

/// <summary>An asset made of saved fields: settings, tags, rooms, managers. Changes to it are never written back.</summary>
public abstract class DataAsset : Object
{
    private bool _wasCreated;

    /// <summary>A new one made at run time, its creation hook run.</summary>
    public static T Create<T>() where T : DataAsset => (T)Create(typeof(T));

    /// <inheritdoc cref="Create{T}"/>
    public static DataAsset Create(Type type)
    {
        if (!type.IsAssignableTo(typeof(DataAsset))) throw new ArgumentException($"{type.FullName} is no asset that can be made.");
        var made = (DataAsset)Activator.CreateInstance(type, nonPublic: true)!;
        if (Authoring.Current?.Asset is null) made.RaiseCreated(); // a stored one is told once it is filled
        return made;
    }

    /// <summary>Once, when it was loaded, cloned or created and its fields are set.</summary>
    protected virtual void WhenCreated() { }

    internal void RaiseCreated()
    {
        if (_wasCreated) return;
        _wasCreated = true;
        Guarded.Call(static self => self.WhenCreated(), this);
    }
}

namespace Engine;

/// <summary>
/// The state of one <see cref="Asset"/> in the running game. It holds the asset's objects while they are loaded. It also keeps their ids
/// after they were unloaded, so that they get the same ones when they are loaded again.
/// </summary>
internal sealed class StoredAsset(Asset definition)
{
    private static int _lastId;

    // The asset itself and everything that was created with it, in the order of creation, and the id of each. The ids are kept when the
    // asset is unloaded. At the next load, each object gets the id at its place in the list.
    private readonly List<Object> _parts = [];
    private readonly List<int> _ids = [];

    private Object? _main; // the asset itself; null while it isn't loaded
    private bool _isLoading;

    public Asset Definition => definition;

    /// <summary>Returns the asset, which is created first if it isn't loaded.</summary>
    public Object Load()
    {
        if (_main != null) return _main;
        if (_isLoading) return FindUnfinished();

        Unload(); // some parts may be left of an asset that was destroyed, or that failed to load
        _isLoading = true;
        try { Authoring.Store(this, () => _main = definition.Make()); }
        finally { _isLoading = false; }

        if (_main!.Name.Length == 0) _main.Name = definition.Path[(definition.Path.LastIndexOf('/') + 1)..];

        // All parts get their callbacks, as after a load, before the first data asset is told that it was created. The components of a
        // template are never told.
        foreach (Object part in _parts.Where(part => part != null)) SaveCallbacks.Run(part);
        foreach (DataAsset data in _parts.OfType<DataAsset>().ToList()) data.RaiseCreated();
        return _main;
    }

    /// <summary>Adds an object that is created while the asset loads. <see cref="ObjectTable.Add"/> calls this.</summary>
    /// <returns>The object's id: a new one, or the one that it had when the asset was loaded before.</returns>
    public int AddPart(Object part)
    {
        bool hasNoIdYet = _parts.Count == _ids.Count;
        if (hasNoIdYet)
        {
            _lastId++;
            _ids.Add(_lastId);
            Resources.AddId(_lastId, this);
        }
        _parts.Add(part);
        return _ids[_parts.Count - 1];
    }

    /// <summary>Destroys the asset's objects. It can be loaded again.</summary>
    public void Unload()
    {
        foreach (Object part in _parts) Object.DestroyNow(part);
        _parts.Clear();
        _main = null;
    }

    /// <summary>Destroys the asset's objects, and removes their ids, so that no reference can load the asset again.</summary>
    public void UnloadForGood()
    {
        Unload();
        foreach (int id in _ids) Resources.RemoveId(id);
        _ids.Clear();
    }

    /// <summary>Loads the asset, and returns it and everything inside it, each with a path that no other object has.</summary>
    public IEnumerable<(string Path, Object Part)> LoadParts()
    {
        Object main = Load();
        yield return (definition.Path, main);

        // Parts with the same name and type are numbered. The numbers only count parts of this asset, so that a change to another asset
        // never changes a path here.
        var countByPath = new Dictionary<string, int>();
        foreach (Object part in _parts.Where(part => part != null && part != main))
        {
            string placeInTemplate = part is SceneObject inTemplate ? $"/{inTemplate.Transform.Path}" : "";
            string path = $"{definition.Path}{placeInTemplate}:{part.GetType().Name}";
            int number = countByPath.GetValueOrDefault(path) + 1;
            countByPath[path] = number;
            yield return (number == 1 ? path : $"{path}#{number}", part);
        }
    }

    /// <summary>
    /// Returns the asset while it is still being created. This is needed when two assets refer to each other: the second one then gets the
    /// first one unfinished. Its first part of the right type is taken for the asset itself, which must therefore be created before others
    /// of its type.
    /// </summary>
    private Object FindUnfinished() =>
        _parts.Find(definition.Type.IsInstanceOfType) ?? throw new InvalidOperationException($"{definition} needs itself.");
}

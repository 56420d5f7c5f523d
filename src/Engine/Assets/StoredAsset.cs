namespace Engine;

/// <summary>One asset in one game: its objects while it is loaded, and their ids, which it keeps when it is not.</summary>
internal sealed class StoredAsset(Asset definition)
{
    private static int _lastId;

    private readonly List<int> _ids = [];
    private readonly List<Object> _parts = [];
    private Object? _main;
    private bool _isLoading;

    public Asset Definition => definition;

    public Object Load()
    {
        if (_main != null) return _main;
        // Assets may refer to each other in a circle: the one that is still being filled is handed out as it is.
        if (_isLoading)
            return _parts.Find(definition.Type.IsInstanceOfType)
                ?? throw new InvalidOperationException($"{definition} needs itself.");

        Unload();
        _isLoading = true;
        try { Authoring.Store(this, () => _main = definition.Make()); }
        finally { _isLoading = false; }

        if (_main!.Name.Length == 0) _main.Name = definition.Path[(definition.Path.LastIndexOf('/') + 1)..];
        foreach (Object part in _parts.Where(part => part != null)) SavedFields.RunCallbacks(part);
        foreach (DataAsset data in _parts.OfType<DataAsset>().ToList()) data.RaiseCreated();
        return _main;
    }

    /// <summary>Takes in an object made while loading. Loading again makes the same objects in the same order.</summary>
    public int AddPart(Object part)
    {
        if (_parts.Count == _ids.Count)
        {
            _ids.Add(++_lastId);
            Resources.AddId(_lastId, this);
        }
        _parts.Add(part);
        return _ids[_parts.Count - 1];
    }

    public void Unload()
    {
        foreach (Object part in _parts) Object.DestroyNow(part);
        _parts.Clear();
        _main = null;
    }

    /// <summary>Releases it for good: nobody finds it by its ids any more.</summary>
    public void UnloadForGood()
    {
        Unload();
        foreach (int id in _ids) Resources.RemoveId(id);
        _ids.Clear();
    }

    /// <summary>The asset and all inside it, each under a path of its own that other content cannot disturb.</summary>
    public IEnumerable<(string Path, Object Part)> LoadParts()
    {
        Object main = Load();
        yield return (definition.Path, main);

        var seen = new Dictionary<string, int>();
        foreach (Object part in _parts.Where(part => part != null && part != main))
        {
            string place = part is SceneObject inTemplate ? $"/{inTemplate.Transform.Path}" : "";
            string path = $"{definition.Path}{place}:{part.GetType().Name}";
            int twins = seen[path] = seen.GetValueOrDefault(path) + 1;
            yield return (twins == 1 ? path : $"{path}#{twins}", part);
        }
    }
}

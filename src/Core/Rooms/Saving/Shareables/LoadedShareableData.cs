namespace Framework.Core;

/// <summary>Remembers which objects were loaded from one shareable file, until they are part of a saved room.</summary>
public sealed class LoadedShareableData
{
    public readonly GameObject RootGameObject;
    public readonly int WriterGameIdentifier; // the room that wrote the file
    public readonly string OriginalFile;

    private List<Part> _parts = [];

    public LoadedShareableData(
        IntDictionary<ObjectDeserializeData> loaded, GameObject rootGameObject, int writerGameIdentifier, string originalFile)
    {
        RootGameObject = rootGameObject;
        WriterGameIdentifier = writerGameIdentifier;
        OriginalFile = originalFile;
        loaded.Foreach(OnElement);
    }

    public bool IsEmpty => _parts.Count == 0;

    /// <summary>Forgets all objects that are in a scene now, and returns their identifiers.</summary>
    /// <remarks>
    /// With the top object, this also returns those of its parts that were destroyed, such as a garment that somebody has given away. They
    /// would otherwise come back in the room from which their owner was fetched.
    /// </remarks>
    public List<int> DeleteNewOwnedIdentifiers(Scene saveScene)
    {
        bool isTopInScene = RootGameObject != null && RootGameObject.Scene == saveScene;
        var identifiers = new List<int>();
        var remaining = new List<Part>();
        foreach (Part part in _parts)
        {
            bool isAlive = Object.IsAlive(part.Object);
            bool isInScene = isAlive ? part.GameObject.Scene == saveScene : isTopInScene;
            if (isInScene) identifiers.Add(part.Identifier);
            else if (isAlive || RootGameObject != null) remaining.Add(part);
        }
        _parts = remaining;
        return identifiers;
    }

    /// <summary>
    /// Finds the identifiers of those parts that the game has destroyed, if the top object is <paramref name="carrier"/> or lies in it.
    /// </summary>
    internal IEnumerable<int> FindDestroyedOf(GameObject carrier) =>
        RootGameObject != null && RootGameObject.Transform.IsChildOf(carrier.Transform)
            ? _parts.Where(part => !Object.IsAlive(part.Object)).Select(part => part.Identifier)
            : [];

    /// <summary>Forgets an object and all below it, because it is about to be destroyed here and lives on in files.</summary>
    internal void Forget(GameObject leaving) =>
        _parts.RemoveAll(part => Object.IsAlive(part.Object) && part.GameObject.Transform.IsChildOf(leaving.Transform));

    internal LoadedShareableData Copy()
    {
        var copy = (LoadedShareableData)MemberwiseClone();
        copy._parts = [.. _parts];
        return copy;
    }

    private void OnElement(ObjectDeserializeData record)
    {
        // The file may also refer to templates. They are never in a scene, so no room would ever take them over.
        if (record.WasSuccessfullyDeserialized() && GameObject.Of(record.GetDeserialized()) is { Scene.IsValid: true } owner)
            _parts.Add(new Part(record.GetDeserialized()!, owner, record.Identifier));
    }

    /// <param name="Object">The game object itself, or one of its components.</param>
    private readonly record struct Part(Object Object, GameObject GameObject, int Identifier);
}

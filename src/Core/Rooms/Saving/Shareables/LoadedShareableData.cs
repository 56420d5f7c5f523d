namespace Framework.Core;

/// <summary>
/// Remembers which objects were loaded from one shareable file, such as a person with all clothes. At the next save, the room takes over
/// those that are in it, and deletes them from the files that had them before.
/// </summary>
public sealed class LoadedShareableData
{
    public readonly GameObject RootGameObject;
    public readonly int WriterGameIdentifier; // of the room that wrote the file, and whose own file has the objects, too
    public readonly string OriginalFile;

    private List<Part> _parts = []; // the loaded objects that no saved room has taken over yet

    public LoadedShareableData(
        IntDictionary<ObjectDeserializeData> loaded, GameObject rootGameObject, int writerGameIdentifier, string originalFile)
    {
        RootGameObject = rootGameObject;
        WriterGameIdentifier = writerGameIdentifier;
        OriginalFile = originalFile;
        loaded.Foreach(AddPart);
    }

    public bool IsEmpty => _parts.Count == 0;

    /// <summary>Forgets all objects that are in a room's scene now, and returns their identifiers.</summary>
    /// <remarks>
    /// If the topmost object is in that scene, the parts of it that were destroyed count as if they were there, too. An example is an apple
    /// that somebody held and has eaten up. Otherwise the apple would come back in the room from which the person was fetched.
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
            if (isInScene)
            {
                identifiers.Add(part.Identifier);
                continue;
            }

            // A destroyed part is remembered as long as its owner lives, because a room may still take the owner over.
            if (isAlive || RootGameObject != null) remaining.Add(part);
        }
        _parts = remaining;
        return identifiers;
    }

    /// <summary>
    /// Returns the identifiers of the parts that were destroyed since they were loaded. None if the topmost object is neither
    /// <paramref name="carrier"/> nor below it.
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

    private void AddPart(ObjectDeserializeData record)
    {
        // The file may also refer to templates. They are never in a scene, so no room would ever take them over.
        if (record.WasSuccessfullyDeserialized() && GameObject.Of(record.GetDeserialized()) is { Scene.IsValid: true } owner)
            _parts.Add(new Part(record.GetDeserialized()!, owner, record.Identifier));
    }

    /// <param name="Object">A game object, or one of its components.</param>
    /// <param name="GameObject">This game object.</param>
    private readonly record struct Part(Object Object, GameObject GameObject, int Identifier);
}

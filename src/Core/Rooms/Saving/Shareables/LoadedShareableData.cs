namespace Framework.Core;

/// <summary>
/// Remembers which objects were loaded from one shareable file, such as a person with all clothes. At the next save, the room takes over
/// the objects that are in it, and deletes them from the files that had them before.
/// </summary>
public sealed class LoadedShareableData
{
    public readonly GameObject RootGameObject;
    public readonly int WriterGameIdentifier; // of the room that wrote the file; in spite of the name, not of a game
    public readonly string OriginalFile; // the path of the shareable file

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

    /// <summary>Lets a room take over all objects that are in its scene now.</summary>
    /// <returns>The identifiers of these objects, which are forgotten here.</returns>
    public List<int> DeleteNewOwnedIdentifiers(Scene saveScene)
    {
        List<Part> takenOver = _parts.FindAll(part => IsTakenOverBy(saveScene, part));
        _parts.RemoveAll(part => IsTakenOverBy(saveScene, part) || IsGoneForGood(part));
        return takenOver.ConvertAll(part => part.Identifier);
    }

    /// <summary>Returns the identifiers of the parts that were destroyed since they were loaded.</summary>
    /// <param name="carrier">
    /// An object that leaves the room. If the topmost object that was loaded is neither this one nor below it, nothing is returned.
    /// </param>
    internal IEnumerable<int> FindDestroyedOf(GameObject carrier) =>
        RootGameObject != null && RootGameObject.Transform.IsChildOf(carrier.Transform)
            ? _parts.Where(part => !Object.IsAlive(part.Object)).Select(part => part.Identifier)
            : [];

    /// <summary>Forgets an object and all below it, because it is about to be destroyed here and lives on in files.</summary>
    internal void Forget(GameObject leaving) =>
        _parts.RemoveAll(part => Object.IsAlive(part.Object) && part.GameObject.Transform.IsChildOf(leaving.Transform));

    /// <summary>Copies this record, so that a save that fails can put the copy in its place.</summary>
    internal LoadedShareableData Copy()
    {
        var copy = (LoadedShareableData)MemberwiseClone();
        copy._parts = [.. _parts];
        return copy;
    }

    // A room also takes over the destroyed parts of a person whom it takes over, such as an apple that the person has eaten up. Otherwise
    // the apple would come back in the room from which the person was fetched.
    private bool IsTakenOverBy(Scene saveScene, Part part) => Object.IsAlive(part.Object)
        ? part.GameObject.Scene == saveScene
        : RootGameObject != null && RootGameObject.Scene == saveScene;

    // A destroyed part is remembered as long as the topmost object lives, because a room may still take that over.
    private bool IsGoneForGood(Part part) => !Object.IsAlive(part.Object) && RootGameObject == null;

    private void AddPart(ObjectDeserializeData record)
    {
        // The file may also refer to templates. They are never in a scene, so no room would ever take them over.
        if (record.WasSuccessfullyDeserialized() && GameObject.Of(record.GetDeserialized()) is { Scene.IsValid: true } owner)
            _parts.Add(new Part(record.GetDeserialized()!, owner, record.Identifier));
    }

    /// <summary>An object that was loaded from the file.</summary>
    /// <param name="Object">A game object, or one of its components.</param>
    /// <param name="GameObject">That game object, or the one to which the component belongs.</param>
    private readonly record struct Part(Object Object, GameObject GameObject, int Identifier);
}

namespace Framework.Core;

/// <summary>What was made from one shareable file, and has not yet been taken over by a room.</summary>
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

    /// <summary>
    /// Hands out, and forgets, the identifiers of all that now lies in this scene. With the top object go those of what the
    /// game has destroyed of it, or an old garment would turn up where its wearer was fetched from.
    /// </summary>
    public List<int> DeleteNewOwnedIdentifiers(Scene saveScene)
    {
        bool isTopOwned = RootGameObject != null && RootGameObject.Scene == saveScene;
        var owned = new List<int>();
        _parts.RemoveAll(part =>
        {
            bool isOwned = Object.IsAlive(part.Object) ? part.GameObject.Scene == saveScene : isTopOwned;
            if (isOwned) owned.Add(part.Identifier);
            return isOwned || (RootGameObject == null && !Object.IsAlive(part.Object));
        });
        return owned;
    }

    /// <summary>The identifiers of what the game has destroyed, if the top object is this one or lies below it.</summary>
    internal IEnumerable<int> FindDestroyedOf(GameObject carrier) =>
        RootGameObject != null && RootGameObject.Transform.IsChildOf(carrier.Transform)
            ? _parts.Where(part => !Object.IsAlive(part.Object)).Select(part => part.Identifier)
            : [];

    /// <summary>Lets go of an object and all below it, which is about to be destroyed here because files have it.</summary>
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
        // A template that the file refers to is in no scene, and would keep this entry from ever becoming empty.
        if (record.WasSuccessfullyDeserialized() && GameObject.Of(record.GetDeserialized()) is { Scene.IsValid: true } owner)
            _parts.Add(new Part(record.GetDeserialized()!, owner, record.Identifier));
    }

    /// <param name="Object">A scene object, or one of its components.</param>
    private readonly record struct Part(Object Object, GameObject GameObject, int Identifier);
}

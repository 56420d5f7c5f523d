namespace Framework.Core;

/// <summary>What was made from one shareable file, and has not yet been taken over by a room.</summary>
public sealed class LoadedShareableData
{
    public readonly GameObject RootGameObject;
    public readonly int WriterGameIdentifier; // the room that wrote the file
    public readonly string OriginalFile;

    private List<Component> _components = [];
    private List<GameObject> _gameObjects = [];

    public LoadedShareableData(
        IntDictionary<ObjectDeserializeData> loaded, GameObject rootGameObject, int writerGameIdentifier, string originalFile)
    {
        (RootGameObject, WriterGameIdentifier, OriginalFile) = (rootGameObject, writerGameIdentifier, originalFile);
        loaded.Foreach(OnElement);
    }

    public bool IsEmpty => _components.Count == 0 && _gameObjects.Count == 0;

    /// <summary>Hands out, and forgets, the components and objects that now lie in this scene.</summary>
    public IEnumerable<Object> DeleteNewOwnedIdentifiers(Scene saveScene) =>
        Take(_components, component => component.GameObject.Scene == saveScene)
            .Concat(Take(_gameObjects, gameObject => gameObject.Scene == saveScene));

    internal LoadedShareableData Copy()
    {
        var copy = (LoadedShareableData)MemberwiseClone();
        (copy._components, copy._gameObjects) = ([.. _components], [.. _gameObjects]);
        return copy;
    }

    private static IEnumerable<Object> Take<T>(List<T> objects, Predicate<T> isOwned) where T : Object
    {
        for (int i = objects.Count - 1; i >= 0; i--)
        {
            if (Object.IsAlive(objects[i]))
            {
                if (!isOwned(objects[i])) continue;
                yield return objects[i];
            }
            objects.RemoveBySwap(index: i);
        }
    }

    private void OnElement(ObjectDeserializeData record)
    {
        if (!record.WasSuccessfullyDeserialized()) return;

        // A template that the file refers to is in no scene, and would keep this entry from ever becoming empty.
        switch (record.GetDeserialized())
        {
            case Component { GameObject.Scene.IsValid: true } component: _components.Add(component); break;
            case GameObject { Scene.IsValid: true } gameObject: _gameObjects.Add(gameObject); break;
        }
    }
}

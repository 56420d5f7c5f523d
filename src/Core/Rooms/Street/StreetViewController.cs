namespace Framework.Extensions;

/// <summary>
/// Shows one of several versions of a street, which differ in their length and in some objects. A tool for those who build a street that
/// several games share. They set <see cref="currentVersion"/> and <see cref="currentIndex"/>, and then call <see cref="UpdateStreet"/>.
/// </summary>
/// <remarks>
/// The street has two scenes. Each version hides some objects of the scene that this component is in, and one object of the scene that is
/// saved. A component there lists the latter, because references don't lead from one scene into another.
/// </remarks>
[Saved]
public class StreetViewController : Behaviour
{
    public StreetVersions[] streetVersions = [];
    public Room streetViewRoom = null!;
    public Transform leftEffector = null!; // the wall at the street's left end
    public Transform rightEffector = null!; // the wall at the street's right end
    public CrossSceneReference otherSceneTransformHolder = new(); // leads to ObjectsHiddenInSavedScene
    public StreetVersions currentVersion = new(); // must be streetVersions[currentIndex]
    public int currentIndex;

    // For each of streetVersions, in the same order, the object of the saved scene that this version hides. Null if that is not loaded.
    private DataHolderTransform? ObjectsHiddenInSavedScene =>
        otherSceneTransformHolder.GameObject.OrNone()?.GetComponent<DataHolderTransform>();

    /// <summary>Gives the street the length and the objects of the current version.</summary>
    public void UpdateStreet()
    {
        ResetGameObjects(); // first, because the current version may hide some of the same objects as another
        streetViewRoom.LeftLimit = currentVersion.roomLimits.X;
        streetViewRoom.RightLimit = currentVersion.roomLimits.Y;
        leftEffector.Position = new Vector3(streetViewRoom.LeftLimit, leftEffector.Y, 0);
        rightEffector.Position = new Vector3(streetViewRoom.RightLimit, rightEffector.Y, 0);
        streetViewRoom.CameraPositionInRoom = currentVersion.initialCameraPosition;
        SetObjectsShown(currentVersion, currentIndex, isShown: false);
    }

    /// <summary>Shows the objects that the other versions hide.</summary>
    public void ResetGameObjects()
    {
        // The holder is in the saved scene. While that is not loaded, the objects there can't be shown or hidden.
        if (otherSceneTransformHolder.GameObject == null && !streetViewRoom.IsLoaded)
        {
            Debug.LogWarning("if your otherSceneTransformHolder is not null, please load "
                + $"{streetViewRoom.SaveHierarchy.GetSceneName} and then press the button again", this);
        }
        foreach ((int index, StreetVersions version) in streetVersions.Index())
        {
            if (index != currentIndex) SetObjectsShown(version, index, isShown: true);
        }
    }

    // Shows or hides the objects that are missing in a version of the street.
    private void SetObjectsShown(StreetVersions version, int index, bool isShown)
    {
        foreach (GameObject item in version.deactivateFromOwnScene) item.OrNone()?.IsActiveSelf = isShown;
        if (!streetViewRoom.IsLoaded) return;
        Transform? hiddenInSavedScene = ObjectsHiddenInSavedScene?.values.ElementAtOrDefault(index);
        hiddenInSavedScene.OrNone()?.GameObject.IsActiveSelf = isShown;
    }

    /// <summary>One version of the street.</summary>
    [Saved]
    public class StreetVersions
    {
        public string versionName = ""; // not used, but part of the save format
        public Vector2 roomLimits; // the x of the left and the right end, in units
        public float initialCameraPosition = 0.5f; // as a fraction of the street's width
        public GameObject[] deactivateFromOwnScene = []; // the objects that this version hides, in the scene of the component
    }
}

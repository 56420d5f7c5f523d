namespace Framework.Extensions;

/// <summary>
/// Shows one of several versions of a street, which differ in their length and in some objects. A tool for those who build a street that
/// several games share. They set <see cref="currentVersion"/> and <see cref="currentIndex"/>, and then call <see cref="UpdateStreet"/>.
/// </summary>
[Saved]
public class StreetViewController : Behaviour
{
    public StreetVersions[] streetVersions = [];
    public Room streetViewRoom = null!;
    public Transform leftEffector = null!; // the wall at the street's left end
    public Transform rightEffector = null!;
    public CrossSceneReference otherSceneTransformHolder = new(); // a DataHolderTransform in the street's saved scene
    public StreetVersions currentVersion = new(); // one of streetVersions
    public int currentIndex; // of that version

    // Lists one object of the saved scene for each of streetVersions, in the same order. That version hides the object.
    private DataHolderTransform? ObjectsHiddenInSavedScene =>
        otherSceneTransformHolder.GameObject.OrNone()?.GetComponent<DataHolderTransform>();

    /// <summary>Gives the street the length and the objects of the current version.</summary>
    public void UpdateStreet()
    {
        ResetGameObjects();
        streetViewRoom.LeftLimit = currentVersion.roomLimits.X;
        streetViewRoom.RightLimit = currentVersion.roomLimits.Y;
        leftEffector.Position = new Vector3(streetViewRoom.LeftLimit, leftEffector.Y, 0);
        rightEffector.Position = new Vector3(streetViewRoom.RightLimit, rightEffector.Y, 0);
        streetViewRoom.CameraPositionInRoom = currentVersion.initialCameraPosition;
        ShowHiddenObjects(currentVersion, currentIndex, isShown: false);
    }

    /// <summary>Shows the objects that the other versions hide.</summary>
    public void ResetGameObjects()
    {
        if (otherSceneTransformHolder.GameObject == null && !streetViewRoom.IsLoaded)
        {
            Debug.LogWarning("if your otherSceneTransformHolder is not null, please load "
                + $"{streetViewRoom.SaveHierarchy.GetSceneName} and then press the button again", this);
        }
        foreach ((int index, StreetVersions version) in streetVersions.Index())
        {
            if (index != currentIndex) ShowHiddenObjects(version, index, isShown: true);
        }
    }

    // Shows or hides the objects that a version of the street has to hide.
    private void ShowHiddenObjects(StreetVersions version, int index, bool isShown)
    {
        foreach (GameObject item in version.deactivateFromOwnScene) item.OrNone()?.IsActiveSelf = isShown;
        if (!streetViewRoom.IsLoaded) return;
        Transform? hiddenInSavedScene = ObjectsHiddenInSavedScene?.values.ElementAtOrDefault(index);
        hiddenInSavedScene.OrNone()?.GameObject.IsActiveSelf = isShown;
    }

    [Saved]
    public class StreetVersions
    {
        public string versionName = ""; // not used, but part of the save format
        public Vector2 roomLimits; // the x of the left and the right end, in units
        public float initialCameraPosition = 0.5f; // as a fraction of the street's width
        public GameObject[] deactivateFromOwnScene = []; // the objects that this version hides, of the scene that this component is in
    }
}

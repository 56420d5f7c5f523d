namespace Framework.Extensions;

/// <summary>Switches a street that several games share from one version to another. A tool for those who build streets.</summary>
[Saved]
public class StreetViewController : Behaviour
{
    public StreetVersions[] streetVersions = [];
    public Room streetViewRoom = null!;
    public Transform leftEffector = null!; // the wall at the street's left end
    public Transform rightEffector = null!;
    public CrossSceneReference otherSceneTransformHolder = new(); // lists, for each version, an object of the saved scene to hide
    public StreetVersions currentVersion = new();
    public int currentIndex;

    private DataHolderTransform? OtherScene =>
        otherSceneTransformHolder.GameObject.OrNone()?.GetComponent<DataHolderTransform>();

    public void UpdateStreet()
    {
        ResetGameObjects();
        streetViewRoom.LeftLimit = currentVersion.roomLimits.X;
        streetViewRoom.RightLimit = currentVersion.roomLimits.Y;
        leftEffector.Position = new Vector3(streetViewRoom.LeftLimit, leftEffector.Y, 0);
        rightEffector.Position = new Vector3(streetViewRoom.RightLimit, rightEffector.Y, 0);
        streetViewRoom.CameraPositionInRoom = currentVersion.initialCameraPosition;
        Show(currentVersion, currentIndex, isShown: false);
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
            if (index != currentIndex) Show(version, index, isShown: true);
        }
    }

    private void Show(StreetVersions version, int index, bool isShown)
    {
        foreach (GameObject item in version.deactivateFromOwnScene) item.OrNone()?.IsActiveSelf = isShown;
        if (streetViewRoom.IsLoaded) OtherScene?.values.ElementAtOrDefault(index).OrNone()?.GameObject.IsActiveSelf = isShown;
    }

    [Saved]
    public class StreetVersions
    {
        public string versionName = ""; // only the save format asks for it
        public Vector2 roomLimits;
        public float initialCameraPosition = 0.5f; // as a fraction of the room
        public GameObject[] deactivateFromOwnScene = [];
    }
}

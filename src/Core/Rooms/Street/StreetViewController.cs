namespace Framework.Extensions;

/// <summary>For those who build streets: switches one that several games share from one game's version to another's.</summary>
[Saved]
public class StreetViewController : Behaviour
{
    public StreetVersions[] streetVersions = [];
    public Room streetViewRoom = null!;
    // At the street's ends.
    public Transform leftEffector = null!;
    public Transform rightEffector = null!;
    public CrossSceneReference otherSceneTransformHolder = new(); // among the street's things: what to hide there, by version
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

    /// <summary>Shows again what the other versions had hidden.</summary>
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
        foreach (GameObject it in version.deactivateFromOwnScene) it.OrNone()?.IsActiveSelf = isShown;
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

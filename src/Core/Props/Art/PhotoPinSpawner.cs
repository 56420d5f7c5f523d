namespace Framework.Custom;

/// <summary>Gives each photo on a board a pin, and takes it away with the photo.</summary>
[Saved]
public class PhotoPinSpawner : Prop
{
    private const float AT_ONCE = 0.01f; // seconds
    private const float ONCE_GROWN = 0.3f; // seconds

    public GameObject[] pinPrefabs = []; // one of these, by chance
    public bool discardOnAwake = true; // photos that it begins with get pins, too
    public List<PaperPinData> photoPinPairs = [];

    private Socket? photoFrameSocket;
    private float waitTime = 0.2f;

    protected override void Start()
    {
        photoFrameSocket = GetComponent<Socket>();
        WhenReceived(photoFrameSocket, PhotoSocketReceive);
        WhenRemoved(photoFrameSocket, PhotoSocketRemove);
        if (discardOnAwake && !AllArePinned()) ReceiveAllPhotos();
    }

    public void ReceiveAllPhotos()
    {
        if (photoFrameSocket == null) return;
        SocketHandlerBase[] photos =
            [.. Transform.Children.Select(child => child.GetComponent<SocketHandlerBase>()).OfType<SocketHandlerBase>()];
        photoFrameSocket.TryToRemoveAll(drop: false);
        foreach (PaperPinData lost in photoPinPairs) Destroy(lost.pin);
        photoPinPairs.Clear();
        foreach (SocketHandlerBase photo in photos) photoFrameSocket.TryToReceive(photo, setting: ReceivingSetting.DisableTweens);
    }

    public void PhotoSocketReceive(SocketHandlerBase photo)
    {
        waitTime = photo.Transform.ChildCount > 0 && photo.Transform.GetChild(0).LocalScale == Vector3.One ? AT_ONCE : ONCE_GROWN;
        StartRoutine(WaitAndSpawn(photo));
    }

    public void PhotoSocketRemove(SocketHandlerBase photo) => DestroyPin(photo);

    public void SpawnNewPin(SocketHandlerBase photo)
    {
        GameObject template = pinPrefabs[Chance.Range(0, pinPrefabs.Length)];
        GameObject pin = Clone(template, CalculateBoundTopMiddle(photo), Quaternion.Identity, Transform);
        if (pin.GetComponent(out SortingGroup? group) && photo.GetComponent(out SortingGroup? below))
            group.SortingOrder = below.SortingOrder;
        photoPinPairs.Add(new PaperPinData(photo, pin));
    }

    public void DestroyPin(SocketHandlerBase photo)
    {
        if (photoPinPairs.Find(pair => pair.socketHandlerBase == photo) is not { } pinned) return;
        photoPinPairs.Remove(pinned);
        Destroy(pinned.pin);
    }

    public Vector3 CalculateBoundTopMiddle(SocketHandlerBase photo)
    {
        Rect bounds = photo.GetRequiredComponent<Draggable>().CalculateBoundsFromRenderers();
        return new Vector3(bounds.X, bounds.Y + bounds.Height / 2, 0);
    }

    private bool AllArePinned() => photoFrameSocket is { } board
        && photoPinPairs.Count == board.Count && photoPinPairs.TrueForAll(pair => board.HasElement(pair.socketHandlerBase));

    private bool HasPin(SocketHandlerBase photo) => photoPinPairs.Exists(pair => pair.socketHandlerBase == photo);

    private IEnumerator WaitAndSpawn(SocketHandlerBase photo)
    {
        yield return Wait.Seconds(waitTime);
        while (photo.OrNone()?.GetComponent<Draggable>() is { IsGrowing: true }) yield return Wait.NextFrame; // back on the board
        if (photoFrameSocket!.HasElement(photo) && !HasPin(photo)) SpawnNewPin(photo); // or it was taken off meanwhile
    }
}

namespace Framework.Custom;

/// <summary>Pins each photo that is put on a board, and removes the pin together with the photo.</summary>
[Saved]
public class PhotoPinSpawner : Prop
{
    // Seconds until a photo gets its pin, which is put at the photo's upper edge. So a photo that isn't at its full size yet has to wait.
    private const float PINNING_DELAY = 0.01f;
    private const float PINNING_DELAY_OF_SMALL_PHOTO = 0.3f;

    public GameObject[] pinPrefabs = []; // each photo gets one of these pins, by chance
    public bool discardOnAwake = true; // despite its name, this gives pins to the photos that are on the board from the beginning
    public List<PaperPinData> photoPinPairs = [];

    private Socket? _board;

    protected override void Start()
    {
        _board = GetComponent<Socket>();
        WhenReceived(_board, PhotoSocketReceive);
        WhenRemoved(_board, PhotoSocketRemove);
        if (discardOnAwake && !AllArePinned()) ReceiveAllPhotos();
    }

    /// <summary>Takes all photos off the board, and puts them on again, so that each gets a new pin.</summary>
    public void ReceiveAllPhotos()
    {
        if (_board == null) return;
        SocketHandlerBase[] photos =
            [.. Transform.Children.Select(child => child.GetComponent<SocketHandlerBase>()).OfType<SocketHandlerBase>()];
        _board.TryToRemoveAll(drop: false); // this also destroys the pins of these photos
        foreach (PaperPinData pair in photoPinPairs) Destroy(pair.pin); // those of photos that are gone
        photoPinPairs.Clear();
        foreach (SocketHandlerBase photo in photos) _board.TryToReceive(photo, setting: ReceivingSetting.DisableTweens);
    }

    /// <summary>Pins a photo that was just put on the board.</summary>
    public void PhotoSocketReceive(SocketHandlerBase photo)
    {
        bool isFullSize = photo.Transform.ChildCount > 0 && photo.Transform.GetChild(0).LocalScale == Vector3.One;
        StartRoutine(IE_Pin(photo, isFullSize ? PINNING_DELAY : PINNING_DELAY_OF_SMALL_PHOTO));
    }

    /// <summary>Removes the pin of a photo that was just taken off the board.</summary>
    public void PhotoSocketRemove(SocketHandlerBase photo) => DestroyPin(photo);

    /// <summary>Puts a pin at the upper edge of a photo.</summary>
    public void SpawnNewPin(SocketHandlerBase photo)
    {
        GameObject template = pinPrefabs[Chance.Range(0, pinPrefabs.Length)];
        GameObject pin = Clone(template, CalculateBoundTopMiddle(photo), Quaternion.Identity, Transform);
        if (pin.GetComponent(out SortingGroup? pinOrder) && photo.GetComponent(out SortingGroup? photoOrder))
            pinOrder.SortingOrder = photoOrder.SortingOrder;
        photoPinPairs.Add(new PaperPinData(photo, pin));
    }

    /// <summary>Destroys the pin of a photo, if there is one.</summary>
    public void DestroyPin(SocketHandlerBase photo)
    {
        PaperPinData? pair = FindPair(photo);
        if (pair is null) return;
        photoPinPairs.Remove(pair);
        Destroy(pair.pin);
    }

    /// <summary>Returns the middle of a photo's upper edge, in the world.</summary>
    public Vector3 CalculateBoundTopMiddle(SocketHandlerBase photo)
    {
        Rect bounds = photo.GetRequiredComponent<Draggable>().CalculateBoundsFromRenderers(); // here, x and y are the middle
        return new Vector3(bounds.X, bounds.Y + bounds.Height / 2, 0);
    }

    private PaperPinData? FindPair(SocketHandlerBase photo) => photoPinPairs.Find(pair => pair.socketHandlerBase == photo);

    private bool AllArePinned() => _board is not null
        && photoPinPairs.Count == _board.Count && photoPinPairs.TrueForAll(pair => _board.HasElement(pair.socketHandlerBase));

    private IEnumerator IE_Pin(SocketHandlerBase photo, float delay)
    {
        yield return Wait.Seconds(delay);
        // A photo that was thrown away, and is back on the board, grows to its size first.
        while (photo.OrNone()?.GetComponent<Draggable>() is { IsGrowing: true }) yield return Wait.NextFrame;

        bool isStillThere = _board!.HasElement(photo);
        if (isStillThere && FindPair(photo) is null) SpawnNewPin(photo);
    }
}

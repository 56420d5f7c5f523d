namespace Framework.Custom;

/// <summary>Pins each photo that is put on a board, and removes the pin together with the photo.</summary>
[Saved]
public class PhotoPinSpawner : Prop
{
    // Seconds until a photo gets its pin. A photo that is smaller than usual may still grow, so it waits longer.
    private const float PINNING_DELAY = 0.01f;
    private const float PINNING_DELAY_OF_SMALL_PHOTO = 0.3f;

    public GameObject[] pinPrefabs = []; // each photo gets one of these pins, by chance
    public bool discardOnAwake = true; // despite its name, this pins the photos that are on the board from the beginning
    public List<PaperPinData> photoPinPairs = []; // the photos that have a pin, each with its pin

    private Socket? _board;

    protected override void Start()
    {
        _board = GetComponent<Socket>();
        WhenReceived(_board, PhotoSocketReceive);
        WhenRemoved(_board, PhotoSocketRemove);
        if (discardOnAwake && !AllArePinned()) ReceiveAllPhotos();
    }

    /// <summary>
    /// Gives each photo on the board a new pin. For this, all photos are taken off and put on again, which calls <see
    /// cref="PhotoSocketRemove"/> and <see cref="PhotoSocketReceive"/>.
    /// </summary>
    public void ReceiveAllPhotos()
    {
        if (_board == null) return;
        SocketHandlerBase[] photos =
            [.. Transform.Children.Select(child => child.GetComponent<SocketHandlerBase>()).OfType<SocketHandlerBase>()];
        _board.TryToRemoveAll(drop: false);
        foreach (PaperPinData pair in photoPinPairs) Destroy(pair.pin); // the pins that are left belong to photos that no longer exist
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
        Rect box = photo.GetRequiredComponent<Draggable>().FindBoxOfPictures();
        return new Vector3(box.Center.X, box.Max.Y, 0);
    }

    private PaperPinData? FindPair(SocketHandlerBase photo) => photoPinPairs.Find(pair => pair.socketHandlerBase == photo);

    private bool AllArePinned()
    {
        if (_board is null || photoPinPairs.Count != _board.Count) return false;
        return photoPinPairs.TrueForAll(pair => _board.HasElement(pair.socketHandlerBase));
    }

    /// <summary>Waits, and then pins a photo that is still on the board.</summary>
    /// <param name="delay">Seconds.</param>
    private IEnumerator IE_Pin(SocketHandlerBase photo, float delay)
    {
        yield return Wait.Seconds(delay);
        // A photo that was thrown away, and is back on the board, grows to its size first.
        while (photo.OrNone()?.GetComponent<Draggable>() is { IsGrowing: true }) yield return Wait.NextFrame;

        bool isStillThere = _board!.HasElement(photo);
        if (isStillThere && FindPair(photo) is null) SpawnNewPin(photo);
    }
}

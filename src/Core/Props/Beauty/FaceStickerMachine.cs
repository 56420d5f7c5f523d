using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A picture that a <see cref="FaceStickerMachine"/> can paint on a face.</summary>
[Saved]
public class FaceSticker
{
    public Sprite? sprite;
    public Vector2 adultOffset; // units from the middle of a grown-up's face
    public Vector2 childOffset; // units from the middle of anybody else's face
}

/// <summary>
/// A machine that paints faces. A child chooses a picture on its screen and presses the start button. Then the picture is on the face of
/// the person in its chair. They wear it like a mask.
/// </summary>
[Saved]
public class FaceStickerMachine : Prop
{
    private const float PAINTING_SECONDS = 1;

    public FaceSticker[] stickers = [];
    public Clickable nextSticker = null!;
    public Clickable previousSticker = null!;
    public Clickable startStickerMachine = null!;
    public GameObject faceMaskPrefab = null!; // the template of the mask, which gets the chosen picture
    public Socket chairSocket = null!;
    public SpriteRenderer frontScreenRenderer = null!; // shows the chosen picture, or screenOff
    public SpriteRenderer backScreenRenderer = null!; // shows the screen behind that picture: screenOn or screenOff
    public Sprite? screenOn;
    public Sprite? screenOff;
    public Transform spawnPosition = null!; // where the masks are made
    public bool applyOffsetOnScreen; // whether the screen shows a picture as far off the middle as on a grown-up's face
    public FrameworkEvent onMachineStart = new();
    public FrameworkEvent onMachineEnd = new();
    public CharacterController? characterController; // who sits on the chair

    private int _stickerIndex;
    private bool _isReady; // false while the machine is off, or at work
    private float _paintingSeconds; // how long the next painting takes, for IE_Paint
    private Work _painting = null!;

    protected override void Start()
    {
        _painting = new Work(this, IE_Paint);
        WhenTapped(nextSticker, ShowNextSticker);
        WhenTapped(previousSticker, ShowPreviousSticker);
        WhenTapped(startStickerMachine, () => StartMachine(PAINTING_SECONDS));
        WhenReceived(chairSocket, Welcome);
        WhenRemoved(chairSocket, _ => SeeOff());

        // Somebody may have been on the chair when the room was built or saved.
        characterController = characterController.OrNone() ?? chairSocket.GetComponentBelow<CharacterController>();
        if (characterController is not null) TurnOnMachine();
        else TurnOffMachine();
    }

    /// <summary>Lets the child choose a picture, beginning with the first.</summary>
    public void TurnOnMachine()
    {
        _stickerIndex = 0;
        EnableButtons(true);
        ShowSticker();
        backScreenRenderer.Sprite = screenOn;
        _isReady = true;
    }

    public void TurnOffMachine()
    {
        EnableButtons(false);
        frontScreenRenderer.Sprite = screenOff;
        backScreenRenderer.Sprite = screenOff;
        _isReady = false;
    }

    /// <summary>Chooses the next picture. The screen doesn't show it yet.</summary>
    public void IncrementIndex() => ChangeIndex(1);

    /// <summary>Chooses the picture before. The screen doesn't show it yet.</summary>
    public void DecrementIndex() => ChangeIndex(-1);

    /// <summary>Starts to paint the face of the person on the chair.</summary>
    /// <param name="workTime">Seconds until the picture is on the face.</param>
    public void StartMachine(float workTime)
    {
        if (characterController == null || !_isReady) return;
        _paintingSeconds = workTime;
        _painting.Begin();
    }

    /// <summary>Puts the chosen picture on the face of the person on the chair at once.</summary>
    public void ApplySticker()
    {
        if (characterController.OrNone() is { } sitter && stickers.ElementAtOrDefault(_stickerIndex) is { } sticker)
            Paint(sitter, sticker);
        _isReady = true;
        onMachineEnd.Invoke();
    }

    private void Welcome(SocketHandlerBase sitter)
    {
        characterController = sitter.GetComponent<CharacterController>();
        if (characterController is not null) TurnOnMachine();
    }

    private void SeeOff()
    {
        characterController = null;
        _painting.Finish(); // paints nobody, since the person is gone, but raises onMachineEnd
        TurnOffMachine(); // comes last, because the end of the painting makes the machine ready
    }

    private IEnumerator IE_Paint()
    {
        onMachineStart.Invoke();
        _isReady = false;
        yield return Wait.Seconds(_paintingSeconds);
        ApplySticker();
    }

    private void ShowNextSticker()
    {
        if (!_isReady) return;
        IncrementIndex();
        ShowSticker();
    }

    private void ShowPreviousSticker()
    {
        if (!_isReady) return;
        DecrementIndex();
        ShowSticker();
    }

    private void ChangeIndex(int step)
    {
        if (stickers.Length > 0) _stickerIndex = (_stickerIndex + step + stickers.Length) % stickers.Length;
    }

    /// <summary>Shows the chosen picture on the screen.</summary>
    private void ShowSticker()
    {
        FaceSticker? sticker = stickers.ElementAtOrDefault(_stickerIndex);
        if (sticker is null || sticker.sprite == null) return;
        frontScreenRenderer.Sprite = sticker.sprite;
        if (applyOffsetOnScreen) frontScreenRenderer.Transform.LocalPosition = sticker.adultOffset.WithZ(0);
    }

    private void Paint(CharacterController sitter, FaceSticker sticker)
    {
        if (sitter.socketData.face.OrNone() is not { } face) return;
        RemoveMasks(face);
        GameObject mask = Clone(faceMaskPrefab, spawnPosition.Position, Quaternion.Identity, spawnPosition);
        SpriteRenderer picture = mask.GetComponentBelow<SpriteRenderer>()!;
        Vector2 offset = sitter.age == CharacterAge.Adult ? sticker.adultOffset : sticker.childOffset;
        picture.Sprite = sticker.sprite;
        picture.Transform.LocalPosition = offset.WithZ(0);
        DraggableSocketHandler handler = mask.GetRequiredComponent<DraggableSocketHandler>();
        if (!face.TryToReceive(handler)) handler.DropInFront(zone: null); // then the mask falls down
    }

    /// <summary>
    /// Makes the masks on a face vanish. Otherwise they would fall to the floor, as glasses do, when the new mask takes their place.
    /// </summary>
    private void RemoveMasks(Socket face)
    {
        KeyTag? kind = faceMaskPrefab.GetComponent<Draggable>()?.keyTag;
        if (kind == null) return;
        foreach (SocketHandlerBase worn in face.Elements.ToArray())
        {
            Draggable? item = worn.OrNone()?.GetComponent<Draggable>();
            if (item is not null && item.keyTag == kind) item.UseUp();
        }
    }

    private void EnableButtons(bool areEnabled)
    {
        nextSticker.IsEnabled = areEnabled;
        previousSticker.IsEnabled = areEnabled;
        startStickerMachine.IsEnabled = areEnabled;
    }
}

using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A picture to be painted on a face.</summary>
[Saved]
public class FaceSticker
{
    public Sprite? sprite;
    // Where it is on the face of a grown-up, and on that of anybody younger.
    public Vector2 adultOffset;
    public Vector2 childOffset;
}

/// <summary>It paints the face of whoever sits before it with the sticker that its screen shows.</summary>
[Saved]
public class FaceStickerMachine : Prop
{
    private const float WORKS_FOR = 1; // seconds

    public FaceSticker[] stickers = [];
    public Clickable nextSticker = null!;
    public Clickable previousSticker = null!;
    public Clickable startStickerMachine = null!;
    public GameObject faceMaskPrefab = null!; // a sticker to wear, without its picture
    public Socket chairSocket = null!;
    public SpriteRenderer frontScreenRenderer = null!;
    public SpriteRenderer backScreenRenderer = null!;
    public Sprite? screenOn;
    public Sprite? screenOff;
    public Transform spawnPosition = null!;
    public bool applyOffsetOnScreen;
    public FrameworkEvent onMachineStart = new();
    public FrameworkEvent onMachineEnd = new();
    public CharacterController? characterController; // who sits there

    private int curentStickerIndex;
    private bool isRunning = true; // also while it is off, so that its buttons do nothing
    private float _workTime;
    private bool isChild;
    private Work _painting = null!;

    protected override void Start()
    {
        _painting = new Work(this, IE_Paint);
        WhenTapped(nextSticker, () => Page(IncrementIndex));
        WhenTapped(previousSticker, () => Page(DecrementIndex));
        WhenTapped(startStickerMachine, () => StartMachine(WORKS_FOR));
        WhenReceived(chairSocket, Welcome);
        WhenRemoved(chairSocket, _ => SeeOff());

        // Who has sat there since the place was furnished never sat down, and the chair does not count them yet.
        characterController = characterController.OrNone() ?? chairSocket.GetComponentBelow<CharacterController>();
        if (characterController is not null || chairSocket.Count > 0) TurnOnMachine();
        else TurnOffMachine();
    }

    public void TurnOnMachine()
    {
        curentStickerIndex = 0;
        SetButtonsAwake(true);
        ShowSticker();
        backScreenRenderer.Sprite = screenOn;
        isRunning = false;
    }

    public void TurnOffMachine()
    {
        SetButtonsAwake(false);
        frontScreenRenderer.Sprite = backScreenRenderer.Sprite = screenOff;
        isRunning = true;
    }

    public void IncrementIndex() => Step(1);

    public void DecrementIndex() => Step(-1);

    /// <param name="workTime">Seconds until the sticker is on the face.</param>
    public void StartMachine(float workTime)
    {
        if (characterController == null || isRunning) return;
        isChild = characterController.age != CharacterAge.Adult;
        _workTime = workTime;
        _painting.Begin();
    }

    public void ApplySticker()
    {
        if (characterController.OrNone() is { } sitter && stickers.ElementAtOrDefault(curentStickerIndex) is { } sticker)
            Paint(sitter, sticker);
        isRunning = false;
        onMachineEnd.Invoke();
    }

    private void Welcome(SocketHandlerBase sitter)
    {
        characterController = sitter.GetComponent<CharacterController>();
        if (characterController is not null) TurnOnMachine();
    }

    // The next one to sit down is not painted unasked.
    private void SeeOff()
    {
        characterController = null;
        _painting.Finish();
        TurnOffMachine();
    }

    private IEnumerator IE_Paint()
    {
        onMachineStart.Invoke();
        isRunning = true;
        yield return Wait.Seconds(_workTime);
        ApplySticker();
    }

    private void Page(Action step)
    {
        if (isRunning) return;
        step();
        ShowSticker();
    }

    private void Step(int by)
    {
        if (stickers.Length > 0) curentStickerIndex = (curentStickerIndex + by + stickers.Length) % stickers.Length;
    }

    private void ShowSticker()
    {
        if (stickers.ElementAtOrDefault(curentStickerIndex) is not { sprite: { } picture } sticker || picture == null) return;
        frontScreenRenderer.Sprite = picture;
        if (applyOffsetOnScreen) frontScreenRenderer.Transform.LocalPosition = sticker.adultOffset.WithZ(0);
    }

    private void Paint(CharacterController sitter, FaceSticker sticker)
    {
        if (sitter.socketData.face.OrNone() is not { } face) return;
        WashOff(face);
        GameObject mask = Clone(faceMaskPrefab, spawnPosition.Position, Quaternion.Identity, spawnPosition);
        SpriteRenderer picture = mask.GetComponentBelow<SpriteRenderer>()!;
        picture.Sprite = sticker.sprite;
        picture.Transform.LocalPosition = (isChild ? sticker.childOffset : sticker.adultOffset).WithZ(0);
        DraggableSocketHandler handler = mask.GetRequiredComponent<DraggableSocketHandler>();
        if (!face.TryToReceive(handler)) handler.DropInFront(null);
    }

    // Glasses fall to the floor, but a floor full of old stickers is no fun.
    private void WashOff(Socket face)
    {
        KeyTag? kind = faceMaskPrefab.GetComponent<Draggable>()?.keyTag;
        foreach (SocketHandlerBase worn in face.Elements.ToArray())
        {
            if (worn.OrNone()?.GetComponent<Draggable>() is not { } item || kind == null || item.keyTag != kind) continue;
            item.UseUp();
        }
    }

    private void SetButtonsAwake(bool areAwake) =>
        nextSticker.IsEnabled = previousSticker.IsEnabled = startStickerMachine.IsEnabled = areAwake;
}

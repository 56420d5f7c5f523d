namespace Framework.Custom;

/// <summary>A treasure chest that opens when its key is put into the lock. While the key is there, taps shut and open the lid.</summary>
public class CorvelleFirstPirateChest : Prop
{
    // An open lid is drawn behind the treasure and the box, a shut one in front of them.
    private const int OPEN_LID_ORDER = 5;
    private const int SHUT_LID_ORDER = 11;

    public Sprite openedTop = null!; // the picture of the open lid
    public Sprite closedTop = null!; // the picture of the shut lid
    public SpriteRenderer top = null!; // the lid
    public Socket spawnerSocket = null!; // the inside of the chest, with the treasure
    public Socket keySocket = null!; // the lock, which moves with the lid
    public Vector2 keySocketBottomPos; // units: where the lock is while the lid is shut
    public Vector2 keySocketTopPos; // units: where the lock is while the lid is open
    public Clickable clickable = null!; // takes the taps that shut and open the lid
    public Vector2 clickableColliderYPos = new(0.5f, 0.9f); // units: x is the height of the touch area of a shut chest, y of an open one
    public Sprite normalKeySprite = null!; // the picture of the key outside the lock
    public Sprite bottomKeySprite = null!; // the picture of the key in the lock of a shut chest
    public Sprite topKeySprite = null!; // the picture of the key in the lock of an open chest
    public AudioClip? openChest;
    public AudioClip? closeChest;
    public Draggable? key; // null while it is not in the lock

    private AudioController? _openingSound;
    private AudioController? _closingSound;

    private bool IsOpen => top.Sprite == openedTop;

    protected override void Start()
    {
        _openingSound = this.AllocateHere(openChest);
        _closingSound = this.AllocateHere(closeChest);
        WhenTapped(clickable, Clickable_onPointerTap);

        keySocket.TakeBuiltInItems();
        key = keySocket.GetComponentBelow<Draggable>();
        bool hasKey = key is not null; // without the key, an open chest is shut
        SetTappable(hasKey);
        Show(isOpen: hasKey && IsOpen);

        WhenReceived(keySocket, KeySocket_onReceivedHandlerBase);
        WhenRemoved(keySocket, _ => KeySocket_onRemovedHandlerBase());
    }

    private void Clickable_onPointerTap()
    {
        if (keySocket.Count == 0) return;
        if (IsOpen) CloseChest();
        else OpenChest();
    }

    private void KeySocket_onReceivedHandlerBase(SocketHandlerBase item)
    {
        key = item.GetComponent<Draggable>();
        OpenChest();
        SetTappable(true);
    }

    private void KeySocket_onRemovedHandlerBase()
    {
        CloseChest(); // this shows the key as it looks in the lock, so the next picture must come after it
        SetTappable(false);
        ShowKeyAs(normalKeySprite);
        key = null;
    }

    private void OpenChest()
    {
        _openingSound.OrNone()?.Play();
        Show(isOpen: true);
    }

    private void CloseChest()
    {
        _closingSound.OrNone()?.Play();
        Show(isOpen: false);
    }

    private void Show(bool isOpen)
    {
        ShowKeyAs(isOpen ? topKeySprite : bottomKeySprite);
        top.Sprite = isOpen ? openedTop : closedTop;
        top.SortingOrder = isOpen ? OPEN_LID_ORDER : SHUT_LID_ORDER;
        spawnerSocket.GameObject.IsActiveSelf = isOpen;
        keySocket.Transform.LocalPosition = (isOpen ? keySocketTopPos : keySocketBottomPos).WithZ(0);
        clickable.clickableCollider.Offset = new Vector2(0, isOpen ? clickableColliderYPos.Y : clickableColliderYPos.X);
    }

    private void ShowKeyAs(Sprite picture) => key.OrNone()?.GetComponentBelow<SpriteRenderer>()?.Sprite = picture;

    private void SetTappable(bool isTappable)
    {
        clickable.clickableCollider.IsEnabled = isTappable; // while it is off, fingers touch the box behind it, which only rattles
        clickable.IsEnabled = isTappable;
    }
}

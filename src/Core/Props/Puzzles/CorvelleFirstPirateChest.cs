namespace Framework.Custom;

/// <summary>A chest that opens when its key is put into the lock. With the key in it, taps shut and open the lid.</summary>
public class CorvelleFirstPirateChest : Prop
{
    // Sorting orders: the open lid is behind the treasure.
    private const int LID_BEHIND = 5;
    private const int LID_BEFORE = 11;

    public Sprite openedTop = null!;
    public Sprite closedTop = null!;
    public SpriteRenderer top = null!;
    public Socket spawnerSocket = null!; // the treasure
    public Socket keySocket = null!;
    // With the lid shut, and open.
    public Vector2 keySocketBottomPos;
    public Vector2 keySocketTopPos;
    public Clickable clickable = null!;
    public Vector2 clickableColliderYPos = new(0.5f, 0.9f); // x: with the lid shut; y: open
    public Sprite normalKeySprite = null!;
    public Sprite bottomKeySprite = null!;
    public Sprite topKeySprite = null!;
    public AudioClip? openChest;
    public AudioClip? closeChest;
    public Draggable? key;

    private AudioController? openAc;
    private AudioController? closeAc;

    private bool IsOpen => top.Sprite == openedTop;

    protected override void Start()
    {
        openAc = this.AllocateHere(openChest);
        closeAc = this.AllocateHere(closeChest);
        WhenTapped(clickable, Clickable_onPointerTap);

        keySocket.ListWhatItWasBuiltWith();
        key = keySocket.GetComponentBelow<Draggable>();
        TakeTouches(key is not null);
        Show(isOpen: key is not null && IsOpen);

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
        TakeTouches(true);
    }

    private void KeySocket_onRemovedHandlerBase()
    {
        CloseChest();
        TakeTouches(false);
        ShowKeyAs(normalKeySprite);
        key = null;
    }

    private void OpenChest()
    {
        openAc.OrNone()?.Play();
        Show(isOpen: true);
    }

    private void CloseChest()
    {
        closeAc.OrNone()?.Play();
        Show(isOpen: false);
    }

    private void Show(bool isOpen)
    {
        ShowKeyAs(isOpen ? topKeySprite : bottomKeySprite);
        (top.Sprite, top.SortingOrder) = isOpen ? (openedTop, LID_BEHIND) : (closedTop, LID_BEFORE);
        spawnerSocket.GameObject.IsActiveSelf = isOpen;
        keySocket.Transform.LocalPosition = (isOpen ? keySocketTopPos : keySocketBottomPos).WithZ(0);
        clickable.clickableCollider.Offset = new Vector2(0, isOpen ? clickableColliderYPos.Y : clickableColliderYPos.X);
    }

    private void ShowKeyAs(Sprite look) => key.OrNone()?.GetComponentBelow<SpriteRenderer>()?.Sprite = look;

    // Without its collider, too, it lets the finger through to the locked box, which rattles.
    private void TakeTouches(bool areWanted) => clickable.IsEnabled = clickable.clickableCollider.IsEnabled = areWanted;
}

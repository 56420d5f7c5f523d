using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A board on which a bun, a filling and a top become one burger, that can be eaten.</summary>
[Saved]
public class BurgerMaking : Prop
{
    private const float DESTROYS_ONE_EVERY = 0.05f; // seconds
    private const int PILED = 0; // the picture for a filling with more on it, whatever that is

    public Draggable? burgerBottomDraggable; // the bun on the board
    public Socket? socketDraggable; // that bun's own, for a filling and then the top
    public ParticleSystemEntity? psEntity;
    public ActionAudioControl? burgerReadyAudioControl;
    public KeyTag topBreadKeyTag = null!;
    public SocketTag? socketTagToDisable; // a finished burger goes into no such socket any more
    public Draggable? burgerTopDraggable;
    public bool ignoreEvent; // what the board takes next is the burger itself
    public Draggable[] draggables = []; // of a finished burger, still to go

    private Socket? _socket;
    private Work _cleaning = null!;
    private Action? _forgetBun;

    protected override void Start()
    {
        _cleaning = new Work(this, IE_DestroyChildren);
        _socket = GetComponent<Socket>();
        WhenReceived(_socket, Board_OnReceived);
        WhenRemoved(_socket, Board_OnRemoved);
        if (_socket?.Elements.FirstOrDefault() is not { } bun) return;

        // One that was here before is open, or a burger already.
        if (socketDraggable == null) Board_OnReceived(bun);
        else ListenToBun();
    }

    private void Board_OnReceived(SocketHandlerBase item)
    {
        burgerBottomDraggable = item.GetComponent<Draggable>();
        socketDraggable = item.GetComponentBelow<Socket>(includeInactive: true);
        ListenToBun();
        if (!ignoreEvent) SetOpen(true);
        ignoreEvent = false;
    }

    private void Board_OnRemoved(SocketHandlerBase item)
    {
        SetOpen(false);
        _forgetBun?.Invoke();
        _forgetBun = null;
        burgerBottomDraggable = null;
        socketDraggable = null;
    }

    private void ListenToBun()
    {
        _forgetBun?.Invoke();
        _forgetBun = WhenReceived(socketDraggable, Bun_OnReceived);
    }

    /// <summary>An open bun takes a filling, and stays where it is.</summary>
    private void SetOpen(bool isOpen)
    {
        if (socketDraggable == null) return; // no bun lies there
        burgerBottomDraggable.OrNone()?.draggableCollider.IsEnabled = !isOpen;
        socketDraggable.GetComponent<BoxCollider2D>()?.IsEnabled = isOpen;
    }

    private void Bun_OnReceived(SocketHandlerBase item)
    {
        Socket bun = socketDraggable!;
        if (item.GetComponent<DataHolderKeyTag>() is not { } kind)
        {
            if (bun.Count == 2) bun.TryToRemove(item, drop: true);
            return;
        }
        if (bun.Count < 2 || !kind.ValueExists(topBreadKeyTag) || bun.ElementAt(0) is not { } filling) return;
        burgerTopDraggable = item.GetComponent<Draggable>();
        if (PictureFor(filling) is { } picture) EnableFoodAndPlayParticle(picture, filling);
    }

    private Transform? PictureFor(SocketHandlerBase filling)
    {
        if (burgerBottomDraggable?.GetComponent<DataHolderTransform>() is not { } pictures) return null;
        if (filling.GetComponent<DraggableStackable>() is { HasItemInStack: true }) return pictures.GetValue(PILED);
        return filling.GetComponent<DataHolderInt>() is { } kind ? pictures.GetValue(kind.GetValue(0)) : null;
    }

    private void EnableFoodAndPlayParticle(Transform picture, SocketHandlerBase filling)
    {
        psEntity.OrNone()?.Play();
        burgerReadyAudioControl.OrNone()?.Execute();

        Draggable burger = burgerBottomDraggable!;
        ActionSpriteAnimator look = burger.GetRequiredComponent<ActionSpriteAnimator>();
        look.sprites = picture.GetRequiredComponent<ActionSpriteAnimator>().sprites;
        look.IsEnabled = true;
        look.Display(0, 1);

        burgerTopDraggable.OrNone()?.DestroyMe(forever: true);
        draggables = [.. filling.GetComponentsBelow<Draggable>(includeInactive: true).AsEnumerable().Reverse()]; // the topmost first
        _cleaning.Begin();

        burger.GetComponent<FoodItem>()?.IsEnabled = true;
        SetOpen(false);
        burger.CalculateColliders();
        PutBackClosed(burger);
        burger.GetComponent<DataHolderBool>()?.SetValue(true, 0, add: true);
    }

    private void PutBackClosed(Draggable burger)
    {
        _socket!.TryToRemoveAll(drop: false);
        ignoreEvent = true;
        _socket.HoldMe(burger.GameObject);
        burger.GetComponent<SocketHandlerBase>()?.SetActiveTagData(socketTagToDisable, false);
    }

    private IEnumerator IE_DestroyChildren()
    {
        foreach (Draggable ingredient in draggables)
        {
            yield return Wait.Seconds(DESTROYS_ONE_EVERY);
            ingredient.OrNone()?.UseUp();
        }
        draggables = [];
    }
}

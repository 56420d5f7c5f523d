using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A board on which the bottom of a bun, a filling and the top of a bun become a burger.</summary>
[Saved]
public class BurgerMaking : Prop
{
    private const float VANISH_INTERVAL = 0.05f; // seconds from one ingredient to the next
    private const int BURGER_OF_PILE = 0; // the index of the burger that several fillings make, whatever they are

    public Draggable? burgerBottomDraggable; // the bottom of a bun that is on the board, later the burger
    public Socket? socketDraggable; // takes a filling onto that bottom, and then the top
    public ParticleSystemEntity? psEntity;
    public ActionAudioControl? burgerReadyAudioControl;
    public KeyTag topBreadKeyTag = null!;
    public SocketTag? socketTagToDisable; // a finished burger no longer goes into sockets with this tag
    public Draggable? burgerTopDraggable;
    public bool ignoreEvent; // what the board takes next is a finished burger, and not a new bun
    public Draggable[] draggables = []; // the ingredients of a finished burger, which vanish one by one

    private Socket? _socket;
    private Work _cleaning = null!; // lets the ingredients vanish
    private Action? _forgetBun; // ends the listening to the bun on the board

    protected override void Start()
    {
        _cleaning = new Work(this, IE_DestroyChildren);
        _socket = GetComponent<Socket>();
        WhenReceived(_socket, Board_OnReceived);
        WhenRemoved(_socket, Board_OnRemoved);
        if (_socket?.Elements.FirstOrDefault() is not { } bun) return;

        // A bun that the board knows from before a load is open already, or is a burger.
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

    /// <summary>Opens or shuts the bun on the board. An open bun takes a filling, and no finger can carry it away.</summary>
    private void SetOpen(bool isOpen)
    {
        if (socketDraggable == null) return; // no bun lies there
        burgerBottomDraggable.OrNone()?.draggableCollider.IsEnabled = !isOpen;
        socketDraggable.GetComponent<BoxCollider2D>()?.IsEnabled = isOpen;
    }

    private void Bun_OnReceived(SocketHandlerBase item)
    {
        Socket bun = socketDraggable!;
        bool isSecond = bun.Count == 2; // the first was a filling, or the top of the bun
        if (item.GetComponent<DataHolderKeyTag>() is not { } kind)
        {
            if (isSecond) bun.TryToRemove(item, drop: true); // only the top of the bun may follow the first filling
            return;
        }
        bool isTop = kind.ValueExists(topBreadKeyTag);
        if (bun.Count < 2 || !isTop || bun.ElementAt(0) is not { } filling) return;
        burgerTopDraggable = item.GetComponent<Draggable>();
        if (PictureFor(filling) is { } picture) MakeBurger(picture, filling);
    }

    /// <summary>Finds the picture of the burger that a filling makes, among those hidden in the bottom of the bun.</summary>
    private Transform? PictureFor(SocketHandlerBase filling)
    {
        if (burgerBottomDraggable?.GetComponent<DataHolderTransform>() is not { } pictures) return null;
        if (filling.GetComponent<DraggableStackable>() is { HasItemInStack: true }) return pictures.GetValue(BURGER_OF_PILE);
        return filling.GetComponent<DataHolderInt>() is { } kind ? pictures.GetValue(kind.GetValue(0)) : null;
    }

    /// <summary>Turns the bottom of the bun into the burger, and lets all that lies on it vanish.</summary>
    private void MakeBurger(Transform picture, SocketHandlerBase filling)
    {
        psEntity.OrNone()?.Play();
        burgerReadyAudioControl.OrNone()?.Execute();

        Draggable burger = burgerBottomDraggable!;
        ShowAs(burger, picture);
        RemoveIngredients(filling);

        burger.GetComponent<FoodItem>()?.IsEnabled = true;
        SetOpen(false);
        burger.CalculateColliders();
        PutBack(burger);
        burger.GetComponent<DataHolderBool>()?.SetValue(true, 0, add: true);
    }

    private static void ShowAs(Draggable burger, Transform picture)
    {
        ActionSpriteAnimator look = burger.GetRequiredComponent<ActionSpriteAnimator>();
        look.sprites = picture.GetRequiredComponent<ActionSpriteAnimator>().sprites;
        look.IsEnabled = true;
        look.Display(0, 1);
    }

    private void RemoveIngredients(SocketHandlerBase filling)
    {
        burgerTopDraggable.OrNone()?.DestroyMe(forever: true);
        List<Draggable> fromBottomToTop = filling.GetComponentsBelow<Draggable>(includeInactive: true);
        draggables = [.. fromBottomToTop.AsEnumerable().Reverse()];
        _cleaning.Begin();
    }

    /// <summary>Puts the burger onto the board once more, now as one thing that a finger can take.</summary>
    private void PutBack(Draggable burger)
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
            yield return Wait.Seconds(VANISH_INTERVAL);
            ingredient.OrNone()?.UseUp();
        }
        draggables = [];
    }
}

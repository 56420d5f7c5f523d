using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A board on which the bottom of a bun, a filling and the top of a bun become a burger.</summary>
[Saved]
public class BurgerMaking : Prop
{
    private const float VANISH_INTERVAL = 0.05f; // seconds from one ingredient to the next
    private const int BURGER_OF_PILE = 0; // the index of the burger that a pile of fillings makes, whatever is in the pile

    // What lies on the board. Both are null while it is empty.
    public Draggable? burgerBottomDraggable; // the bottom of a bun, which turns into the burger
    public Socket? socketDraggable; // a part of that bottom: it takes a filling, and then the top of the bun

    public ParticleSystemEntity? psEntity;
    public ActionAudioControl? burgerReadyAudioControl;
    public KeyTag topBreadKeyTag = null!;
    public SocketTag? socketTagToDisable; // a finished burger no longer goes into sockets with this tag
    public Draggable? burgerTopDraggable; // the top of the bun that has made the last burger
    public bool ignoreEvent; // true only while PutBack puts a finished burger onto the board, which must not open like a bun
    public Draggable[] draggables = []; // the ingredients of a finished burger, which vanish one by one

    private Socket? _board;
    private Work _cleaning = null!; // lets the ingredients vanish
    private Action? _forgetBun; // ends the listening to the bun on the board

    protected override void Start()
    {
        _cleaning = new Work(this, IE_RemoveIngredients);
        _board = GetComponent<Socket>();
        WhenReceived(_board, Board_OnReceived);
        WhenRemoved(_board, Board_OnRemoved);
        if (_board?.Elements.FirstOrDefault() is not { } bun) return;

        bool wasSavedOnBoard = socketDraggable != null;
        if (wasSavedOnBoard) ListenToBun(); // the save has kept whether the bun is open
        else Board_OnReceived(bun);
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

    /// <summary>Refuses a second filling. Makes the burger if the top of the bun has come onto a filling.</summary>
    private void Bun_OnReceived(SocketHandlerBase item)
    {
        Socket bun = socketDraggable!;
        bool hadFilling = bun.Count > 1; // the new item counts as well
        if (!hadFilling) return;

        DataHolderKeyTag? tags = item.GetComponent<DataHolderKeyTag>();
        if (tags is null) // another filling: of all that a bun takes, only its top has tags
        {
            bun.TryToRemove(item, drop: true);
            return;
        }
        if (!tags.ValueExists(topBreadKeyTag) || bun.ElementAt(0) is not { } filling) return;
        burgerTopDraggable = item.GetComponent<Draggable>();
        if (FindBurgerOf(filling) is { } hiddenBurger) MakeBurger(hiddenBurger, filling);
    }

    /// <summary>
    /// Finds the burger that a filling makes, among those that are hidden in the bottom of the bun. Each filling knows the index of its
    /// burger.
    /// </summary>
    private Transform? FindBurgerOf(SocketHandlerBase filling)
    {
        if (burgerBottomDraggable?.GetComponent<DataHolderTransform>() is not { } hiddenBurgers) return null;
        bool isPile = filling.GetComponent<DraggableStackable>() is { HasItemInStack: true };
        if (isPile) return hiddenBurgers.GetValue(BURGER_OF_PILE);
        if (filling.GetComponent<DataHolderInt>() is not { } burgerIndex) return null;
        return hiddenBurgers.GetValue(burgerIndex.GetValue(0));
    }

    /// <summary>Turns the bottom of the bun into the burger, and lets all that lies on it vanish.</summary>
    private void MakeBurger(Transform hiddenBurger, SocketHandlerBase filling)
    {
        psEntity.OrNone()?.Play();
        burgerReadyAudioControl.OrNone()?.Execute();

        Draggable burger = burgerBottomDraggable!;
        ShowAs(burger, hiddenBurger);
        RemoveIngredients(filling);

        burger.GetComponent<FoodItem>()?.IsEnabled = true;
        SetOpen(false);
        burger.CalculateColliders();
        PutBack(burger);
        burger.GetComponent<DataHolderBool>()?.SetValue(true, index: 0, add: true); // tells content that the bun is a burger now
    }

    /// <summary>Gives the bottom of the bun the pictures of a burger and its bites, and shows the first one.</summary>
    private static void ShowAs(Draggable bunBottom, Transform hiddenBurger)
    {
        ActionSpriteAnimator look = bunBottom.GetRequiredComponent<ActionSpriteAnimator>();
        look.sprites = hiddenBurger.GetRequiredComponent<ActionSpriteAnimator>().sprites;
        look.IsEnabled = true;
        look.Display(0, newDirection: 1);
    }

    private void RemoveIngredients(SocketHandlerBase filling)
    {
        burgerTopDraggable.OrNone()?.DestroyMe(forever: true);
        List<Draggable> fromBottomToTop = filling.GetComponentsBelow<Draggable>(includeInactive: true);
        draggables = [.. fromBottomToTop.AsEnumerable().Reverse()];
        _cleaning.Begin();
    }

    /// <summary>
    /// Puts the burger onto the board once more, now as one thing that a finger can take. This calls <see cref="Board_OnRemoved"/>, which
    /// forgets the bun, and then <see cref="Board_OnReceived"/>, which notes the burger in its place.
    /// </summary>
    private void PutBack(Draggable burger)
    {
        _board!.TryToRemoveAll(drop: false);
        ignoreEvent = true; // Board_OnReceived sets this back
        _board.HoldMe(burger.GameObject);
        burger.GetComponent<SocketHandlerBase>()?.SetActiveTagData(socketTagToDisable, false);
    }

    /// <summary>Lets the ingredients vanish one by one, from the top.</summary>
    private IEnumerator IE_RemoveIngredients()
    {
        foreach (Draggable ingredient in draggables)
        {
            yield return Wait.Seconds(VANISH_INTERVAL);
            ingredient.OrNone()?.UseUp();
        }
        draggables = [];
    }
}

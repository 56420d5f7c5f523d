using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A cauldron with a stand for recipe books. What the open page asks for floats above it, and goes out once that has fallen in.
/// After the last one it smokes, and somebody is in it. Then the book turns to its other page, or drops off.
/// </summary>
[Saved]
public partial class CorvelleSecondCauldron : Prop
{
    private const float BREWS_FOR = 7; // seconds
    private const float BOBS_BY = 0.3f; // units
    // Ways a second.
    private const float SLOWEST_BOB = 0.3f;
    private const float FASTEST_BOB = 0.5f;
    // The other page is 0.
    private const int FIRST_PAGE = 1;
    private const int PAGES = 2;

    public ActionAudioControl? bookOpens;
    public ActionAudioControl? spawnItemSound;
    public ActionAudioControl? bubblingCauldronSound;
    public Socket cauldronSocket = null!; // the book stand
    public ActionGameObjectAnimator bookAnimation = null!; // from the first page to the other
    public int pageNumber;
    public Socket ingredientSockets = null!; // the mouth
    public List<SpriteRenderer> floatingIngredients = [];
    public List<CauldronIngredientSprites> allIngredients = [];
    public List<BookIngredients> books = [];
    public Socket hereSpawner = null!; // where somebody appears
    public BookIngredients? currentBook;
    public ParticleSystemEntity? splashParticle;
    public ParticleSystemEntity? smokescreen;
    public bool isPreparingToSummon;

    private Vector3[] defaultPosition = [];
    private Action? _forgetBook;

    private Draggable? Book => cauldronSocket.GetComponentBelow<Draggable>();

    private int OtherPage => (pageNumber + 1) % PAGES;

    protected override void Start()
    {
        WhenReceived(cauldronSocket, CauldronSocket_onReceivedHandlerBase);
        WhenRemoved(cauldronSocket, CauldronSocket_onRemovedHandlerBase);
        WhenReceived(ingredientSockets, IngredientSockets_onReceivedHandlerBase);
        TakesOnlyWhile(cauldronSocket, IsFree);
        BeforeSave(ResetPositions);

        defaultPosition = [.. floatingIngredients.Select(picture => picture.Transform.LocalPosition)];
        SetMouthOpen(!isPreparingToSummon);
        if (Book is { } book) GoOnReading(book);
        StartRoutine(DelayingAnimation());
    }

    public void SpawnMonster()
    {
        if (currentBook?.GetSpawner(pageNumber) is { } spawner && FindCreature(spawner) is { } creature) Summon(creature, spawner);
        spawnItemSound?.Execute();
        SetBookFree(true);

        currentBook?.ReopenPages();
        if (currentBook?.CheckIfDone(OtherPage) != false) CloseBook();
        else Draggable_onPointerTap();
        SetMouthOpen(true);
        isPreparingToSummon = false;
    }

    private static SocketHandlerBase? FindCreature(Socket? spawner) =>
        spawner?.GetComponentBelow<SocketHandlerBase>(includeInactive: true);

    // Another book would push off the one whose creature is on its way.
    private bool IsFree() => !isPreparingToSummon;

    private IEnumerator DelayingAnimation()
    {
        yield return Wait.EndOfFrame;
        if (Book is not null) StartFloatingAnimation();
        if (!isPreparingToSummon) yield break;
        smokescreen?.Play();
        CallLater(nameof(SpawnMonster), BREWS_FOR);
    }

    private void CauldronSocket_onReceivedHandlerBase(SocketHandlerBase book)
    {
        currentBook = GetBook(book.Name);
        currentBook?.ReopenPages();
        if (currentBook is null || (currentBook.CheckIfDone(pageNumber) && currentBook.CheckIfDone(OtherPage)))
        {
            cauldronSocket.TryToRemove(book, drop: true);
            return;
        }
        if (currentBook.CheckIfDone(pageNumber)) pageNumber = OtherPage;
        bookOpens?.Execute();
        Open(book.GetComponent<Draggable>());
        StartFloatingAnimation();
        SetSpritesCorrectly(book.Name);
        SetMouthOpen(true);
    }

    private void CauldronSocket_onRemovedHandlerBase(SocketHandlerBase book)
    {
        _forgetBook?.Invoke();
        _forgetBook = null;
        book.GetComponent<Draggable>()?.draggableCollider.IsEnabled = true; // a finger was on it before it was held fast
        bookAnimation.GameObject.IsActiveSelf = false;
        currentBook = GetBook(book.Name);
        if (currentBook is not null && !currentBook.CheckIfDone(pageNumber) && !currentBook.CheckIfDone(OtherPage))
            currentBook.ClearIngredients();

        StopAllRoutines();
        ResetPositions();
        HideFloatingIngredients();
        currentBook = null;
        SetMouthOpen(false);
    }

    private void IngredientSockets_onReceivedHandlerBase(SocketHandlerBase item)
    {
        currentBook?.SetIngrediantToAccepted(pageNumber, GetIngredientFromName(item.Name));
        Sprite? look = item.GetComponentBelow<SpriteRenderer>(includeInactive: true)?.Sprite;
        item.GetComponent<Draggable>()?.UseUp(scaleDown: true);
        if (look is not null) DisableAcceptedIngredientFloater(look);
        splashParticle?.Play();
        if (isPreparingToSummon || currentBook?.CheckIfDone(pageNumber) != true) return;

        smokescreen?.Play();
        bubblingCauldronSound?.Execute();
        isPreparingToSummon = true;
        SetBookFree(false);
        SetMouthOpen(false);
        CallLater(nameof(SpawnMonster), BREWS_FOR);
    }

    private void Draggable_onPointerTap()
    {
        if (Book is not { } book) return;
        currentBook = GetBook(book.Name);
        currentBook?.ReopenPages();
        if (currentBook?.CheckIfDone(OtherPage) != false) return;
        ShowPage(); // the last turn may not have ended
        pageNumber = OtherPage;
        bookAnimation.ExecuteRevert();
        SetSpritesCorrectly(book.Name);
    }

    // A room that was saved with a book on the stand hears of no arrival, and has a copy of the entry.
    private void GoOnReading(Draggable book)
    {
        currentBook = GetBook(book.Name);
        Open(book);
        SetSpritesCorrectly(book.Name);
        foreach (CauldronIngredientAccepted entry in currentBook?.GetIngredientList(pageNumber) ?? [])
        {
            if (entry.accepted && GetSpriteFromIngredients(entry.ingr) is { } look) DisableAcceptedIngredientFloater(look);
        }
    }

    private void Open(Draggable? book)
    {
        _forgetBook = WhenTapped(book, Draggable_onPointerTap);
        bookAnimation.GameObject.IsActiveSelf = true;
        ShowPage();
        foreach (GameObject frame in bookAnimation.gameObjects)
        {
            foreach (Transform pages in frame.Transform.Children)
            {
                if (GetBook(pages.Name) is { } owner) pages.GameObject.IsActiveSelf = owner == currentBook;
            }
        }
    }

    private void CloseBook()
    {
        if (cauldronSocket.GetComponentBelow<SocketHandlerBase>() is { } book) cauldronSocket.TryToRemove(book, drop: true);
        HideFloatingIngredients();
    }

    private void ShowPage()
    {
        bool isFirst = pageNumber == FIRST_PAGE;
        bookAnimation.ResetAnimation(updateVisualState: false);
        bookAnimation.Display(isFirst ? 0 : bookAnimation.AnimationStatesCount - 1, isFirst ? 1 : -1);
    }

    private void Summon(SocketHandlerBase creature, Socket spawner)
    {
        spawner.TryToRemove(creature, drop: true);
        creature.Transform.SetParent(hereSpawner.Transform);
        creature.Transform.LocalPosition = Vector3.Zero;
        hereSpawner.TryToReceive(creature);
    }

    private void SetBookFree(bool isFree) => Book?.draggableCollider.IsEnabled = isFree;

    private void SetMouthOpen(bool isOpen) => ingredientSockets.GetComponent<BoxCollider2D>()?.IsEnabled = isOpen;
}

using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A cauldron with a stand for recipe books. The ingredients on the open page float above the cauldron, and each disappears once the child
/// has thrown it in. After the last one the cauldron smokes for some seconds, and a creature comes out. Then the book turns to its other
/// page. When both pages are done, the book falls off the stand.
/// </summary>
/// <remarks>
/// While the cauldron brews (<see cref="isPreparingToSummon"/>), its mouth takes no ingredients, and the book can't be taken or exchanged.
/// </remarks>
[Saved]
public partial class CorvelleSecondCauldron : Prop
{
    /// <summary>Seconds from the last ingredient until the creature comes.</summary>
    public const float BREWING_SECONDS = 7;

    // The numbers by which saves know the pages of a book.
    public const int FIRST_PAGE = 1;
    private const int SECOND_PAGE = 0;

    public ActionAudioControl? bookOpens;
    public ActionAudioControl? spawnItemSound; // is heard when a creature comes out
    public ActionAudioControl? bubblingCauldronSound;
    public Socket cauldronSocket = null!; // see BookStand
    public ActionGameObjectAnimator bookAnimation = null!; // the open book: the film turns its leaf from the first page to the second
    public int pageNumber; // the open page: FIRST_PAGE or SECOND_PAGE; kept for the next book
    public Socket ingredientSockets = null!; // see Mouth
    public List<SpriteRenderer> floatingIngredients = []; // the pictures above the cauldron
    public List<CauldronIngredientSprites> allIngredients = [];
    public List<BookIngredients> books = [];
    public Socket hereSpawner = null!; // holds a creature that has come out
    public BookIngredients? currentBook; // the recipes of the book on the stand
    public ParticleSystemEntity? splashParticle;
    public ParticleSystemEntity? smokescreen;
    public bool isPreparingToSummon; // the cauldron brews, and a creature is about to come out

    /// <summary>The place for a book, beside the cauldron. Saves know it by the name of the field.</summary>
    private Socket BookStand => cauldronSocket;

    /// <summary>The place that takes the ingredients. Saves know it by the name of the field.</summary>
    private Socket Mouth => ingredientSockets;

    private Draggable? BookOnStand => BookStand.GetComponentBelow<Draggable>();

    protected override void Start()
    {
        WhenReceived(BookStand, OpenBook);
        WhenRemoved(BookStand, CloseBook);
        WhenReceived(Mouth, SwallowIngredient);
        TakesOnlyWhile(BookStand, () => !isPreparingToSummon); // another book would push off the one that is needed for the creature
        BeforeSave(ResetPositions);

        _restingPositions = [.. floatingIngredients.Select(picture => picture.Transform.LocalPosition)];
        SetMouthOpen(!isPreparingToSummon);
        if (BookOnStand is { } book) GoOnReading(book);
        StartRoutine(IE_GoOnAfterLoad());
    }

    /// <summary>Lets the creature come out, and goes on with the next recipe of the book.</summary>
    public void SpawnMonster()
    {
        Socket? nest = currentBook?.GetSpawner(pageNumber);
        if (nest is not null && FindCreature(nest) is { } creature) BringOut(creature, nest);
        spawnItemSound?.Execute();
        SetBookFree(true);

        currentBook?.ReopenPages();
        bool hasOtherRecipe = currentBook?.CheckIfDone(OtherPage) == false;
        if (hasOtherRecipe) TurnPage();
        else DropBook();
        SetMouthOpen(true); // last, since a book that falls off shuts the mouth
        isPreparingToSummon = false;
    }

    private static SocketHandlerBase? FindCreature(Socket? nest) => nest?.GetComponentBelow<SocketHandlerBase>(includeInactive: true);

    /// <summary>Goes on with what the save has interrupted, once everything else in the room has started.</summary>
    private IEnumerator IE_GoOnAfterLoad()
    {
        yield return Wait.EndOfFrame;
        if (BookOnStand is not null) StartFloatingAnimation();
        if (isPreparingToSummon) SmokeUntilCreatureComes();
    }

    private void SwallowIngredient(SocketHandlerBase item)
    {
        currentBook?.SetIngrediantToAccepted(pageNumber, FindIngredient(item.Name));
        Sprite? look = item.GetComponentBelow<SpriteRenderer>(includeInactive: true)?.Sprite;
        item.GetComponent<Draggable>()?.UseUp(scaleDown: true);
        if (look is not null) HideFloatingIngredient(look); // the floating picture is that of the thing itself
        splashParticle?.Play();

        bool isComplete = currentBook?.CheckIfDone(pageNumber) == true;
        if (isComplete && !isPreparingToSummon) Brew();
    }

    private void Brew()
    {
        SmokeUntilCreatureComes();
        bubblingCauldronSound?.Execute();
        isPreparingToSummon = true;
        SetBookFree(false);
        SetMouthOpen(false);
    }

    private void SmokeUntilCreatureComes()
    {
        smokescreen?.Play();
        CallLater(nameof(SpawnMonster), BREWING_SECONDS);
    }

    private void BringOut(SocketHandlerBase creature, Socket nest)
    {
        nest.TryToRemove(creature, drop: true);
        creature.Transform.SetParent(hereSpawner.Transform);
        creature.Transform.LocalPosition = Vector3.Zero;
        hereSpawner.TryToReceive(creature);
    }

    private void SetMouthOpen(bool isOpen) => Mouth.GetComponent<BoxCollider2D>()?.IsEnabled = isOpen;
}

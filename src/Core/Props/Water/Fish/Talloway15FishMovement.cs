namespace Framework.Custom;

/// <summary>
/// A school of fish in its water, such as the sea. Each fish swims about by itself. A fish that is put into the water joins the school, and
/// one that is taken out leaves it.
/// </summary>
/// <remarks>
/// A fish joins in three steps: <see cref="AddNewFish"/> puts it on the list, <see cref="InitFish"/> puts it into the water, and
/// <see cref="IndividualFishes.StartMovement"/> makes it swim. What fishing rods do with a school is in <see cref="Biting"/>.
/// </remarks>
[Saved]
public partial class Talloway15FishMovement : Prop
{
    public const string _specialBaitString = "specialbait"; // the name of the bait that every fish likes

    private const float SECONDS_BEFORE_FIRST_SWIM = 0.5f;

    [NotSaved] public Talloway15FishHandler? fishHandler; // decides what counts as a fish

    public List<IndividualFishes> individualFishes = [];
    public Transform fishesParent = null!; // the parent of all fish; it may have a socket, which then takes them
    public BoxCollider2D waterCollider = null!; // the area in which the fish swim
    public Vector2 speedInterval = new(1, 2); // units a second: each fish chooses its speed between X and Y, again for each way
    public bool disableDraggableOnReceive = true; // whether fingers can't pick up a swimming fish
    public bool scaleDown; // whether a fish gets the scale of scaleValue while it belongs to the school
    public Vector2 scaleValue = Vector2.One;

    // With moveOnX, fish swim from the left edge to the right one and back. With moveOnY, they swim from the bottom to the top and back.
    // With both, they swim between random points.
    public bool moveOnX = true;
    public bool moveOnY;

    public bool moveOnStart = true; // whether the fish swim without being told to
    public bool flipOnTap; // whether a tap makes a fish swim elsewhere

    private Socket? _socket; // takes the fish into the water

    /// <inheritdoc cref="ChooseSpeed"/>
    public float SpeedInterval => ChooseSpeed();

    protected override void Start()
    {
        // A school without a handler of its own asks that of another school what a fish is.
        List<Talloway15FishHandler> handlers = Scenes.FindComponents<Talloway15FishHandler>();
        fishHandler = handlers.Find(handler => handler.fishMovement == this) ?? handlers.FirstOrDefault();

        _socket = fishesParent.GetComponent<Socket>();
        WhenReceived(_socket, WelcomeFish);
        WhenRemoved(_socket, ReleaseFish);
        PutSavedFishIntoWater();

        // A fish that came just before the room was saved may not have joined the school yet.
        foreach (SocketHandlerBase item in _socket?.Elements ?? []) WelcomeFish(item);
        if (moveOnStart) StartRoutine(IE_StartSwimming());
    }

    private void PutSavedFishIntoWater()
    {
        foreach (IndividualFishes fish in individualFishes.ToArray())
        {
            // The save has these as they were at the end of the last visit.
            fish.isMoving = false;
            fish.initialized = false;
            InitFish(fish);
        }
    }

    /// <summary>Returns a random point in the water.</summary>
    public Vector2 GetRandomPosition()
    {
        Bounds water = waterCollider.Bounds;
        float x = Chance.Range(water.Min.X, water.Max.X);
        float y = Chance.Range(water.Min.Y, water.Max.Y);
        return new Vector2(x, y);
    }

    /// <summary>Puts a fish of this school into the water, where it waits until it is told to swim.</summary>
    public void InitFish(IndividualFishes fish)
    {
        if (fish.initialized || fish.transform == null) return;
        fish.initialized = true;
        fish.fishBase = this;
        fish.fishCollider = fish.transform.GetComponent(out Draggable? draggable)
            ? draggable.draggableCollider
            : fish.transform.GetComponentBelow<Collider2D>();

        // This order matters: the socket gives the fish its full size. And once the fish listens, any socket that takes it has caught it.
        TakeIntoWater(fish.transform);
        if (scaleDown) fish.transform.LocalScale = scaleValue.WithZ(0);
        fish.Listen();

        fish.isMoving = false;
        if (disableDraggableOnReceive) fish.ToggleDraggable(false, toggleOnlyDraggableComponent: false);
    }

    private void TakeIntoWater(Transform fish)
    {
        if (_socket == null) fish.SetParent(fishesParent, keepWorld: true);
        else _socket.TryToReceive(fish); // also raises WelcomeFish, which leaves a fish alone that is on the list already
    }

    /// <summary>Puts one fish into the water.</summary>
    /// <param name="fish">Null for all that are not in the water yet.</param>
    public void HandleInitialization(IndividualFishes? fish)
    {
        List<IndividualFishes> newcomers = fish is null ? [.. individualFishes] : [fish];
        newcomers.ForEach(InitFish);
    }

    /// <summary>Adds a fish to the school.</summary>
    /// <returns>Null if the fish belongs to the school already.</returns>
    public IndividualFishes? AddNewFish(Transform fish)
    {
        if (individualFishes.Exists(listed => listed.transform == fish)) return null;
        var added = new IndividualFishes { transform = fish };
        individualFishes.Add(added);
        return added;
    }

    /// <summary>Makes all fish swim about, or stop.</summary>
    public void ToggleMovementForAll(bool start) => individualFishes.ForEach(fish => ToggleMovement(fish, start));

    /// <summary>Makes one fish swim about, or stop.</summary>
    public void ToggleMovementIndividual(Transform fishTransform, bool start)
    {
        if (individualFishes.FindLast(fish => fish.transform == fishTransform) is { } found) ToggleMovement(found, start);
    }

    /// <summary>Sets whether fingers can pick up the fish.</summary>
    /// <param name="toggleOnlyDraggableComponent">Whether the fish keep their layers and angles.</param>
    public void ToggleAllDraggables(bool enable, bool toggleOnlyDraggableComponent) =>
        individualFishes.ForEach(fish => fish.ToggleDraggable(enable, toggleOnlyDraggableComponent));

    /// <summary>Sends a fish to a point. From there, it swims about as before.</summary>
    public void FishGoTo(Transform fishTransform, Vector2 point)
    {
        foreach (IndividualFishes fish in individualFishes)
        {
            if (fish.transform == fishTransform) fish.MovementTo(point);
        }
    }

    /// <summary>Chooses the speed for one way of a fish by chance, in units a second.</summary>
    private float ChooseSpeed() => Chance.Range(speedInterval.X, speedInterval.Y);

    private void ToggleMovement(IndividualFishes fish, bool start)
    {
        if (start) fish.StartMovement(this, moveOnX, moveOnY);
        else fish.StopMovement();
    }

    private void WelcomeFish(SocketHandlerBase item)
    {
        bool isFish = fishHandler.OrNone()?.CountsAsFish(item.GameObject) ?? true; // without a handler, everything counts as a fish
        if (isFish) StartRoutine(IE_Join(item));
    }

    private IEnumerator IE_Join(SocketHandlerBase item)
    {
        yield return Wait.EndOfFrame;
        bool isStillHere = item != null && item.CurrentSocket == _socket; // a hook may have caught the fish meanwhile
        if (!isStillHere) yield break;

        if (AddNewFish(item!.Transform) is not { } newcomer) yield break;
        InitFish(newcomer);
        newcomer.StartMovement(this, moveOnX, moveOnY);
    }

    private void ReleaseFish(SocketHandlerBase item)
    {
        foreach (IndividualFishes fish in individualFishes.FindAll(fish => fish.transform == item.Transform))
        {
            fish.StopMovement();
            fish.StopListening();
            fish.transform.LocalScale = new Vector3(1, 1, 0); // its own size again, after scaleDown
            fish.ToggleDraggable(true, toggleOnlyDraggableComponent: false);
            individualFishes.Remove(fish);
        }
    }

    private IEnumerator IE_StartSwimming()
    {
        yield return Wait.Seconds(SECONDS_BEFORE_FIRST_SWIM);
        ToggleMovementForAll(start: true);
    }
}

namespace Framework.Custom;

/// <summary>A school in its water: each fish swims by itself, one thrown in joins, and one taken out leaves.</summary>
[Saved]
public partial class Talloway15FishMovement : Prop
{
    public const string _specialBaitString = "specialbait"; // every fish likes it

    private const float FIRST_SWIM_AFTER = 0.5f; // seconds

    [NotSaved] public Talloway15FishHandler? fishHandler; // says what is a fish

    public List<IndividualFishes> individualFishes = [];
    public Transform fishesParent = null!; // the water; a socket on it tells of fish that come and go
    public BoxCollider2D waterCollider = null!; // where they swim
    public Vector2 speedInterval = new(1, 2); // from and to, units a second
    public bool disableDraggableOnReceive = true; // no finger catches a fish that swims
    public bool scaleDown;
    public Vector2 scaleValue = Vector2.One;
    // From edge to edge; with both, anywhere.
    public bool moveOnX = true;
    public bool moveOnY;
    public bool moveOnStart = true;
    public bool flipOnTap;

    private Socket? socket;

    /// <summary>Another one at each reading.</summary>
    public float SpeedInterval => Chance.Range(speedInterval.X, speedInterval.Y);

    protected override void Start()
    {
        List<Talloway15FishHandler> handlers = Scenes.FindComponents<Talloway15FishHandler>();
        fishHandler = handlers.Find(handler => handler.fishMovement == this) ?? handlers.FirstOrDefault();
        socket = fishesParent.GetComponent<Socket>();
        WhenReceived(socket, SocketOnReceiveFish);
        WhenRemoved(socket, SocketOnRemovedFish);
        foreach (IndividualFishes fish in individualFishes.ToArray())
        {
            fish.isMoving = false;
            fish.initialized = false;
            InitFish(fish);
        }
        foreach (SocketHandlerBase item in socket?.Elements ?? []) SocketOnReceiveFish(item); // it came just before the save
        if (moveOnStart) StartRoutine(IE_SwimOff());
    }

    /// <summary>A place in the water.</summary>
    public Vector2 GetRandomPosition()
    {
        Bounds water = waterCollider.Bounds;
        float x = Chance.Range(water.Min.X, water.Max.X);
        return new Vector2(x, Chance.Range(water.Min.Y, water.Max.Y));
    }

    /// <summary>Puts it into the water, where it waits to be told to swim.</summary>
    public void InitFish(IndividualFishes fish)
    {
        if (fish.initialized || fish.transform == null) return;
        fish.initialized = true;
        fish.fishBase = this;
        fish.fishCollider = fish.transform.GetComponent(out Draggable? draggable)
            ? draggable.draggableCollider
            : fish.transform.GetComponentBelow<Collider2D>();

        // First into the water: only what takes it from there has caught it.
        if (socket == null) fish.transform.SetParent(fishesParent, keepWorld: true);
        else socket.TryToReceive(fish.transform);
        if (scaleDown) fish.transform.LocalScale = scaleValue.WithZ(0); // the water gives it its full size
        fish.Listen();
        fish.isMoving = false;
        if (disableDraggableOnReceive) fish.ToggleDraggable(false, toggleOnlyDraggableComponent: false);
    }

    /// <summary>Of that fish, or of all that are new.</summary>
    public void HandleInitialization(IndividualFishes? fish)
    {
        if (fish is null) individualFishes.ToList().ForEach(InitFish);
        else InitFish(fish);
    }

    /// <returns>None if it belongs to the school already.</returns>
    public IndividualFishes? AddNewFish(Transform fish)
    {
        if (individualFishes.Exists(listed => listed.transform == fish)) return null;
        var added = new IndividualFishes { transform = fish };
        individualFishes.Add(added);
        return added;
    }

    public void ToggleMovementForAll(bool start) => individualFishes.ForEach(fish => ToggleMovement(fish, start));

    public void ToggleMovementIndividual(Transform fishTransform, bool start)
    {
        if (individualFishes.FindLast(fish => fish.transform == fishTransform) is { } found) ToggleMovement(found, start);
    }

    public void ToggleAllDraggables(bool enable, bool toggleOnlyDraggableComponent) =>
        individualFishes.ForEach(fish => fish.ToggleDraggable(enable, toggleOnlyDraggableComponent));

    /// <summary>Sends it to a point, from where it swims on as it likes.</summary>
    public void FishGoTo(Transform fishTransform, Vector2 point)
    {
        foreach (IndividualFishes fish in individualFishes)
        {
            if (fish.transform == fishTransform) fish.MovementTo(point);
        }
    }

    private void ToggleMovement(IndividualFishes fish, bool start)
    {
        if (start) fish.StartMovement(this, moveOnX, moveOnY);
        else fish.StopMovement();
    }

    private void SocketOnReceiveFish(SocketHandlerBase item)
    {
        if (fishHandler.OrNone()?.ReturnToWater(item.GameObject) != false) StartRoutine(IE_Join(item));
    }

    private void SocketOnRemovedFish(SocketHandlerBase item)
    {
        foreach (IndividualFishes fish in individualFishes.FindAll(fish => fish.transform == item.Transform))
        {
            fish.StopMovement();
            fish.StopListening();
            fish.transform.LocalScale = new Vector3(1, 1, 0);
            fish.ToggleDraggable(true, toggleOnlyDraggableComponent: false);
            individualFishes.Remove(fish);
        }
    }

    private IEnumerator IE_SwimOff()
    {
        yield return Wait.Seconds(FIRST_SWIM_AFTER);
        ToggleMovementForAll(true);
    }

    private IEnumerator IE_Join(SocketHandlerBase item)
    {
        yield return Wait.EndOfFrame;
        if (item == null || item.CurrentSocket != socket) yield break; // a hook was quicker
        IndividualFishes? added = AddNewFish(item.Transform);
        HandleInitialization(added);
        added?.StartMovement(this, moveOnX, moveOnY);
    }
}

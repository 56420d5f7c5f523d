namespace Framework.Custom;

/// <summary>
/// A round belt, such as the one for luggage at a station. Things that are put on it ride along a closed path of points. Each point says
/// whether things ride on there, stop, or leave the belt.
/// </summary>
[Saved]
public partial class ConveyorBelt : Prop
{
    private const float MAX_DISTANCE = 100; // units from a thing to the nearest point of the path

    public MovementPoint[] movementPoints = []; // in the order in which things pass them on a forward ride
    public float speed; // units a second
    public Socket itemsSocket = null!; // holds the things on the belt
    public Socket? exitSocket;
    public Vector3 offsetAfterReset; // not used: kept for the save format
    public bool isReversed;
    public bool isFirstStart = true; // whether the belt is new, and hasn't held anything yet
    public bool isOn;
    public List<ConveyorElement> conveyorElements = []; // the things on the belt
    public List<ConveyorElement> startConveyorElements = []; // the things that the new belt held, with their positions at that time
    public FrameworkEvent onConveyorOn = new();
    public FrameworkEvent onConveyorOff = new();

    protected override void Start()
    {
        // Things that were taken to another room since the last visit can't be found here.
        conveyorElements.RemoveAll(element => element.draggable == null);
        startConveyorElements.RemoveAll(element => element.draggable == null);
        if (conveyorElements.Count == 0) ListHeldThings();
        foreach (ConveyorElement element in conveyorElements) SetConveyorElement(element);

        WhenReceived(itemsSocket, item => Add(item.GetComponent<Draggable>()));
        WhenRemoved(itemsSocket, item => Forget(item.GetComponent<Draggable>()));
        itemsSocket.onAfterRecevingTry += ItemsSocket_OnAfterReceivingTry;
        WhenGone(() => itemsSocket.onAfterRecevingTry -= ItemsSocket_OnAfterReceivingTry);
        if (isOn) RestartRides();
    }

    /// <summary>Starts or stops the belt.</summary>
    public void ToggleConveyour()
    {
        if (isOn)
        {
            onConveyorOff?.Invoke();
            StopRides();
        }
        else
        {
            StartRides();
            onConveyorOn?.Invoke();
        }
    }

    public void ToggleDirection()
    {
        isReversed = !isReversed;
        if (isOn) RestartRides();
    }

    /// <summary>Makes the belt run forwards. This is to the left if <see cref="movementPoints"/> lead that way.</summary>
    public void ConveyorMoveLeft()
    {
        if (isReversed) ToggleDirection();
    }

    /// <summary>Makes the belt run backwards.</summary>
    public void ConveyorMoveRight()
    {
        if (!isReversed) ToggleDirection();
    }

    /// <summary>
    /// Stops the belt, and puts the things that it held when it was new back to where they were, if they are still on it.
    /// </summary>
    public void ResetConveyourElements()
    {
        StopRides();
        foreach (ConveyorElement element in conveyorElements)
        {
            if (startConveyorElements.Find(first => first.draggable == element.draggable) is not { } start) continue;
            element.draggable.Transform.Position = start.initialPosition.WithZ(0);
            SetConveyorElement(element);
        }
    }

    /// <summary>Returns the index of the point that comes after another on a forward ride.</summary>
    public int GetNextPointIndex(int index) => index + 1 < movementPoints.Length ? index + 1 : 0;

    /// <summary>Returns the index of the point that comes before another on a forward ride.</summary>
    public int GetPreviousPointIndex(int index) => index > 0 ? index - 1 : movementPoints.Length - 1;

    /// <summary>Lists the things that the socket holds already, and notes where they are if the belt is new.</summary>
    private void ListHeldThings()
    {
        foreach (Draggable item in itemsSocket.Elements.OfType<DraggableSocketHandler>().Select(held => held.draggable))
        {
            conveyorElements.Add(new ConveyorElement(item, ConveyorElement.NO_POINT, ConveyorElement.NO_POINT));
            if (isFirstStart) startConveyorElements.Add(new ConveyorElement(item));
        }
        isFirstStart = false;
    }

    private void Add(Draggable? item)
    {
        if (item is null) return;
        var element = new ConveyorElement(item); // rides to the first point if it is too far away to be put onto the path
        SetConveyorElement(element);
        conveyorElements.Add(element);
        if (isOn) StartRide(element);
        SortAll();
    }

    private void Forget(Draggable? item)
    {
        if (conveyorElements.Find(element => element.draggable == item) is not { } gone) return;
        gone.Ride?.Kill();
        conveyorElements.Remove(gone);
    }

    // With each new thing, the socket sorts all that it holds by age. This puts them back before and behind the parts of the belt.
    private void ItemsSocket_OnAfterReceivingTry(SocketBase socket, SocketHandlerBase item) => SortAll();

    private void SortAll()
    {
        foreach (ConveyorElement element in conveyorElements) element.TakeSortingOrder(movementPoints, element.GetTarget(isReversed));
    }
}

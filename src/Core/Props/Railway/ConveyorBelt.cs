namespace Framework.Custom;

/// <summary>
/// Carries what is put on it round a closed path. Each point of the path says what becomes of a thing that gets there.
/// </summary>
[Saved]
public partial class ConveyorBelt : Prop
{
    private const float FARTHEST_POINT = 100; // units

    public MovementPoint[] movementPoints = []; // in the order of a forward ride
    public float speed; // units a second
    public Socket itemsSocket = null!;
    public Socket? exitSocket;
    public Vector3 offsetAfterReset; // only the save format asks for it
    public bool isReversed;
    public bool isFirstStart = true;
    public bool isOn;
    public List<ConveyorElement> conveyorElements = [];
    public List<ConveyorElement> startConveyorElements = []; // what it held when it was new, and where
    public FrameworkEvent onConveyorOn = new();
    public FrameworkEvent onConveyorOff = new();

    protected override void Start()
    {
        // Whoever was fetched into another room is none here.
        conveyorElements.RemoveAll(element => element.draggable == null);
        startConveyorElements.RemoveAll(element => element.draggable == null);
        if (conveyorElements.Count == 0) ListWhatItHolds();
        foreach (ConveyorElement element in conveyorElements) SetConveyorElement(element);

        WhenReceived(itemsSocket, item => Add(item.GetComponent<Draggable>()));
        WhenRemoved(itemsSocket, item => Forget(item.GetComponent<Draggable>()));
        itemsSocket.onAfterRecevingTry += ItemsSocket_OnAfterReceivingTry;
        WhenGone(() => itemsSocket.onAfterRecevingTry -= ItemsSocket_OnAfterReceivingTry);
        if (isOn) RestartRides();
    }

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

    /// <summary>The way that things go in front, if the points are listed so.</summary>
    public void ConveyorMoveLeft()
    {
        if (isReversed) ToggleDirection();
    }

    public void ConveyorMoveRight()
    {
        if (!isReversed) ToggleDirection();
    }

    /// <summary>Stops it, and puts what it held at first back to where that was, if it is still there.</summary>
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

    public int GetNextPointIndex(int index) => index + 1 < movementPoints.Length ? index + 1 : 0;

    public int GetPreviousPointIndex(int index) => index > 0 ? index - 1 : movementPoints.Length - 1;

    private void ListWhatItHolds()
    {
        foreach (Draggable item in itemsSocket.Elements.OfType<DraggableSocketHandler>().Select(held => held.draggable))
        {
            conveyorElements.Add(new ConveyorElement(item, ConveyorElement.UNATTACHED, ConveyorElement.UNATTACHED));
            if (isFirstStart) startConveyorElements.Add(new ConveyorElement(item));
        }
        isFirstStart = false;
    }

    private void Add(Draggable? item)
    {
        if (item is null) return;
        var element = new ConveyorElement(item);
        SetConveyorElement(element);
        conveyorElements.Add(element);
        if (isOn) MoveElement(element);
        SortAll();
    }

    private void Forget(Draggable? item)
    {
        if (conveyorElements.Find(element => element.draggable == item) is not { } gone) return;
        gone.Ride?.Kill();
        conveyorElements.Remove(gone);
    }

    // The socket has just sorted what it holds by age.
    private void ItemsSocket_OnAfterReceivingTry(SocketBase socket, SocketHandlerBase item) => SortAll();

    private void SortAll()
    {
        foreach (ConveyorElement element in conveyorElements) element.Sort(movementPoints, element.Ahead(isReversed));
    }
}

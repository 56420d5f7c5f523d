using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A counter with a menu, which serves a new copy of the chosen dish at each order. If it has a belt, the dish rides to a first stop, while
/// the dish that was there rides on and drops off the belt's end.
/// </summary>
public class CorvelleFoodSpawner : Prop
{
    private const float SPEED_TO_FIRST_STOP = 1; // units a second
    private const float SPEED_TO_END = 2; // units a second

    public GameObject[] foodPrefabs = []; // the dish for each page of the menu
    public HoldingSimpleSpawner holdingSpawner = null!; // makes the dishes, and is beside the socket that takes them
    public Scrollable scrollable = null!; // the menu
    public Clickable? okClikable; // the button that orders
    public bool hasConveyor; // there is a belt
    public float firstStepXLocal; // where a new dish stops on the belt
    public float secondStepXLocal; // where the belt ends

    private Socket socket = null!; // holds all dishes on the belt
    private Transform? newItem; // the dish that was ordered last
    private Transform? oldItem; // the dish at the first stop
    private bool isOn; // the new dish has not come to the first stop yet

    protected override void Start()
    {
        socket = holdingSpawner.GetRequiredComponent<Socket>();
        WhenTapped(okClikable, OkClikable_onPointerTap);
        if (!hasConveyor) return;

        holdingSpawner.OnItemSpawned += HoldingSpawner_OnItemSpawned;
        WhenGone(() => holdingSpawner.OrNone()?.OnItemSpawned -= HoldingSpawner_OnItemSpawned);
        WhenRemoved(socket, Socket_onRemovedHandlerBase);
        WhenLoaded(OnRoomLoaded);
    }

    /// <summary>Lets a dish drop off the end of the belt.</summary>
    public void HandleComplete(DraggableSocketHandler dish)
    {
        if (dish.DiscardFromCurrentSocket(drop: true)) this.TumbleAside(dish);
    }

    private void OkClikable_onPointerTap()
    {
        if (isOn) return; // otherwise dishes would pile up at the first stop
        if (!hasConveyor && socket.Count > 0) socket.ElementAt(0).OrNone()?.GetComponent<Draggable>()?.DestroyMe();
        holdingSpawner.SetItem(foodPrefabs[scrollable.current]);
        holdingSpawner.SpawnItem();
    }

    private void HoldingSpawner_OnItemSpawned(GameObject dish)
    {
        newItem = dish.Transform;
        isOn = true;
        MoveDishes();
    }

    /// <summary>Sends the new dish to the first stop, and the dish that is there to the end of the belt.</summary>
    private void MoveDishes()
    {
        if (newItem.OrNone() is { } arriving)
            Ride(arriving, firstStepXLocal, SPEED_TO_FIRST_STOP).WhenComplete(() => HandleFirstComplete(arriving));
        if (oldItem.OrNone()?.GetComponent<DraggableSocketHandler>() is { } leaving)
            Ride(leaving.Transform, secondStepXLocal, SPEED_TO_END).Eased(Ease.Linear).WhenComplete(() => HandleComplete(leaving));
    }

    private void HandleFirstComplete(Transform dish)
    {
        if (dish.GetComponent<SocketHandlerBase>()?.CurrentSocket == socket) oldItem = dish;
        isOn = false;
    }

    private void Socket_onRemovedHandlerBase(SocketHandlerBase dish)
    {
        dish.Transform.KillTweens();
        if (dish.Transform == oldItem) oldItem = null;
        if (dish.Transform == newItem)
        {
            newItem = null;
            isOn = false; // a dish that was taken on its way no longer keeps the next one from coming
        }
    }

    // Dishes that were left on the belt are now where their rides would have ended.
    private void OnRoomLoaded()
    {
        if (isOn)
        {
            MoveDishes();
            return;
        }
        List<DraggableSocketHandler> dishes = [.. socket.Elements.OfType<DraggableSocketHandler>()];
        foreach ((int i, DraggableSocketHandler dish) in dishes.Index())
        {
            bool isLast = i == dishes.Count - 1;
            dish.Transform.LocalX = isLast ? firstStepXLocal : secondStepXLocal;
            if (isLast) oldItem = dish.Transform;
            else HandleComplete(dish);
        }
    }

    private static Tween Ride(Transform dish, float x, float speed) =>
        dish.TweenLocalX(x, MathF.Abs(x - dish.LocalX) / speed);
}

using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A counter with a menu: each order is a fresh copy of the chosen dish. On a belt it rides to a first stop, while the one
/// before rides on and drops off the end.
/// </summary>
public class CorvelleFoodSpawner : Prop
{
    private const float TO_FIRST_STOP = 1; // units a second
    private const float TO_THE_END = 2; // units a second

    public GameObject[] foodPrefabs = []; // by the page of the menu
    public HoldingSimpleSpawner holdingSpawner = null!; // beside the socket that it fills
    public Scrollable scrollable = null!; // the menu
    public Clickable? okClikable;
    public bool hasConveyor;
    // Where the belt stops, and where it ends.
    public float firstStepXLocal;
    public float secondStepXLocal;

    private Socket socket = null!;
    private Transform? newItem;
    private Transform? oldItem;
    private bool isOn; // until the new dish has come to the first stop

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

    /// <summary>The dish has come to the belt's end, and drops off.</summary>
    public void HandleComplete(DraggableSocketHandler dish)
    {
        if (dish.DiscardFromCurrentSocket(drop: true)) this.TumbleAside(dish);
    }

    private void OkClikable_onPointerTap()
    {
        if (isOn) return; // or dishes would pile up at the first stop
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

    private void MoveDishes()
    {
        if (newItem.OrNone() is { } fresh) Ride(fresh, firstStepXLocal, TO_FIRST_STOP).WhenComplete(() => HandleFirstComplete(fresh));
        if (oldItem.OrNone()?.GetComponent<DraggableSocketHandler>() is { } last)
            Ride(last.Transform, secondStepXLocal, TO_THE_END).Eased(Ease.Linear).WhenComplete(() => HandleComplete(last));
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
            isOn = false;
        } // snatched on its way: the next may come
    }

    // What was left on the belt lies where its ride would have ended.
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

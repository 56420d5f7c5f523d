using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A counter with a menu, which serves a new copy of the chosen dish at each order. If it has a belt, the dish rides to a first stop, while
/// the dish that was there rides on and drops off the belt's end.
/// </summary>
public class CorvelleFoodSpawner : Prop
{
    /// <summary>The speed of a new dish on the belt, in units a second.</summary>
    public const float SPEED_TO_FIRST_STOP = 1;

    private const float SPEED_TO_END = 2; // units a second

    public GameObject[] foodPrefabs = []; // the dish for each page of the menu
    public HoldingSimpleSpawner holdingSpawner = null!; // makes the dishes, and is beside the socket that takes them
    public Scrollable scrollable = null!; // the menu
    public Clickable? okClikable; // the button that orders
    public bool hasConveyor; // there is a belt
    public float firstStepXLocal; // where a new dish stops on the belt
    public float secondStepXLocal; // where the belt ends

    private Socket _belt = null!; // holds all dishes on the belt, the oldest first; or the one dish on a counter without a belt
    private Transform? _newDish; // the dish that rides to the first stop
    private Transform? _waitingDish; // the dish at the first stop

    protected override void Start()
    {
        _belt = holdingSpawner.GetRequiredComponent<Socket>();
        WhenTapped(okClikable, OrderDish);
        if (!hasConveyor) return;

        holdingSpawner.OnItemSpawned += HoldingSpawner_OnItemSpawned;
        WhenGone(() => holdingSpawner.OrNone()?.OnItemSpawned -= HoldingSpawner_OnItemSpawned);
        WhenRemoved(_belt, ForgetDish);
        WhenLoaded(FinishRides);
    }

    /// <summary>Lets a dish drop off the end of the belt.</summary>
    public void HandleComplete(DraggableSocketHandler dish)
    {
        if (dish.DiscardFromCurrentSocket(drop: true)) this.TumbleAside(dish);
    }

    private void OrderDish()
    {
        if (_newDish is not null) return; // otherwise dishes would pile up at the first stop
        if (!hasConveyor && _belt.Count > 0) _belt.ElementAt(0).OrNone()?.GetComponent<Draggable>()?.DestroyMe(); // makes room
        holdingSpawner.SetItem(foodPrefabs[scrollable.current]);
        holdingSpawner.SpawnItem();
    }

    private void HoldingSpawner_OnItemSpawned(GameObject dish)
    {
        _newDish = dish.Transform;
        MoveDishes();
    }

    /// <summary>Sends the new dish to the first stop, and the dish that is there to the end of the belt.</summary>
    private void MoveDishes()
    {
        if (_newDish.OrNone() is { } arriving)
            Ride(arriving, firstStepXLocal, SPEED_TO_FIRST_STOP).WhenComplete(() => StopAtFirstStop(arriving));
        if (_waitingDish.OrNone()?.GetComponent<DraggableSocketHandler>() is { } leaving)
            Ride(leaving.Transform, secondStepXLocal, SPEED_TO_END).Eased(Ease.Linear).WhenComplete(() => HandleComplete(leaving));
    }

    private void StopAtFirstStop(Transform dish)
    {
        bool isStillOnBelt = dish.GetComponent<SocketHandlerBase>()?.CurrentSocket == _belt;
        if (isStillOnBelt) _waitingDish = dish;
        _newDish = null;
    }

    private void ForgetDish(SocketHandlerBase dish)
    {
        dish.Transform.KillTweens();
        if (dish.Transform == _waitingDish) _waitingDish = null;
        if (dish.Transform == _newDish) _newDish = null; // now the next one can be ordered
    }

    /// <summary>Puts dishes that were left on the belt to where their rides would have ended.</summary>
    private void FinishRides()
    {
        if (_newDish is not null) // a dish was ordered before the room was complete
        {
            MoveDishes();
            return;
        }
        List<DraggableSocketHandler> dishes = [.. _belt.Elements.OfType<DraggableSocketHandler>()];
        if (dishes.Count == 0) return;
        foreach (DraggableSocketHandler older in dishes.SkipLast(1))
        {
            older.Transform.LocalX = secondStepXLocal;
            HandleComplete(older);
        }
        _waitingDish = dishes[^1].Transform;
        _waitingDish.LocalX = firstStepXLocal;
    }

    private static Tween Ride(Transform dish, float x, float speed) =>
        dish.TweenLocalX(x, MathF.Abs(x - dish.LocalX) / speed);
}

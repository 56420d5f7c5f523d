using Framework.Extensions;

/// <summary>An area that pushes loose things along, such as the space above a conveyor belt or a jet of air.</summary>
[Saved]
public class TriggerZone : Behaviour
{
    // The speed that a push gives to a thing, in units a second. In spite of their names, these are no forces.
    public float forceX = 5;
    public float forceY;
    public TriggerType triggerType; // whether things are pushed all the time, or once as they come in
    public KeyTag[] draggablesToIgnore = []; // kinds of things that aren't pushed

    // Raised after each push, also for what is in the area but isn't pushed. Which of the two it is depends on triggerType.
    public FrameworkEventTransform triggerEnter = new();
    public FrameworkEventTransform triggerStay = new();

    // The same two events for components.
    public event Action<Transform>? OnEnter;
    public event Action<Transform>? OnStay;

    public enum TriggerType { OnTriggerStay = 0, OnTriggerEnter = 1 }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (!IsActiveAndEnabled || triggerType != TriggerType.OnTriggerEnter) return;
        Push(other);
        OnEnter?.Invoke(other.Transform);
        triggerEnter?.Invoke(other.Transform);
    }

    protected override void WhenInTrigger(Collider2D other)
    {
        if (!IsActiveAndEnabled || triggerType != TriggerType.OnTriggerStay) return;
        Push(other);
        OnStay?.Invoke(other.Transform);
        triggerStay?.Invoke(other.Transform);
    }

    public void SetXForce(float force) => forceX = force;

    public void SetYForce(float force) => forceY = force;

    private void Push(Collider2D other)
    {
        if (other.GetComponent<Draggable>() is { } item && !IsIgnored(item)) item.Push(new Vector2(forceX, forceY));
    }

    /// <summary>
    /// Whether a thing isn't pushed: something holds it, or it is of a kind that is never pushed, or it only seems to be here.
    /// </summary>
    private bool IsIgnored(Draggable item)
    {
        bool isHeld = item.IsInHand || item.GetComponent<SocketHandlerBase>() is { InSocket: true }
            || item.GetComponent<DraggableStackable>() is { IsInStack: true };
        if (isHeld || StandsInFront(item)) return true;
        return item.keyTag != null && Array.Exists(draggablesToIgnore ?? [], kind => kind == item.keyTag);
    }

    /// <summary>
    /// Whether a thing stands on the floor in front of the area. Then its foot is below the area, and only its top hides it.
    /// </summary>
    private bool StandsInFront(Draggable item) => item.supportCollider.Bounds.Max.Y < GetComponent<Collider2D>()!.Bounds.Min.Y;
}

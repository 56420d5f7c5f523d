using Framework.Extensions;

/// <summary>An area that pushes loose things along, such as the space above a conveyor belt or a jet of air.</summary>
[Saved]
public class TriggerZone : Behaviour
{
    // The speed that a push gives to a thing, in units a second.
    public float forceX = 5;
    public float forceY;
    public TriggerType triggerType; // whether things are pushed all the time, or once as they come in
    public KeyTag[] draggablesToIgnore = []; // kinds of things that aren't pushed

    // Raised for everything in the area, also for what isn't pushed.
    public FrameworkEventTransform triggerEnter = new();
    public FrameworkEventTransform triggerStay = new();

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

    private bool IsIgnored(Draggable item) =>
        item.IsInHand
        || StandsBefore(item)
        || item.GetComponent<SocketHandlerBase>() is { InSocket: true }
        || item.GetComponent<DraggableStackable>() is { IsInStack: true }
        || (item.keyTag != null && Array.Exists(draggablesToIgnore ?? [], kind => kind == item.keyTag));

    /// <summary>Whether a thing only hides the area, because it stands on the floor before it.</summary>
    private bool StandsBefore(Draggable item) => item.supportCollider.Bounds.Max.Y < GetComponent<Collider2D>()!.Bounds.Min.Y;
}

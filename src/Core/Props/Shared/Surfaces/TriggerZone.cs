using Framework.Extensions;

/// <summary>A conveyor belt, a jet of air: it pushes on whatever loose thing is in it.</summary>
[Saved]
public class TriggerZone : Behaviour
{
    public float forceX = 5;
    public float forceY;
    public TriggerType triggerType;
    public KeyTag[] draggablesToIgnore = [];
    // Of anything, pushed or not.
    public FrameworkEventTransform triggerEnter = new();
    public FrameworkEventTransform triggerStay = new();

    public event Action<Transform>? OnEnter;
    public event Action<Transform>? OnStay;

    public enum TriggerType { OnTriggerStay = 0, OnTriggerEnter = 1 }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (IsActiveAndEnabled && triggerType == TriggerType.OnTriggerEnter) PushAndTell(other, OnEnter, triggerEnter);
    }

    protected override void WhenInTrigger(Collider2D other)
    {
        if (IsActiveAndEnabled && triggerType == TriggerType.OnTriggerStay) PushAndTell(other, OnStay, triggerStay);
    }

    public void SetXForce(float force) => forceX = force;

    public void SetYForce(float force) => forceY = force;

    private void PushAndTell(Collider2D other, Action<Transform>? tell, FrameworkEventTransform? wired)
    {
        if (other.GetComponent<Draggable>() is { } item && !IsIgnored(item)) item.Push(new Vector2(forceX, forceY));
        tell?.Invoke(other.Transform);
        wired?.Invoke(other.Transform);
    }

    private bool IsIgnored(Draggable item) =>
        item.IsInHand
        || StandsBefore(item)
        || item.GetComponent<SocketHandlerBase>() is { InSocket: true }
        || item.GetComponent<DraggableStackable>() is { IsInStack: true }
        || (item.keyTag != null && Array.Exists(draggablesToIgnore ?? [], kind => kind == item.keyTag));

    // It covers the belt, but all of its foot is below that.
    private bool StandsBefore(Draggable item) => item.supportCollider.Bounds.Max.Y < GetComponent<Collider2D>()!.Bounds.Min.Y;
}

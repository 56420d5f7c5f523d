namespace Framework.Extensions;

/// <summary>
/// Lets a thing lie on a pile of its kind, such as a plate on plates. A finger that lifts it lifts all that lie on it, too. The object
/// needs a zone, which notices what is let go over the thing.
/// </summary>
[Saved]
public class DraggableStackable : DraggableStackableBase, IHoldGameObject
{
    private SpriteRenderer? TintedSprite => IsEnabled && addTint ? GetComponentBelow<SpriteRenderer>() : null;

    public override void RemovedFirstChildFromStack(DraggableStackableBase child)
    {
        base.RemovedFirstChildFromStack(child);
        if (ItemsInStackFromTop().Count == 1) ResetProperties();
    }

    protected override void WhenCreated()
    {
        if (Draggable == null)
        {
            Debug.LogError($"{GetType().Name} missing draggable on {GameObject}", this);
        }
        else if (sortingGroup == null)
        {
            Debug.LogError($"{GetType().Name} missing SortingGroup on {GameObject}", this);
        }
        else if (KeyTag == null)
        {
            Debug.LogError($"{GetType().Name} needs a unique KeyTag: {GameObject}", this);
            IsEnabled = false;
        }
        else
        {
            StackableStack = new DraggableStackableStack(this);
            StackableBehaviour = new DraggableStackableBehaviour(this, StackableStack);
            StackableBehaviour.AddEventListeners();
        }
    }

    protected override void Start()
    {
        if (firstStart) StackableStack?.BuildEditorStack();
        firstStart = false;
    }

    protected override void WhenDestroyed() => StackableBehaviour?.RemoveEventListeners();

    public virtual bool ShouldGoIntoStack(DraggableStackable top) => StackableStack?.ShouldGoIntoStack(top) ?? false;

    public bool CanHold(GameObject item) =>
        item.GetComponent<DraggableStackable>() is { } other && other != this && other.ShouldGoIntoStack(this);

    public bool IsHoldingMe(GameObject item) => item.GetComponent<DraggableStackable>()?.StackableParent == this;

    public void HoldMe(GameObject item) => item.GetComponent<DraggableStackable>()?.StackableStack?.AddToStack(this);

    public void HoldMe(GameObject item, ReceivingSetting? setting) => HoldMe(item);

    /// <summary>Notes that the thing is in no pile any more, and lets its sockets take items again.</summary>
    public virtual void ResetProperties()
    {
        IsInStack = false;
        EnableChildrenSockets();
    }

    public void TintSprite(Color color)
    {
        if (TintedSprite is not { } sprite) return;
        originalSpriteColor ??= sprite.GetUnlitColor(); // for a second finger, the thing has its tint already, and not its own colour
        sprite.SetUnlitColor(color);
    }

    public void ResetTint()
    {
        if (originalSpriteColor is not { } color || TintedSprite is not { } sprite) return;
        sprite.SetUnlitColor(color);
        originalSpriteColor = null;
    }

    public void ToggleChildrenSockets(bool enable)
    {
        foreach (Socket socket in GetComponentsBelow<Socket>(includeInactive: true)) socket.IsEnabled = enable;
    }

    public void EnableChildrenSockets() => ToggleChildrenSockets(true);

    public void DisableChildrenSockets() => ToggleChildrenSockets(false);

    public void PlaySound() => this.PlayHere(stackingSound);
}

namespace Framework.Extensions;

/// <summary>
/// Lets an item lie on a pile of its kind, such as a plate on plates. A finger that lifts the item also lifts all that lie on it. The
/// object needs a zone, which notices what is let go over the item. A <see cref="DraggableStackableBehaviour"/> answers fingers, and a
/// <see cref="DraggableStackableStack"/> puts the item onto piles.
/// </summary>
[Saved]
public class DraggableStackable : DraggableStackableBase, IHoldGameObject
{
    /// <summary>The picture that has another colour while a finger holds an item over this one, or null if it never has.</summary>
    private SpriteRenderer? TintedSprite => IsEnabled && addTint ? GetComponentBelow<SpriteRenderer>() : null;

    public override void RemovedFirstChildFromStack(DraggableStackableBase child)
    {
        base.RemovedFirstChildFromStack(child);
        bool isAlone = ItemsInStackFromTop().Count == 1; // this item counts as well
        if (isAlone) ResetProperties();
    }

    // An item that lacks a part is reported, and never lies on a pile.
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

    /// <summary>Returns whether the item may lie on another one.</summary>
    /// <param name="below">The top of a pile, or an item that stands alone.</param>
    public virtual bool ShouldGoIntoStack(DraggableStackable below) => StackableStack?.ShouldGoIntoStack(below) ?? false;

    // An item holds the one that lies on it, so that a finger can put that one back.
    public bool CanHold(GameObject other) =>
        other.GetComponent<DraggableStackable>() is { } above && above != this && above.ShouldGoIntoStack(this);

    public bool IsHoldingMe(GameObject other) => other.GetComponent<DraggableStackable>()?.StackableParent == this;

    public void HoldMe(GameObject other) => other.GetComponent<DraggableStackable>()?.StackableStack?.AddToStack(this);

    public void HoldMe(GameObject other, ReceivingSetting? setting) => HoldMe(other); // the setting is only for sockets

    /// <summary>Notes that the item is in no pile any more, and lets its sockets take items again.</summary>
    public virtual void ResetProperties()
    {
        IsInStack = false;
        EnableChildrenSockets();
    }

    /// <summary>Gives the item another colour, to show that its pile would take what a finger holds over it.</summary>
    public void TintSprite(Color color)
    {
        if (TintedSprite is not { } sprite) return;
        originalSpriteColor ??= sprite.GetUnlitColor(); // if a second finger comes, the sprite isn't in its own colour any more
        sprite.SetUnlitColor(color);
    }

    /// <summary>Gives the item its own colour back.</summary>
    public void ResetTint()
    {
        if (originalSpriteColor is not { } color || TintedSprite is not { } sprite) return;
        sprite.SetUnlitColor(color);
        originalSpriteColor = null;
    }

    /// <summary>Sets whether the item's sockets take anything. They don't in a pile, where food could land under another plate.</summary>
    public void ToggleChildrenSockets(bool enable)
    {
        foreach (Socket socket in GetComponentsBelow<Socket>(includeInactive: true)) socket.IsEnabled = enable;
    }

    public void EnableChildrenSockets() => ToggleChildrenSockets(true);

    public void DisableChildrenSockets() => ToggleChildrenSockets(false);

    public void PlaySound() => this.PlayHere(stackingSound);
}

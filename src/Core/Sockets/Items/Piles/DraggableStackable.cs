namespace Framework.Extensions;

/// <summary>
/// Lets a thing lie on a pile of its kind, such as a plate on plates. A finger that lifts the thing also lifts all that lie on it. The
/// object needs a zone, which notices what is let go over the thing. A <see cref="DraggableStackableBehaviour"/> answers fingers, and a
/// <see cref="DraggableStackableStack"/> puts the thing on piles.
/// </summary>
[Saved]
public class DraggableStackable : DraggableStackableBase, IHoldGameObject
{
    /// <summary>The picture that has another colour while a finger holds a thing over this one, or null if it never has.</summary>
    private SpriteRenderer? TintedSprite => IsEnabled && addTint ? GetComponentBelow<SpriteRenderer>() : null;

    public override void RemovedFirstChildFromStack(DraggableStackableBase child)
    {
        base.RemovedFirstChildFromStack(child);
        bool isAlone = ItemsInStackFromTop().Count == 1;
        if (isAlone) ResetProperties();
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

    /// <summary>Returns whether the thing may lie on another one.</summary>
    /// <param name="top">The top of a pile, or a thing that stands alone.</param>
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

    /// <summary>Gives the thing another colour, to show that a pile would take what a finger holds over it.</summary>
    public void TintSprite(Color color)
    {
        if (TintedSprite is not { } sprite) return;
        originalSpriteColor ??= sprite.GetUnlitColor(); // is kept if a second finger comes, as the sprite has the other colour by then
        sprite.SetUnlitColor(color);
    }

    /// <summary>Gives the thing its own colour back.</summary>
    public void ResetTint()
    {
        if (originalSpriteColor is not { } color || TintedSprite is not { } sprite) return;
        sprite.SetUnlitColor(color);
        originalSpriteColor = null;
    }

    /// <summary>Sets whether the thing's sockets take items. In a pile they don't: no food goes onto a plate under another one.</summary>
    public void ToggleChildrenSockets(bool enable)
    {
        foreach (Socket socket in GetComponentsBelow<Socket>(includeInactive: true)) socket.IsEnabled = enable;
    }

    public void EnableChildrenSockets() => ToggleChildrenSockets(true);

    public void DisableChildrenSockets() => ToggleChildrenSockets(false);

    public void PlaySound() => this.PlayHere(stackingSound);
}

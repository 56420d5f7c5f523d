namespace Framework.Extensions;

/// <summary>One button of a <see cref="ContextMenu"/>.</summary>
public abstract class ContextMenuBase : Behaviour
{
    public FrameworkEvent tapped = new();

    /// <summary>The button's place in its menu.</summary>
    [NotSaved] public int index;

    /// <summary>The button was tapped. The number is its <see cref="index"/>.</summary>
    public event Action<ContextMenuBase, int>? OnTap;

    public void Init(int index) => this.index = index;

    /// <summary>Does what a finger's tap does.</summary>
    public virtual void Tap()
    {
        tapped?.Invoke();
        OnTap?.Invoke(this, index);
    }

    /// <summary>Returns the area that answers a finger, in the world's units. It is empty for a button of the screen.</summary>
    public virtual Bounds GetBounds() => default;

    /// <summary>Sets whether the button answers a finger.</summary>
    public virtual void SetActive(bool active) { }
}

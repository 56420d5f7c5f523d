namespace Framework.Extensions;

/// <summary>One button of a <see cref="ContextMenu"/>.</summary>
public abstract class ContextMenuBase : Behaviour
{
    public FrameworkEvent tapped = new();

    /// <summary>Its place in its menu.</summary>
    [NotSaved] public int index;

    public event Action<ContextMenuBase, int>? OnTap;

    public void Init(int index) => this.index = index;

    public virtual void Tap()
    {
        tapped?.Invoke();
        OnTap?.Invoke(this, index);
    }

    public virtual Bounds GetBounds() => default;

    /// <summary>Whether it answers a finger.</summary>
    public virtual void SetActive(bool active) { }
}

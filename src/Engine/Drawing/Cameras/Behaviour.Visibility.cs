namespace Engine;

// Visibility calls these methods when the renderers on this object come into view or leave it, once for each renderer.
public abstract partial class Behaviour
{
    /// <summary>A renderer on this object has come into a camera's view. Called after the frame was drawn.</summary>
    protected virtual void WhenVisible() { }

    /// <summary>
    /// A renderer on this object has left the view of all cameras, or was switched off. Not called when the object is destroyed.
    /// </summary>
    protected virtual void WhenInvisible() { }

    // For Visibility, which can't call protected methods.

    internal void RaiseVisible() => WhenVisible();

    internal void RaiseInvisible() => WhenInvisible();
}

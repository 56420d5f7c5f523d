namespace Engine;

// What a behaviour is told by Visibility about the renderers on its own object.
public abstract partial class Behaviour
{
    /// <summary>A renderer on this object has come into a camera's view. Called after the frame was drawn.</summary>
    protected virtual void WhenVisible() { }

    /// <summary>A renderer on this object has left all views, or was switched off. Not called when the object is destroyed.</summary>
    protected virtual void WhenInvisible() { }

    internal void RaiseVisible() => WhenVisible();

    internal void RaiseInvisible() => WhenInvisible();
}

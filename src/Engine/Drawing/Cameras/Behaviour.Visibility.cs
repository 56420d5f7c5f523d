namespace Engine;

public abstract partial class Behaviour
{
    /// <summary>A renderer on its object has come into a camera's view; told after the frame is drawn.</summary>
    protected virtual void WhenVisible() { }

    /// <summary>A renderer on its object has left all views or was switched off; not told at destruction.</summary>
    protected virtual void WhenInvisible() { }

    internal void RaiseVisible() => WhenVisible();

    internal void RaiseInvisible() => WhenInvisible();
}

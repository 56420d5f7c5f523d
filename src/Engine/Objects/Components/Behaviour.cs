namespace Engine;

/// <summary>The base of game scripts: a component that takes part in every frame while it is active and switched on.</summary>
public abstract partial class Behaviour : SwitchableComponent
{
    /// <summary>The lists of <see cref="FrameHooks"/> that it stands in.</summary>
    internal FrameHook ListedFor { get; set; }

    /// <summary>From <see cref="Start"/> on: whoever is enabled after that is shown again.</summary>
    protected internal bool WasStarted { get; private set; }

    /// <summary>Once, at the start of the frame after it was first enabled: all of its batch are created by then.</summary>
    protected virtual void Start() { }

    protected virtual void Update(float seconds) { }

    /// <summary>After every update, routine and tween of the frame.</summary>
    protected virtual void LateUpdate(float seconds) { }

    /// <summary>The program goes to the background or quits (true), or comes back. No frame runs in between.</summary>
    protected virtual void WhenPaused(bool isPaused) { }

    /// <summary>The program loses the player's attention, or has it again; always told before the pause or its end.</summary>
    protected virtual void WhenFocused(bool hasFocus) { }

    /// <summary>A direct child of its object was added, removed or destroyed.</summary>
    protected virtual void WhenChildrenChanged() { }

    internal void RaiseStart()
    {
        WasStarted = true;
        FrameHooks.Join(this);
        Start();
    }

    internal void RaiseUpdate() => Update(Time.Delta);

    internal void RaiseLateUpdate() => LateUpdate(Time.Delta);

    internal void RaisePaused(bool isPaused) => WhenPaused(isPaused);

    internal void RaiseFocused(bool hasFocus) => WhenFocused(hasFocus);

    internal void RaiseChildrenChanged() => WhenChildrenChanged();

    private protected sealed override void BeforeEnabled() => FrameHooks.Join(this);
}

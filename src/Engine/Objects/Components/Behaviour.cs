namespace Engine;

/// <summary>
/// The base of components with game code. While a behaviour runs, that is while its object is active and the behaviour is enabled,
/// its hooks are called in each frame.
/// </summary>
public abstract partial class Behaviour : SwitchableComponent
{
    // Only classes that override these two get the calls. ComponentKind looks for them.
    internal static readonly (string Name, Type ParameterType) UpdateHook = (nameof(Update), typeof(float));
    internal static readonly (string Name, Type ParameterType) LateUpdateHook = (nameof(LateUpdate), typeof(float));

    /// <summary>The hooks for which <see cref="FrameHooks"/> has this behaviour in its lists.</summary>
    internal FrameHook ListedFor { get; set; }

    /// <summary>
    /// Whether <see cref="Start"/> was called. In <c>WhenEnabled</c>, this tells whether the behaviour is enabled for the first time
    /// or again.
    /// </summary>
    protected internal bool WasStarted { get; private set; }

    /// <summary>
    /// Called once, at the start of the frame after the behaviour was first enabled. By then, all objects that were built or loaded
    /// together with it have been created.
    /// </summary>
    protected virtual void Start() { }

    /// <summary>Called in every frame.</summary>
    /// <param name="seconds">The game time since the last frame.</param>
    protected virtual void Update(float seconds) { }

    /// <summary>Called in every frame, after all updates, routines and tweens.</summary>
    /// <param name="seconds">The game time since the last frame.</param>
    protected virtual void LateUpdate(float seconds) { }

    /// <summary>Called when the program goes to the background or ends, and when it comes back. No frame runs in between.</summary>
    protected virtual void WhenPaused(bool isPaused) { }

    /// <summary>
    /// Called when the player turns to another program, and when they come back. If a pause begins or ends at the same time, this
    /// comes first.
    /// </summary>
    protected virtual void WhenFocused(bool hasFocus) { }

    /// <summary>Called when a direct child of the object was added, removed or destroyed.</summary>
    protected virtual void WhenChildrenChanged() { }

    internal void RaiseStart()
    {
        WasStarted = true;
        FrameHooks.Add(this);
        Start();
    }

    internal void RaiseUpdate() => Update(Time.Delta);

    internal void RaiseLateUpdate() => LateUpdate(Time.Delta);

    internal void RaisePaused(bool isPaused) => WhenPaused(isPaused);

    internal void RaiseFocused(bool hasFocus) => WhenFocused(hasFocus);

    internal void RaiseChildrenChanged() => WhenChildrenChanged();

    private protected sealed override void BeforeEnabled() => FrameHooks.Add(this);
}

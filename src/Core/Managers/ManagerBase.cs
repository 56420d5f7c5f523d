namespace Framework.Core.Managers;

/// <summary>
/// A service of the whole game, such as sound, saving or input. There is one object of each. The <see cref="ManagerRunner"/> calls the
/// methods below for all managers, in their order.
/// </summary>
public abstract class ManagerBase : DataAsset
{
    /// <summary>
    /// The runner that called last. There are two runners for a moment when the game starts over, and both may call the same manager. So
    /// each method below sets this, and each override must call the base method first.
    /// </summary>
    protected ManagerRunner managerRunner = null!;

    /// <summary>One of the numbers in <see cref="ManagerOrder"/>. The manager with the lowest is called first.</summary>
    public abstract int Order { get; }

    public ManagerRunner GetManagerRunner() => managerRunner;

    /// <summary>Called once when the main scene is loaded, before any other component of the scene is created.</summary>
    public virtual void HandleAwake(ManagerRunner runner) => managerRunner = runner;

    /// <summary>Called once, before the first frame. All other managers are awake by then.</summary>
    public virtual void HandleStart(ManagerRunner runner) => managerRunner = runner;

    /// <summary>Called in each frame.</summary>
    public virtual void HandleUpdate(ManagerRunner runner) => managerRunner = runner;

    /// <summary>Called in each frame, when all components have been updated.</summary>
    public virtual void HandleLateUpdate(ManagerRunner runner) => managerRunner = runner;

    /// <summary>Called when the game is about to start over from its first scene.</summary>
    public virtual void HandleReloadGame() { }
}

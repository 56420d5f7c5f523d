namespace Framework.Core.Managers;

/// <summary>One service of the game, which the <see cref="ManagerRunner"/> wakes, starts and drives in its order.</summary>
public abstract class ManagerBase : DataAsset
{
    /// <summary>The runner that last called it. An override of a hook calls the base first.</summary>
    protected ManagerRunner managerRunner = null!;

    /// <summary>Its place in every pass, lowest first; see <see cref="ManagerOrder"/>.</summary>
    public abstract int Order { get; }

    public ManagerRunner GetManagerRunner() => managerRunner;

    /// <summary>Once, while the runner is created: before any other component of the main scene.</summary>
    public virtual void HandleAwake(ManagerRunner runner) => managerRunner = runner;

    /// <summary>Once, before the runner's first frame.</summary>
    public virtual void HandleStart(ManagerRunner runner) => managerRunner = runner;

    public virtual void HandleUpdate(ManagerRunner runner) => managerRunner = runner;

    public virtual void HandleLateUpdate(ManagerRunner runner) => managerRunner = runner;

    /// <summary>The game is about to start over from its first scene.</summary>
    public virtual void HandleReloadGame() { }
}

namespace Framework.Core;

/// <summary>A service of which there is one in the process, whatever scenes come and go.</summary>
public abstract class BaseManager<T> : Behaviour where T : BaseManager<T>
{
    private static T? _instance;

    [NotSaved] public bool IsInitialized;

    /// <summary>What its log lines begin with.</summary>
    protected string Tag = "";

    /// <summary>The first that was created; none before that.</summary>
    public static T? Instance => _instance.OrNone();

    protected override void WhenCreated()
    {
        if (_instance != null) return;
        if (Transform.Parent == null) SurviveSceneLoads(this);
        _instance = (T)this;
    }

    /// <summary>A service calls this first, and sets <see cref="IsInitialized"/> itself when it is done.</summary>
    public virtual void Initialize()
    {
        IsInitialized = false;
        Tag = $"{typeof(T).Name}: ";
        Debug.LogFramework($"Initializing: {typeof(T).Name}");
    }
}

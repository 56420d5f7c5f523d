namespace Framework.Core;

/// <summary>
/// The base of services that exist once in the whole game and stay when scenes are unloaded. They are found by <see cref="Instance"/>.
/// </summary>
/// <typeparam name="T">The service itself.</typeparam>
public abstract class BaseManager<T> : Behaviour where T : BaseManager<T>
{
    private static T? _instance;

    [NotSaved] public bool IsInitialized;

    /// <summary>The service's name, with which its log lines begin. Empty until <see cref="Initialize"/> is called.</summary>
    protected string Tag = "";

    /// <summary>The only service of this type. Null if there is none. If several are created, the first one counts.</summary>
    public static T? Instance => _instance.OrNone();

    protected override void WhenCreated()
    {
        if (_instance != null) return; // this one runs too, unless its class asks whether it is the Instance
        if (Transform.Parent == null) SurviveSceneLoads(this);
        _instance = (T)this;
    }

    /// <summary>
    /// Prepares the service. A service that needs this calls it itself. An override calls this method first, and sets
    /// <see cref="IsInitialized"/> when the service is ready.
    /// </summary>
    public virtual void Initialize()
    {
        IsInitialized = false;
        Tag = $"{typeof(T).Name}: ";
        Debug.LogFramework($"Initializing: {typeof(T).Name}");
    }
}

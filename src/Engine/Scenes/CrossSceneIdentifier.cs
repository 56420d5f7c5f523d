namespace Engine;

/// <summary>Gives its object an identity that survives saving, so that another scene can refer to it.</summary>
public class CrossSceneIdentifier : Behaviour, ISaveCallbacks
{
    private static readonly Dictionary<Guid, CrossSceneIdentifier> _registered = [];

    [Saved] protected byte[]? serializedGuid;

    /// <summary>Content sets it; one that has none, or whose identity a live one holds, takes a new one when created.</summary>
    public Guid Guid
    {
        get => CrossSceneReference.ToGuid(serializedGuid);
        set
        {
            Unregister();
            serializedGuid = value.ToByteArray();
            if (WasCreated) Register();
        }
    }

    /// <summary>An identity that is the same in every run, for content to give. Saves hold these, so it never changes.</summary>
    public static Guid IdentityOf(string name) => new(NameHash.Of(name).AsSpan(0, 16));

    public virtual void BeforeSave() { }

    public virtual void AfterLoad() { }

    internal static GameObject? Find(Guid guid) => _registered.GetValueOrDefault(guid).OrNone()?.GameObject;

    protected override void WhenCreated() => Register();

    protected override void WhenDestroyed() => Unregister();

    private void Register()
    {
        if (Guid == Guid.Empty || (Find(Guid) is { } holder && holder != GameObject))
            serializedGuid = Guid.NewGuid().ToByteArray();
        _registered[Guid] = this;
    }

    private void Unregister()
    {
        if (_registered.GetValueOrDefault(Guid) == this) _registered.Remove(Guid);
    }

    [WhenGameEnds]
    private static void Reset() => _registered.Clear();
}

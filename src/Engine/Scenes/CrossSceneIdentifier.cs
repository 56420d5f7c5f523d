namespace Engine;

/// <summary>
/// Gives its object an identity that is saved with it. With this, a <see cref="CrossSceneReference"/> can refer to the object from
/// another scene.
/// </summary>
public class CrossSceneIdentifier : Behaviour, ISaveCallbacks
{
    private const int GUID_BYTES = 16;

    private static readonly Dictionary<Guid, CrossSceneIdentifier> _registered = [];

    [Saved] protected byte[]? serializedGuid; // the identity in the form in which it is saved

    /// <summary>
    /// The identity. If it is empty when this component is created, or if another live object has it already, this component gets a new,
    /// random one. So references to a copied object still lead to the original.
    /// </summary>
    public Guid Guid
    {
        get => CrossSceneReference.ToGuid(serializedGuid);
        set
        {
            Unregister();
            serializedGuid = value.ToByteArray();
            if (WasCreated) Register(); // otherwise WhenCreated will
        }
    }

    /// <summary>
    /// Returns an identity for content to use, which is always the same for the same name. Saves contain these identities, so the
    /// way in which they are computed must never change.
    /// </summary>
    public static Guid IdentityOf(string name) => new(NameHash.Of(name).AsSpan(0, GUID_BYTES));

    // The callbacks do nothing, but the save format says that this class has them.

    public virtual void BeforeSave() { }

    public virtual void AfterLoad() { }

    /// <summary>Returns the live object with that identity, or null.</summary>
    internal static GameObject? Find(Guid guid) => _registered.GetValueOrDefault(guid).OrNone()?.GameObject;

    protected override void WhenCreated() => Register();

    protected override void WhenDestroyed() => Unregister();

    private void Register()
    {
        bool isTaken = Find(Guid) is { } holder && holder != GameObject;
        if (Guid == Guid.Empty || isTaken) serializedGuid = Guid.NewGuid().ToByteArray();
        _registered[Guid] = this;
    }

    private void Unregister()
    {
        if (_registered.GetValueOrDefault(Guid) == this) _registered.Remove(Guid);
    }

    [WhenGameEnds]
    private static void Reset() => _registered.Clear();
}

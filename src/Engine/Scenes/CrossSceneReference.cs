namespace Engine;

/// <summary>
/// Refers to an object in another scene, which may not be loaded yet. The object is found by the identity that its
/// <see cref="CrossSceneIdentifier"/> gives it.
/// </summary>
[SavedWord(13, 0x695242A2)]
public class CrossSceneReference : ISaveCallbacks
{
    private const int GUID_BYTES = 16;

    public byte[]? serializedGuid = new byte[GUID_BYTES];

    public CrossSceneReference() { }

    public CrossSceneReference(Guid guid) => serializedGuid = guid.ToByteArray();

    public Guid Guid => ToGuid(serializedGuid);

    /// <summary>The object, or null while its scene is not loaded.</summary>
    public GameObject? GameObject => CrossSceneIdentifier.Find(Guid);

    public void BeforeSave() { }

    /// <summary>Replaces saved bytes that are no identity by the empty one.</summary>
    public void AfterLoad() => serializedGuid = Guid.ToByteArray();

    /// <summary>Returns the empty identity if the bytes are null or have another length than an identity.</summary>
    internal static Guid ToGuid(byte[]? bytes) => bytes is { Length: GUID_BYTES } ? new Guid(bytes) : Guid.Empty;
}

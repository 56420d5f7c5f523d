namespace Engine;

/// <summary>Refers to the object with a <see cref="CrossSceneIdentifier"/>, in whichever loaded scene it lies.</summary>
[SavedWord(13, 0x695242A2)]
public class CrossSceneReference : ISaveCallbacks
{
    private const int GUID_BYTES = 16;

    public byte[]? serializedGuid = new byte[GUID_BYTES];

    public CrossSceneReference() { }

    public CrossSceneReference(Guid guid) => serializedGuid = guid.ToByteArray();

    public Guid Guid => ToGuid(serializedGuid);

    /// <summary>The object as things stand now; none while its scene is not loaded.</summary>
    public GameObject? GameObject => CrossSceneIdentifier.Find(Guid);

    public void BeforeSave() { }

    /// <summary>Bytes of another length are no identity.</summary>
    public void AfterLoad() => serializedGuid = Guid.ToByteArray();

    internal static Guid ToGuid(byte[]? bytes) => bytes is { Length: GUID_BYTES } ? new Guid(bytes) : Guid.Empty;
}

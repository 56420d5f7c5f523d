using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>Lets its object be found by an identifier that survives saving.</summary>
[Saved]
public class StaticReference : Behaviour, ISaveCallbacks
{
    private const int GUID_BYTES = 16;

    private static readonly Dictionary<Guid, StaticReference> references = [];

    [NotSaved] public Guid guid;
    public byte[]? serializedGuid;

    public static bool Find(Guid guid, [NotNullWhen(true)] out StaticReference? result) =>
        references.TryGetValue(guid, out result);

    protected override void WhenCreated()
    {
        if (references.ContainsKey(guid))
        {
            Debug.LogError(
                $"StaticReference already contains a reference with the key of <b>{Name}</b>. It will be overvritten!");
        }
        references[guid] = this;
    }

    protected override void WhenDestroyed()
    {
        if (references.Remove(guid)) return;
        Debug.LogError(
            $"StaticReference doesn't contain a reference with the key of <b>{Name}</b>. Still someone tries to unassign it!");
    }

    public void BeforeSave()
    {
        if (guid != Guid.Empty) serializedGuid = guid.ToByteArray();
    }

    public void AfterLoad()
    {
        if (serializedGuid is { Length: GUID_BYTES }) guid = new Guid(serializedGuid);
    }
}

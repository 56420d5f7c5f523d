using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>
/// Gives its object an identifier, by which code can still find the object after a load. No place of the game uses this, but the save
/// format has it.
/// </summary>
/// <remarks>Each object needs an identifier of its own. If two have the same, only the later one is found.</remarks>
[Saved]
public class StaticReference : Behaviour, ISaveCallbacks
{
    private const int GUID_BYTES = 16;

    private static readonly Dictionary<Guid, StaticReference> _references = []; // the loaded ones, by their identifiers

    [NotSaved] public Guid guid;
    public byte[]? serializedGuid; // the same identifier in the form in which it is saved

    /// <summary>Finds a loaded object, and returns whether there is one with that identifier.</summary>
    public static bool Find(Guid guid, [NotNullWhen(true)] out StaticReference? result) =>
        _references.TryGetValue(guid, out result);

    protected override void WhenCreated()
    {
        if (_references.ContainsKey(guid))
        {
            Debug.LogError(
                $"StaticReference already contains a reference with the key of <b>{Name}</b>. It will be overvritten!");
        }
        _references[guid] = this;
    }

    protected override void WhenDestroyed()
    {
        if (_references.Remove(guid)) return;
        Debug.LogError(
            $"StaticReference doesn't contain a reference with the key of <b>{Name}</b>. Still someone tries to unassign it!");
    }

    public void BeforeSave()
    {
        if (guid != Guid.Empty) serializedGuid = guid.ToByteArray();
    }

    // Comes before WhenCreated, which needs the identifier.
    public void AfterLoad()
    {
        if (serializedGuid is { Length: GUID_BYTES }) guid = new Guid(serializedGuid);
    }
}

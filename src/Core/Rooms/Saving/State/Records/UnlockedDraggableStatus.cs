namespace Framework.Core;

/// <summary>Records that a thing was bought in the pretend shop, in which game, and whether it was delivered.</summary>
public class UnlockedDraggableStatus(string bundleId, string keyTag, bool delivered)
{
    public string bundleId = bundleId;
    public string keyTag = keyTag;
    public bool delivered = delivered;

    public UnlockedDraggableStatus() : this("", "", false) { }
}

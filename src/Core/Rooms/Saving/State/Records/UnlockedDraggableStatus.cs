namespace Framework.Core;

/// <summary>A thing bought in the pretend shop.</summary>
public class UnlockedDraggableStatus(string bundleId, string keyTag, bool delivered)
{
    public string bundleId = bundleId;
    public string keyTag = keyTag;
    public bool delivered = delivered;

    public UnlockedDraggableStatus() : this("", "", false) { }
}

namespace Framework.Core;

/// <summary>All that comes into this thing shows only inside its masks: hair of any width stays within the walls.</summary>
[Saved]
public class CutToMasks : Behaviour
{
    protected override void WhenEnabled() => GetComponent<SortingGroup>()?.IsCutToMasks = true;
}

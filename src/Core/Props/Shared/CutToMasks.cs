namespace Framework.Core;

/// <summary>
/// Shows whatever is put into its object only within the object's masks. So the wide hair of somebody in a tent doesn't stick out through
/// the walls.
/// </summary>
[Saved]
public class CutToMasks : Behaviour
{
    protected override void WhenEnabled() => GetComponent<SortingGroup>()?.ShowsOnlyInMasks = true;
}

namespace Framework.Extensions;

/// <summary>
/// Hides objects, its targets, while any of its members is shown. For example, the target is somebody's hair, and the members are the hood
/// and the scarf that they wear. <see cref="HidingGroupMember"/> makes things members.
/// </summary>
[Saved]
public class HidingGroup : Behaviour
{
    public GameObject[]? targets; // what the group hides; by default its own object
    public List<Transform> members = []; // while one of these is active, the targets are hidden
    public bool autoDestroy = true; // the group ends with its last member

    private bool _hasEnded; // the component was destroyed, but GetComponents finds it until the end of the frame

    /// <summary>Adds a member to the group that hides an object. If there is no such group, it is made.</summary>
    /// <param name="groupTarget">What the group hides.</param>
    /// <param name="memberTarget">The new member.</param>
    public static HidingGroup AddTransformToHidingGroup(Transform groupTarget, Transform memberTarget)
    {
        HidingGroup? group = groupTarget.GetComponents<HidingGroup>().Find(found => !found._hasEnded);
        if (group is null)
        {
            group = groupTarget.GameObject.AddComponent<HidingGroup>();
            group.TargetItselfByDefault(); // WhenCreated does this too, but doesn't run on an inactive object
        }
        group.Add(memberTarget);
        return group;
    }

    protected override void WhenCreated() => TargetItselfByDefault();

    public void Add(Transform member)
    {
        if (!members.Contains(member)) members.Add(member);
        Refresh();
    }

    public void Remove(Transform member)
    {
        members.Remove(member);
        Refresh();
    }

    /// <summary>Removes all members and targets. What is hidden stays hidden.</summary>
    public void RemoveAll()
    {
        members.Clear();
        targets = null;
        Refresh();
    }

    /// <summary>Hides or shows the targets, as the members are shown or hidden now.</summary>
    public void Refresh()
    {
        members.RemoveAll(member => member == null);
        bool isVisible = !members.Exists(member => member.GameObject.IsActiveSelf);
        foreach (GameObject target in targets ?? []) target.OrNone()?.IsActiveSelf = isVisible;
        if (members.Count > 0 || !autoDestroy) return;
        targets = null;
        _hasEnded = true;
        Destroy(this);
    }

    private void TargetItselfByDefault()
    {
        if (targets is not { Length: > 0 }) targets = [GameObject];
    }
}

namespace Framework.Extensions;

/// <summary>
/// Hides objects, its targets, while any of its members is shown. For example, the target is somebody's hair, and the members are the hood
/// and the scarf that they wear. <see cref="HidingGroupMember"/> makes things members. The group doesn't notice by itself that a member is
/// shown or hidden: whoever does that calls <see cref="Refresh"/>.
/// </summary>
[Saved]
public class HidingGroup : Behaviour
{
    public GameObject[]? targets; // what the group hides; by default its own object
    public List<Transform> members = []; // while one of these is active, the targets are hidden; changed through Add and Remove
    public bool autoDestroy = true; // the group ends with its last member

    private bool _hasEnded; // the component was destroyed, but GetComponents finds it until the end of the frame

    /// <summary>Hides an object while another is shown. The object gets a group, unless it has one already.</summary>
    /// <param name="groupTarget">The object that is hidden.</param>
    /// <param name="memberTarget">The object that hides it, and becomes a member of the group.</param>
    /// <returns>The group.</returns>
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

    /// <summary>
    /// Removes all members and targets, by which the group ends if it has <see cref="autoDestroy"/>. What is hidden stays hidden, for the
    /// caller to show.
    /// </summary>
    public void RemoveAll()
    {
        members.Clear();
        targets = null;
        Refresh();
    }

    /// <summary>Hides the targets if a member is shown, and shows them if none is. Without members, the group ends.</summary>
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

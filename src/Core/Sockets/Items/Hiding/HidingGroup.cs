namespace Framework.Extensions;

/// <summary>Keeps hair hidden for as long as any hood or scarf covers it that is not out of sight itself.</summary>
[Saved]
public class HidingGroup : Behaviour
{
    public GameObject[]? targets; // by default its own object
    public List<Transform> members = [];
    public bool autoDestroy = true;

    private bool _isSpent; // destroyed, but to be found until the frame ends

    /// <summary>Hides the first for as long as the second is a member of the group that is returned.</summary>
    public static HidingGroup AddTransformToHidingGroup(Transform groupTarget, Transform memberTarget)
    {
        HidingGroup? group = groupTarget.GetComponents<HidingGroup>().Find(found => !found._isSpent);
        if (group is null)
        {
            group = groupTarget.GameObject.AddComponent<HidingGroup>();
            group.TargetItselfByDefault(); // on an inactive object no hook runs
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

    /// <summary>What is hidden stays hidden.</summary>
    public void RemoveAll()
    {
        members.Clear();
        targets = null;
        Refresh();
    }

    public void Refresh()
    {
        members.RemoveAll(member => member == null);
        bool isVisible = !members.Exists(member => member.GameObject.IsActiveSelf);
        foreach (GameObject target in targets ?? []) target.OrNone()?.IsActiveSelf = isVisible;
        if (members.Count > 0 || !autoDestroy) return;
        targets = null;
        _isSpent = true;
        Destroy(this);
    }

    private void TargetItselfByDefault()
    {
        if (targets is not { Length: > 0 }) targets = [GameObject];
    }
}

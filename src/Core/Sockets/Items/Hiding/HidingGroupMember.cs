namespace Framework.Extensions;

/// <summary>A hood that hides the hair near the socket that it is in.</summary>
[Saved]
public class HidingGroupMember : Behaviour
{
    public List<HidingGroup> hidingGroups = [];
    public SelectParent parent; // whose children are hidden
    public string? byName; // NthParent: which of the ancestor's children
    public int nth;
    public bool sensitiveSearch;
    public string[]? hideNames; // parts of names; none means any

    [NotSaved] public Type[]? hideTypes; // components; none means any

    private SocketHandlerBase? socketHandler;

    /// <summary>The socket's parent, the children of one of its ancestors, or the socket.</summary>
    public enum SelectParent { CurrentParent = 0, NthParent = 1, Self = 2 }

    public static HidingGroupMember Apply(GameObject go, SelectParent parent, Type[]? hideTypes, string[]? hideNames)
    {
        HidingGroupMember member = go.AddComponent<HidingGroupMember>();
        member.parent = parent;
        member.hideTypes = hideTypes;
        member.hideNames = hideNames;
        return member;
    }

    protected override void WhenCreated()
    {
        // A copy of a worn thing is in none of the groups that it names; leaving them changes nothing.
        hidingGroups ??= [];
        socketHandler = GetComponent<SocketHandlerBase>();
        socketHandler?.onReceivedBySocket += OnReceivedBySocket;
        socketHandler?.onRemovedFromSocket += OnRemovedFromSocket;
    }

    // In bed a hood is out of sight, and the sleeper would be bald.
    protected override void WhenEnabled() => RefreshGroups();

    protected override void WhenDisabled() => RefreshGroups();

    protected override void WhenDestroyed()
    {
        OnRemovedFromSocket(null);
        socketHandler?.onReceivedBySocket -= OnReceivedBySocket;
        socketHandler?.onRemovedFromSocket -= OnRemovedFromSocket;
    }

    public Transform[] GetTarget(Transform origin) => parent switch
    {
        SelectParent.Self => [origin],
        SelectParent.NthParent => origin.GetNthParent(nth) is { } ancestor ? [.. ancestor.Children.Where(IsNamed)] : [],
        _ => origin.Parent is { } above ? [above] : [],
    };

    public void OnReceivedBySocket(Socket socket)
    {
        foreach (Transform child in GetTarget(socket.Transform).SelectMany(target => target.Children).Where(Hides).ToList())
            hidingGroups.Add(HidingGroup.AddTransformToHidingGroup(child, Transform));
    }

    public void OnRemovedFromSocket(Socket? socket)
    {
        foreach (HidingGroup group in hidingGroups) group.OrNone()?.Remove(Transform);
        hidingGroups.Clear();
    }

    private void RefreshGroups()
    {
        foreach (HidingGroup group in hidingGroups) group.OrNone()?.Refresh();
    }

    private bool IsNamed(Transform child) => string.IsNullOrEmpty(byName) || (sensitiveSearch
        ? child.Name == byName || child.Name.ToLowerInvariant().Contains(byName)
        : child.Name.Contains(byName, StringComparison.OrdinalIgnoreCase));

    // Never itself or what it sits in: no finger could take it off again.
    private bool Hides(Transform child) => !Transform.IsChildOf(child)
        && (hideTypes is not { Length: > 0 } || hideTypes.Any(type => child.GetComponent(type) is not null))
        && (hideNames is not { Length: > 0 }
            || hideNames.Any(part => child.Name.Contains(part, StringComparison.OrdinalIgnoreCase)));
}

namespace Framework.Extensions;

/// <summary>
/// Makes a thing hide objects near the socket that it is in, as a hood on somebody's head hides their hair. It becomes a member of the
/// <see cref="HidingGroup"/> of each object, so that the hair stays hidden until the last such thing is taken off.
/// </summary>
[Saved]
public class HidingGroupMember : Behaviour
{
    public List<HidingGroup> hidingGroups = []; // the groups that this thing is in now

    // Which objects are searched: their children are what the thing hides.
    public SelectParent parent;
    public string? byName; // for NthParent: only children of the ancestor with this in their name are searched; if empty, all are
    public int nth; // for NthParent: how many levels above the socket the ancestor is
    public bool sensitiveSearch; // upper and lower case matter in "byName"

    // Which children of these objects are hidden. If one of the lists is empty, it doesn't matter.
    public string[]? hideNames; // children with one of these in their name
    [NotSaved] public Type[]? hideTypes; // children with one of these components

    private SocketHandlerBase? socketHandler;

    /// <summary>The searched objects: the socket's parent, the children of an ancestor of the socket, or the socket itself.</summary>
    public enum SelectParent { CurrentParent = 0, NthParent = 1, Self = 2 }

    /// <summary>Makes a thing hide objects near each socket that it comes into.</summary>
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
        hidingGroups ??= []; // a save may hold null
        socketHandler = GetComponent<SocketHandlerBase>();
        socketHandler?.onReceivedBySocket += OnReceivedBySocket;
        socketHandler?.onRemovedFromSocket += OnRemovedFromSocket;
    }

    // A hood may be hidden while somebody wears it, as in bed. Their hair must then be shown, or they would be bald.
    protected override void WhenEnabled() => RefreshGroups();

    protected override void WhenDisabled() => RefreshGroups();

    protected override void WhenDestroyed()
    {
        OnRemovedFromSocket(null);
        socketHandler?.onReceivedBySocket -= OnReceivedBySocket;
        socketHandler?.onRemovedFromSocket -= OnRemovedFromSocket;
    }

    /// <summary>Finds the objects that are searched for children to hide.</summary>
    /// <param name="origin">The socket.</param>
    public Transform[] GetTarget(Transform origin) => parent switch
    {
        SelectParent.Self => [origin],
        SelectParent.NthParent => origin.GetNthParent(nth) is { } ancestor ? [.. ancestor.Children.Where(IsNamed)] : [],
        _ => origin.Parent is { } above ? [above] : [],
    };

    /// <summary>Hides what the thing hides near a socket.</summary>
    public void OnReceivedBySocket(Socket socket)
    {
        foreach (Transform child in GetTarget(socket.Transform).SelectMany(target => target.Children).Where(Hides).ToList())
            hidingGroups.Add(HidingGroup.AddTransformToHidingGroup(child, Transform));
    }

    /// <summary>Shows again what the thing has hidden, unless another thing hides it too.</summary>
    public void OnRemovedFromSocket(Socket? socket)
    {
        foreach (HidingGroup group in hidingGroups) group.OrNone()?.Remove(Transform);
        hidingGroups.Clear();
    }

    private void RefreshGroups()
    {
        foreach (HidingGroup group in hidingGroups) group.OrNone()?.Refresh();
    }

    /// <summary>Returns whether a child of the ancestor has the name in <see cref="byName"/>.</summary>
    private bool IsNamed(Transform child)
    {
        if (string.IsNullOrEmpty(byName)) return true;
        return sensitiveSearch
            ? child.Name == byName || child.Name.ToLowerInvariant().Contains(byName) // a part of the name must be given in lower case
            : child.Name.Contains(byName, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>Returns whether the thing hides a child of a searched object.</summary>
    private bool Hides(Transform child)
    {
        if (Transform.IsChildOf(child)) return false; // the thing would hide itself, and no finger could take it off again
        if (hideTypes is { Length: > 0 } && !hideTypes.Any(type => child.GetComponent(type) is not null)) return false;
        return hideNames is not { Length: > 0 }
            || hideNames.Any(part => child.Name.Contains(part, StringComparison.OrdinalIgnoreCase));
    }
}

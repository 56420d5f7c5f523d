namespace Framework.Extensions;

/// <summary>
/// Makes a thing hide objects near the socket that it is in, as a hood on somebody's head hides their hair. The thing becomes a member of
/// the <see cref="HidingGroup"/> of each object, so that the hair stays hidden until the last such thing is taken off.
/// </summary>
[Saved]
public class HidingGroupMember : Behaviour
{
    public List<HidingGroup> hidingGroups = []; // the groups that this thing is in now

    // What the thing hides is found in two steps. A hood, for example, is in a socket on a head: the head is searched, and those of its
    // children are hidden that have "hair" in their names.
    //
    // First, which objects are searched. By default, this is the socket's parent.
    public SelectParent parent;
    public string? byName; // for NthParent: the name of the object that is searched, as IsNamed compares it; if empty, all are
    public int nth; // for NthParent: how many levels above the socket the ancestor is
    public bool sensitiveSearch; // for byName: see IsNamed

    // Second, which children of these objects are hidden. A child must fit both lists, and any child fits an empty one.
    public string[]? hideNames; // parts of names, in capitals or not
    [NotSaved] public Type[]? hideTypes; // types of components; this list is empty after a load, unless somebody sets it again

    private SocketHandlerBase? _handler;

    /// <summary>Which objects are searched for children to hide.</summary>
    public enum SelectParent
    {
        /// <summary>The parent of the socket.</summary>
        CurrentParent = 0,

        /// <summary>The children of an ancestor of the socket: those whose names fit <see cref="byName"/>.</summary>
        NthParent = 1,

        /// <summary>The socket itself.</summary>
        Self = 2,
    }

    /// <summary>Makes a thing hide objects near each socket that it comes into.</summary>
    /// <param name="go">The thing.</param>
    /// <param name="parent">The objects of which children are hidden.</param>
    /// <param name="hideTypes">Only children with one of these components are hidden. If null, this doesn't matter.</param>
    /// <param name="hideNames">Only children with one of these texts in their name are hidden. If null, this doesn't matter.</param>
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
        _handler = GetComponent<SocketHandlerBase>();
        _handler?.onReceivedBySocket += OnReceivedBySocket;
        _handler?.onRemovedFromSocket += OnRemovedFromSocket;
    }

    // A hood may be hidden while somebody wears it, as in bed. Their hair must then be shown, or they would be bald.
    protected override void WhenEnabled() => RefreshGroups();

    protected override void WhenDisabled() => RefreshGroups();

    protected override void WhenDestroyed()
    {
        LeaveGroups();
        _handler?.onReceivedBySocket -= OnReceivedBySocket;
        _handler?.onRemovedFromSocket -= OnRemovedFromSocket;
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
        List<Transform> hidden = [.. GetTarget(socket.Transform).SelectMany(searched => searched.Children).Where(Hides)];
        foreach (Transform child in hidden) hidingGroups.Add(HidingGroup.AddTransformToHidingGroup(child, Transform));
    }

    /// <summary>Shows again what the thing has hidden, unless another thing hides it too.</summary>
    /// <param name="socket">Doesn't matter, and may be null.</param>
    public void OnRemovedFromSocket(Socket? socket) => LeaveGroups();

    private void LeaveGroups()
    {
        foreach (HidingGroup group in hidingGroups) group.OrNone()?.Remove(Transform);
        hidingGroups.Clear();
    }

    private void RefreshGroups()
    {
        foreach (HidingGroup group in hidingGroups) group.OrNone()?.Refresh();
    }

    /// <summary>Returns whether an object has <see cref="byName"/> in its name. If that is empty, any object does.</summary>
    private bool IsNamed(Transform searched)
    {
        if (string.IsNullOrEmpty(byName)) return true;
        if (!sensitiveSearch) return searched.Name.Contains(byName, StringComparison.OrdinalIgnoreCase);

        // Here, only a whole name may be given with capitals. A part of a name must be given in lower case.
        bool isWholeName = searched.Name == byName;
        return isWholeName || searched.Name.ToLowerInvariant().Contains(byName);
    }

    /// <summary>Returns whether the thing hides a child of a searched object.</summary>
    private bool Hides(Transform child)
    {
        if (Transform.IsChildOf(child)) return false; // the thing would hide itself, and no finger could take it off again
        bool hasType = hideTypes is not { Length: > 0 } || hideTypes.Any(type => child.GetComponent(type) is not null);
        bool hasName = hideNames is not { Length: > 0 }
            || hideNames.Any(part => child.Name.Contains(part, StringComparison.OrdinalIgnoreCase));
        return hasType && hasName;
    }
}

namespace Framework.Extensions;

/// <summary>Hides objects near a socket for as long as the thing is in it, as a hood hides the hair.</summary>
[Saved]
public class HidingGroupMember : Behaviour
{
    public List<HidingGroup> hidingGroups = []; // those that hide something for this thing now
    public SelectParent parent; // the objects whose children are hidden
    public string? byName; // for NthParent: the name of the ancestor's children or a part of it; if there is none, all children count
    public int nth; // for NthParent: how many levels above the socket the ancestor is
    public bool sensitiveSearch; // the name above must be the whole name, or a part of it in lower case
    public string[]? hideNames; // only children with one of these in their names are hidden; if there are none, all are

    [NotSaved] public Type[]? hideTypes; // only children with one of these components are hidden; if there are none, all are

    private SocketHandlerBase? socketHandler;

    /// <summary>The socket's parent, the children of one of its ancestors, or the socket itself.</summary>
    public enum SelectParent { CurrentParent = 0, NthParent = 1, Self = 2 }

    /// <summary>Makes a thing hide objects near a socket.</summary>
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

    // A hood may be hidden while it is worn, as in bed. The hair is then shown, or the sleeper would be bald.
    protected override void WhenEnabled() => RefreshGroups();

    protected override void WhenDisabled() => RefreshGroups();

    protected override void WhenDestroyed()
    {
        OnRemovedFromSocket(null);
        socketHandler?.onReceivedBySocket -= OnReceivedBySocket;
        socketHandler?.onRemovedFromSocket -= OnRemovedFromSocket;
    }

    /// <summary>Finds the objects whose children are hidden.</summary>
    /// <param name="origin">The socket.</param>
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

    private bool Hides(Transform child)
    {
        if (Transform.IsChildOf(child)) return false; // the thing would hide itself, and no finger could take it off again
        if (hideTypes is { Length: > 0 } && !hideTypes.Any(type => child.GetComponent(type) is not null)) return false;
        return hideNames is not { Length: > 0 }
            || hideNames.Any(part => child.Name.Contains(part, StringComparison.OrdinalIgnoreCase));
    }
}

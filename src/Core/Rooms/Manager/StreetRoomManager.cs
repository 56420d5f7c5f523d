namespace Framework.Core.Managers;

/// <summary>The street's place among the managers; it has nothing to do so far.</summary>
[Manager(isUnique: false)]
public class StreetRoomManager : ManagerBase
{
    public override int Order => 150; // and not STREET_MANAGER, which nobody has
}

namespace Framework.Core.Managers;

/// <summary>
/// A manager for the street that does nothing. It stays because the names of its type and its asset are part of the save format.
/// </summary>
[Manager(isUnique: false)]
public class StreetRoomManager : ManagerBase
{
    public override int Order => 150; // any number would do; ManagerOrder.STREET_MANAGER isn't used
}

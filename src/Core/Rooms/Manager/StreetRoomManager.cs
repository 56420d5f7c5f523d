namespace Framework.Core.Managers;

/// <summary>A manager for the street. It has nothing to do.</summary>
[Manager(isUnique: false)]
public class StreetRoomManager : ManagerBase
{
    public override int Order => 150; // no manager has the order ManagerOrder.STREET_MANAGER
}

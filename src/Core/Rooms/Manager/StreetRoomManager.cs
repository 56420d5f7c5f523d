namespace Framework.Core.Managers;

/// <summary>
/// Does nothing. This type and its asset only exist because saves contain their names.
/// </summary>
[Manager(isUnique: false)]
public class StreetRoomManager : ManagerBase
{
    public override int Order => 150; // where it stands among the managers doesn't matter
}

namespace Framework.Extensions;

/// <summary>
/// Shows a glove that is put on one hand on the other hand too. In contrast to its base class, it only looks for sockets on the same
/// person, and not on others whom they carry.
/// </summary>
[Saved]
public class Gloves : DraggableTwins
{
    /// <summary>Returns whether a socket belongs to a person, and not to somebody whom they carry.</summary>
    public bool IsSocketFromParentCharacter(Socket socket, CharacterBase person) =>
        socket.GetComponentAbove<CharacterBase>(includeInactive: true) is { } owner && owner == person;

    protected override void FindSocketAndInstantiate(Socket socket)
    {
        if (FindSearchRoot(socket) is not { } searchRoot) return;
        DestroyClones(silent: true); // even if nobody wears the glove now
        if (GetComponentAbove<CharacterBase>(includeInactive: true) is not { } wearer)
        {
            Debug.LogWarning("You should use the Gloves script only on gloves which are used on characters", GameObject);
            return;
        }
        List<Socket> near = searchRoot.GetComponentsBelow<Socket>(includeInactive: true);
        MakeTwins(socket, near.Where(found => IsSocketFromParentCharacter(found, wearer)));
    }
}

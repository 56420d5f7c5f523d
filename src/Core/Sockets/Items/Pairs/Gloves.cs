namespace Framework.Extensions;

/// <summary>Shows a glove that is put on one hand on the other hand of the same person as well.</summary>
[Saved]
public class Gloves : DraggableTwins
{
    public bool IsSocketFromParentCharacter(Socket foundSocket, CharacterBase parentCharacter) =>
        foundSocket.GetComponentAbove<CharacterBase>(includeInactive: true) is { } owner && owner == parentCharacter;

    protected override void FindSocketAndInstantiate(Socket socket)
    {
        if (FindSearchRoot(socket) is not { } root) return;
        DestroyClones(silent: true);
        if (GetComponentAbove<CharacterBase>(includeInactive: true) is not { } wearer)
        {
            Debug.LogWarning("You should use the Gloves script only on gloves which are used on characters", GameObject);
            return;
        }
        List<Socket> near = root.GetComponentsBelow<Socket>(includeInactive: true);
        MakeTwins(socket, near.Where(found => IsSocketFromParentCharacter(found, wearer)));
    }
}

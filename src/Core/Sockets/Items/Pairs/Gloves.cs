namespace Framework.Extensions;

/// <summary>A glove put on one hand shows on the other hand too, and on nobody else's.</summary>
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

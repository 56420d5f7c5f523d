namespace Framework.Extensions;

/// <summary>Takes things away that become part of something else, such as the ingredients of a dish.</summary>
internal static class UsingUp
{
    /// <summary>
    /// Removes a thing that has become part of something else. After a while it comes back to where it belongs, unless it is a copy.
    /// </summary>
    /// <param name="scaleDown">Whether the thing shrinks before it vanishes.</param>
    public static void UseUp(this Draggable thing, bool scaleDown = false)
    {
        // First out of whatever holds it: a thing that is destroyed together with its holder couldn't come back.
        thing.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);
        if (thing.HasParent()) thing.SetParent(thing.Transform.Root);
        thing.DestroyMe(forever: false, scaleDown, deactivate: true);
    }
}

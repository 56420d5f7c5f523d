namespace Framework.Extensions;

internal static class UsedUp
{
    /// <summary>
    /// Removes a thing that has become part of something else, such as an ingredient. After a while it comes back to where it belongs,
    /// unless it is a copy.
    /// </summary>
    /// <param name="scaleDown">Whether the thing shrinks before it vanishes.</param>
    public static void UseUp(this Draggable ingredient, bool scaleDown = false)
    {
        // First out of whatever holds it: if its holder were destroyed, the thing could not come back.
        ingredient.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);
        if (ingredient.HasParent()) ingredient.SetParent(ingredient.Transform.Root);
        ingredient.DestroyMe(forever: false, scaleDown, deactivate: true);
    }
}

namespace Framework.Extensions;

internal static class UsedUp
{
    /// <summary>
    /// An ingredient has become part of something else: it goes, and grows back at home unless it is a copy. First it leaves
    /// whatever holds it, or it would be gone for good with that.
    /// </summary>
    /// <param name="scaleDown">One sees it shrink.</param>
    public static void UseUp(this Draggable ingredient, bool scaleDown = false)
    {
        ingredient.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);
        if (ingredient.HasParent()) ingredient.SetParent(ingredient.Transform.Root);
        ingredient.DestroyMe(forever: false, scaleDown, deactivate: true);
    }
}

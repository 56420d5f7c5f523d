namespace Framework.Custom;

/// <summary>A hook or a net that takes a fish out of the water as soon as the fish touches it, if the fish likes the bait.</summary>
[Saved]
public class FishHook : Behaviour
{
    /// <summary>Catches a fish. A trigger around the hook calls this through a saved event.</summary>
    public void Catch(Transform fish)
    {
        if (!Biting.Likes(fish, this)) return;
        if (GetComponent<Socket>() is not { IsFull: false } hook) return;
        if (fish.GetComponent<DraggableSocketHandler>() is not { CurrentSocket: { } water } handler) return;

        bool hasLeftWater = handler.DiscardFromCurrentSocket(drop: false);
        if (!hasLeftWater) return;
        bool isCaught = hook.TryToReceive(handler);
        if (!isCaught) water.TryToReceive(handler);
    }
}

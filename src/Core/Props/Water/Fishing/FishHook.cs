namespace Framework.Custom;

/// <summary>Takes a fish that touches it out of the water, if it likes the bait.</summary>
[Saved]
public class FishHook : Behaviour
{
    /// <summary>For the trigger beside it.</summary>
    public void Catch(Transform fish)
    {
        if (!Biting.Likes(fish, this) || GetComponent<Socket>() is not { IsFull: false } hook) return;
        if (fish.GetComponent<DraggableSocketHandler>() is not { CurrentSocket: { } water } handler) return;
        if (handler.DiscardFromCurrentSocket(drop: false) && !hook.TryToReceive(handler)) water.TryToReceive(handler);
    }
}

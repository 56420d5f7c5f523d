using Framework.Actions;

namespace Framework.Custom;

// What it grabs, and how it tells.
public partial class ClawMachine
{
    private const float FALLS_FOR = 0.5f; // seconds

    private Routine? _carrying;
    private Routine? _announcing;
    private SocketHandlerBase? _prize; // from the claw to the tray

    public void ClawLetGoOfItem()
    {
        dropPrizeSound.Execute();
        clawSocket.TryToRemove(_prize, drop: true, supressWarnings: true);
    }

    public void DisableAllAnimations()
    {
        foreach (ActionSpriteSwap face in smileyFaces) face.Revert();
        lightAnimation.Pause();
        lightAnimation.GameObject.IsActiveSelf = false;
    }

    // Only what is in the machine: whoever stands before it is in front of the claw, too.
    private SocketHandlerBase? FindToy()
    {
        using var hits = new Scratch<Hit2D>();
        Physics2D.OverlapPoint(raycastOrigin.PositionXY, hits.List, raycastLayerMask);
        foreach (Hit2D hit in hits.List)
        {
            if (hit.Collider.GetComponent<SocketHandlerBase>() is { } toy && toy.IsChildOf(Transform)) return toy;
        }
        return null;
    }

    private IEnumerator IE_BringToy(SocketHandlerBase toy)
    {
        Announce(won: true);
        toy.GetComponentAbove<Socket>()?.TryToRemove(toy, drop: true, supressWarnings: true);
        _prize = toy;
        clawSocket.TryToReceive(toy);
        MoveArmToDropDownPosition();
        yield return Wait.Until(() => _return is not { IsPlaying: true }); // over the chute, however slow the game runs

        ShowChuteInFront(true);
        ClawLetGoOfItem();
        yield return Wait.Seconds(FALLS_FOR);
        ShowChuteInFront(false);
    }

    private void Announce(bool won) => Restart(ref _announcing, IE_Announce(won));

    private IEnumerator IE_Announce(bool won)
    {
        coinDisplay.GameObject.IsActiveSelf = false;
        smileyFaces[won ? 0 : 1].Execute();
        if (won)
        {
            lightAnimation.GameObject.IsActiveSelf = true;
            lightAnimation.Execute();
        }
        yield return Wait.Seconds(winLoseAnimationDuration);
        DisableAllAnimations();
        ResetMachine();
    }

    private void ShowChuteInFront(bool isInFront) => edgeColliderSorting.SortingOrder =
        (int)MathF.Ceiling(isInFront ? minMaxSortingForEdgeCollider.X : minMaxSortingForEdgeCollider.Y);

    // Also what is falling through the chute just now. A tray that is full leaves it on the floor.
    private void HandOutAtOnce()
    {
        if (_prize != null && (clawSocket.HasElement(_prize) || (!_prize.InSocket && _prize.IsChildOf(Transform))))
        {
            clawSocket.TryToRemove(_prize, drop: false, supressWarnings: true);
            if (!wonToySocket.TryToReceive(_prize, setting: ReceivingSetting.DisableTweens)) _prize.DropInFront(wonToySocket.zone);
        }
        _prize = null;
    }
}

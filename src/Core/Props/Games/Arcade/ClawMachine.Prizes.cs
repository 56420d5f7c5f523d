using Framework.Actions;

namespace Framework.Custom;

// How the claw finds a toy and brings it to the tray, and how the machine shows that it was won or not.
public partial class ClawMachine
{
    private const float FALL_SECONDS = 0.5f;

    private Routine? _carrying;
    private Routine? _announcing;
    private SocketHandlerBase? _prize; // the toy that was grabbed last

    /// <summary>Drops the toy that the claw holds.</summary>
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

    /// <summary>Finds a toy at the claw's point.</summary>
    private SocketHandlerBase? FindToy()
    {
        using var hits = new PooledList<Hit2D>();
        Physics2D.OverlapPoint(raycastOrigin.PositionXY, hits.List, raycastLayerMask);
        foreach (Hit2D hit in hits.List)
        {
            // People and toys that are before the machine, and not in it, are hit as well.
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
        yield return Wait.Until(() => _return is not { IsPlaying: true }); // no fixed time: in a slow game, the claw would not be there yet

        ShowChuteInFront(true);
        ClawLetGoOfItem();
        yield return Wait.Seconds(FALL_SECONDS);
        ShowChuteInFront(false);
    }

    private void Announce(bool won) => Restart(ref _announcing, IE_Announce(won));

    /// <summary>Shows for a while whether a toy was won, and makes the machine ready for the next game.</summary>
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

    /// <summary>Draws the front of the chute before a prize that falls through it, or behind one that the claw carries past.</summary>
    private void ShowChuteInFront(bool isInFront)
    {
        float order = isInFront ? minMaxSortingForEdgeCollider.X : minMaxSortingForEdgeCollider.Y;
        edgeColliderSorting.SortingOrder = (int)MathF.Ceiling(order);
    }

    /// <summary>
    /// Moves a prize that the claw holds, or that falls through the chute, into the tray. From a full tray it falls to the floor.
    /// </summary>
    private void HandOutAtOnce()
    {
        if (_prize != null && IsOnItsWay(_prize))
        {
            clawSocket.TryToRemove(_prize, drop: false, supressWarnings: true);
            bool isInTray = wonToySocket.TryToReceive(_prize, setting: ReceivingSetting.DisableTweens);
            if (!isInTray) _prize.DropInFront(wonToySocket.zone);
        }
        _prize = null;
    }

    private bool IsOnItsWay(SocketHandlerBase prize)
    {
        bool isHeld = clawSocket.HasElement(prize);
        bool isFalling = !prize.InSocket && prize.IsChildOf(Transform);
        return isHeld || isFalling;
    }
}

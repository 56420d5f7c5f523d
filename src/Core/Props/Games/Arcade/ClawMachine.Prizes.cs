using Framework.Actions;

namespace Framework.Custom;

// How the claw brings a toy to the tray, and how the machine shows whether one was won.
public partial class ClawMachine
{
    private const float FALL_SECONDS = 0.5f; // through the chute, into the tray

    private Routine? _bringing;
    private Routine? _announcing;
    private SocketHandlerBase? _prize; // the toy that was grabbed last, wherever it is now

    /// <summary>Drops the toy that the claw holds.</summary>
    public void ClawLetGoOfItem()
    {
        dropPrizeSound.Execute();
        clawSocket.TryToRemove(_prize, drop: true, supressWarnings: true);
    }

    /// <summary>Switches off the face and the lights that show the end of a game.</summary>
    public void DisableAllAnimations()
    {
        foreach (ActionSpriteSwap face in smileyFaces) face.Revert();
        lightAnimation.Pause();
        lightAnimation.GameObject.IsActiveSelf = false;
    }

    /// <returns>The toy at the claw's point, or null if there is none.</returns>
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

    /// <summary>Grabs a toy, carries it over the chute, and lets it fall.</summary>
    private IEnumerator IE_BringToy(SocketHandlerBase toy)
    {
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

    /// <summary>Shows for a while whether a toy was won, and then lets the next game begin.</summary>
    private IEnumerator IE_EndGame(bool isWon)
    {
        coinDisplay.GameObject.IsActiveSelf = false;
        ActionSpriteSwap face = smileyFaces[isWon ? 0 : 1];
        face.Execute();
        if (isWon)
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
        edgeColliderSorting.SortingOrder = (int)order;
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

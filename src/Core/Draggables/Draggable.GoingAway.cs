namespace Framework.Core;

// How a thing goes away that is thrown into a bin, eaten or broken. Most things come back after a while: see Draggable.Respawn.
public sealed partial class Draggable
{
    // Whether the thing was thrown away, and has neither come back nor been pressed by a finger since. A finger doesn't reset the saved
    // isRespawning: that lasts until the thing is back.
    private bool _isPutAway;

    /// <summary>Takes the thing out of play: for good, or until it comes back in its first holder.</summary>
    /// <param name="forever">
    /// Whether the thing never comes back. This is always so for things with <see cref="DraggableBase.destroyForever"/>.
    /// </param>
    /// <param name="scaleDown">Whether the picture of a thing that comes back has no size until then, so that it can grow.</param>
    /// <param name="deactivate">Whether a thing that comes back is switched off until then.</param>
    public void DestroyMe(bool forever = false, bool scaleDown = true, bool deactivate = true)
    {
        if (roomManager == null) InitializeRoomManager(); // a thing that was never switched on has none yet
        if (destroyOnlyIfActive && !GameObject.IsActiveInHierarchy) return;

        if (destroyForever || forever)
        {
            DestroyForGood();
        }
        else
        {
            if (!TryToLeaveFinger()) return;
            GoAway(scaleDown, deactivate);
        }
        DispatchOnDestroyed(this);
    }

    /// <summary>Takes the thing out of its holder, and lets it fall from there.</summary>
    internal void FallOut()
    {
        GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);
        this.SetNullParent();
        BeginFall();
    }

    private void DestroyForGood()
    {
        Debug.Log($"{Name} was destroyed forever!");
        LeaveOthersBehind();
        Destroy(GameObject);
    }

    /// <summary>Takes out all that the thing wears, holds or carries, before it is gone for good. Its own parts stay in it.</summary>
    private void LeaveOthersBehind()
    {
        foreach (Draggable other in GetComponentsBelow<Draggable>(includeInactive: true))
        {
            if (other == this) continue;
            bool hasFallenOut = !other.IsChildOf(this); // inside another one, which was taken out before
            if (hasFallenOut) continue;
            bool isOwnPart = FindStored(other.originalParent)?.IsChildOf(this) == true; // a thing whose home is in this one
            if (isOwnPart) continue;
            if (other.isRespawning) other.SetNullParent();
            else if (other.GameObject.IsActiveInHierarchy) other.FallOut();
        }
    }

    /// <summary>Makes the finger that holds the thing let go, and ends the thing's fall.</summary>
    /// <returns>False if the game has no input, as while it starts or ends. The thing can't go away then.</returns>
    private bool TryToLeaveFinger()
    {
        if (ManagerRunner.FindManagerRunner() is not { } runner) return false;
        if (runner.GetManager<InputManager>() is not { } input)
        {
            Debug.LogError($"{GetType().Name} could not find input manager. Find a framework dev! Obj: {Name}");
            return false;
        }
        input.DropInput(this);
        EndFall();
        return true;
    }

    /// <summary>
    /// Takes the thing out of play until it comes back. A thing without a first holder can't come back, so it stays, though listeners will
    /// hear that it was destroyed.
    /// </summary>
    private void GoAway(bool scaleDown, bool deactivate)
    {
        if (originalParent is null)
        {
            Debug.LogWarning($"{GetType().Name} can not respawn: no original parent for {GameObject}");
            return;
        }
        PutAway(scaleDown, deactivate);
        PlanReturn(originalParent);
    }

    private void PutAway(bool scaleDown, bool deactivate)
    {
        _isPutAway = true;
        _drop = null; // otherwise, the holder to which it comes back would take it for a gift from a finger
        CancelGrowth();
        StopScaleTweens();
        StopRotationTweens();
        if (scaleDown) Picture?.LocalScale = Vector3.Zero;
        if (deactivate) GameObject.IsActiveSelf = false;
        Rest();
        Body?.IsSimulated = false;
        respawnModule?.StopRespawnProcess(); // an earlier return, for which PlanReturn begins anew
    }
}

namespace Framework.Core;

// How a thing goes away that is thrown into a bin, eaten or broken. Most things come back after a while: see Draggable.Respawn.
public sealed partial class Draggable
{
    // From when it was thrown away until it comes back or is touched. The saved isRespawning lasts until it is back, also over visits.
    private bool _isPutAway;

    /// <summary>Takes the thing out of play: for good, or until it comes back in its first holder.</summary>
    /// <param name="scaleDown">Whether its picture shrinks to nothing, so that it grows when it comes back.</param>
    public void DestroyMe(bool forever = false, bool scaleDown = true, bool deactivate = true)
    {
        if (roomManager == null) InitializeRoomManager();
        if (destroyOnlyIfActive && !GameObject.IsActiveInHierarchy) return;

        if (destroyForever || forever)
        {
            Debug.Log($"{Name} was destroyed forever!");
            LeaveOthersBehind();
            Destroy(GameObject);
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

    /// <summary>Takes out all that the thing wears, holds or carries, before it is gone for good. Its own parts stay in it.</summary>
    private void LeaveOthersBehind()
    {
        foreach (Draggable other in GetComponentsBelow<Draggable>(includeInactive: true))
        {
            if (other == this || !other.IsChildOf(this)) continue;
            bool isOwnPart = FindStored(other.originalParent)?.IsChildOf(this) == true;
            if (isOwnPart) continue;
            if (other.isRespawning) other.SetNullParent();
            else if (other.GameObject.IsActiveInHierarchy) other.FallOut();
        }
    }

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
        _drop = null; // nobody was given it when it comes back
        CancelGrowth();
        StopScaleTweens();
        StopRotationTweens();
        if (scaleDown) Picture?.LocalScale = Vector3.Zero;
        if (deactivate) GameObject.IsActiveSelf = false;
        Rest();
        Body?.IsSimulated = false;
        respawnModule?.StopRespawnProcess();
    }
}

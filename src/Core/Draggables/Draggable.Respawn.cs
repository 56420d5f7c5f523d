namespace Framework.Core;

// Nothing that a child throws away is lost: after a while it grows back where it first stood.
public sealed partial class Draggable
{
    /// <summary>The tag of the surface on which a room keeps what is its own, or every room's, and has no other place.</summary>
    public const string LOST_PROPERTY_TAG = "LostProperty";

    private bool _isPutAway; // from being destroyed for a respawn to coming back
    private Tween? _growth;
    private Tween? _pictureGrowth;

    /// <summary>Who takes it back here in place of its first holder, in order.</summary>
    internal IEnumerable<Component> AlternateParents =>
        (alternateParentsIdentifiers ?? []).Select(FindStored).Append(FindLostProperty()).OfType<Component>();

    private Transform? Picture => Transform.ChildCount > 0 ? Transform.GetChild(0) : null;

    internal bool IsGrowing => _pictureGrowth is { IsPlaying: true };

    /// <summary>Takes it out of play: for good, or until it comes back in its first holder.</summary>
    /// <param name="scaleDown">Shrinks its picture to nothing, so that it grows when it comes back.</param>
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
        else if (!TryToLeaveFinger())
        {
            return;
        }
        else if (originalParent is null)
        {
            Debug.LogWarning($"{GetType().Name} can not respawn: no original parent for {GameObject}");
        }
        else
        {
            PutAway(scaleDown, deactivate);
            PlanReturn(originalParent);
        }
        DispatchOnDestroyed(this);
    }

    /// <summary>It leaves whatever holds it, and falls from there.</summary>
    internal void FallOut()
    {
        GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);
        this.SetNullParent();
        BeginFall();
    }

    /// <summary>Takes up a respawn that is pending, as after a load; with force it comes back now, pending or not.</summary>
    public void TryToRespawn(bool force = false)
    {
        if (roomManager == null) InitializeRoomManager(); // loaded inactive, it has not been created yet
        if (force) StartRespawn(force: true);
        else if (isRespawning && originalParent is not null) PlanReturn(originalParent);
    }

    public void RespawnHandler_OnRespawnInCurrentParent()
    {
        if (GetComponent<SocketHandlerBase>() is not { InSocket: true }) Transform.LocalScale = Vector3.One;
        WakeUp();
        DispatchOnBeforeRespawned(this);
        EnableAfterRespawn();
        Placement.SetInitialPlacement();
        DispatchOnRespawned(this);
    }

    public void RespawnHandler_OnRespawnInInOriginalParent() => EndRespawnProcess();

    public void RespawnHandler_OnRespawnInInAlternateParent() => EndRespawnProcess();

    public void EndRespawnProcess()
    {
        Placement.SetInitialPlacement();
        EnableAfterRespawn();
    }

    public void EnableAfterRespawn()
    {
        isRespawning = false;
        _isPutAway = false;
        respawnModule?.StopRespawnProcess();
        IsEnabled = true;
        GameObject.IsActiveSelf = true;

        _pictureGrowth = Picture?.TweenScale(Vector3.One, respawnScaleDuration);
        _growth = Tweens.Timer(this, respawnScaleDuration).WhenComplete(DispatchRespawnedEventAndRefreshColliders);
    }

    public void DispatchRespawnedEventAndRefreshColliders()
    {
        RefreshColliders();
        DispatchOnRespawned(this);
        if (this.IsLost()) BeginFall();
    }

    /// <summary>
    /// Gives it back to a holder, which finds it as on the first day: awake, at its full size and where it was put. From there on the
    /// holder decides how it lies, how large it is, and whether a finger finds it.
    /// </summary>
    internal void ReturnTo(IHoldGameObject holder)
    {
        (holder as Socket)?.ListWhatItWasBuiltWith(); // or this would be taken for a part of that
        Transform.SetParent(((Component)holder).Transform, keepWorld: false);
        Transform.LocalPosition = initialLocalPosition;
        Transform.LocalRotation = initialRotation;
        Transform.LocalScale = Vector3.One;
        if (holder is PlacementCollider) StepBehindNextOnShelf();

        WithPictureAtRest(() =>
        {
            WakeUp();
            DispatchOnBeforeRespawned(this); // first: what it becomes in its holder, as a sock beside another, it stays
            holder.HoldMe(GameObject, ReceivingSetting.DisableTweens);
        });
    }

    // What it wears, holds or carries would be gone for good with it. Its own parts go.
    private void LeaveOthersBehind()
    {
        foreach (Draggable other in GetComponentsBelow<Draggable>(includeInactive: true))
        {
            if (other == this || !other.IsChildOf(this) || FindStored(other.originalParent)?.IsChildOf(this) == true) continue;
            if (other.isRespawning) other.SetNullParent();
            else if (other.GameObject.IsActiveInHierarchy) other.FallOut();
        }
    }

    // The last child of a shelf is drawn before all others. Laid out from the left, each stands before the one at its left.
    private void StepBehindNextOnShelf()
    {
        if (Transform.Parent!.Children.FirstOrDefault(other => other.LocalX > Transform.LocalX) is { } next)
            Transform.SiblingIndex = next.SiblingIndex;
    }

    /// <summary>For a finger that catches it while it grows, and for whatever wobbles it then.</summary>
    internal void FinishGrowth()
    {
        _pictureGrowth?.Kill(complete: true);
        _growth?.Kill(complete: true);
    }

    private void WakeUp()
    {
        Body?.IsSimulated = true;
        Picture?.GameObject.IsActiveSelf = true;
        GameObject.IsActiveSelf = true;
    }

    /// <summary>Does it while neither growth nor a finger, a mouth or a pot has moved its picture.</summary>
    private void WithPictureAtRest(Action act)
    {
        if (Picture is not { } picture)
        {
            act();
            return;
        }
        var pose = (picture.LocalPosition, picture.LocalRotation, picture.LocalScale);
        picture.LocalPosition = Vector3.Zero;
        picture.LocalRotation = Quaternion.Identity;
        if (isRespawning || IsGrowing) picture.LocalScale = Vector3.One;

        // The basket that it comes back to may be growing, too.
        if (Transform.Parent?.GetComponentAbove<Draggable>() is { IsGrowing: true } basket) basket.WithPictureAtRest(act);
        else act();
        (picture.LocalPosition, picture.LocalRotation, picture.LocalScale) = pose;
    }

    private void RememberHome()
    {
        SetOriginalParent(this.GetFirstComponentInParent<IHoldGameObject>(holder => holder.CanHold(GameObject)));
        initialLocalPosition = Transform.LocalPosition;
        initialRotation = Transform.LocalRotation;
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

    private void PutAway(bool scaleDown, bool deactivate)
    {
        // Nobody gives it to whom it grows back.
        _isPutAway = true;
        IsDropped = false;
        _growth?.Kill();
        _pictureGrowth?.Kill();
        StopScaleTweens();
        StopRotationTweens();
        if (scaleDown) Picture?.LocalScale = Vector3.Zero;
        if (deactivate) GameObject.IsActiveSelf = false;
        Rest();
        Body?.IsSimulated = false;
        respawnModule?.StopRespawnProcess();
    }

    private void PlanReturn(RComponent home)
    {
        if (FindStored(home) != null || AlternateParents.Any())
        {
            if (IsOriginallyFromThisRoom) Debug.Log($"{Name} was destroyed in its original room.");
            StartRespawn(force: false);
        }
        else
        {
            Debug.Log($"{Name} was destroyed. Adding it to destroy list to be sent to its original room for respawn.");
            isRespawning = true; // if the save cannot send it home, the next visit here tries again
            if (home.HasIdentifier) SendHomeFrom(GetCurrentRoom);
            else Debug.LogWarning($"{GetType().Name} can't respawn because it has no original parent: {GameObject}", GameObject);
        }
    }

    // Its first holder may be a basket or a person, and have gone elsewhere.
    private PlacementCollider? FindLostProperty()
    {
        bool isAtHome = originalRoom == EVERY_ROOM || (originalRoom == GetCurrentRoom?.Name && FindStored(originalParent) == null);
        return isAtHome
            ? GetCurrentRoom?.SaveScene.GetComponents<PlacementCollider>().Find(surface => surface.GameObject.Tag == LOST_PROPERTY_TAG)
            : null;
    }

    // The flag is saved, so that the wait outlasts the room. It is set first: a forced respawn clears it within the call.
    private void StartRespawn(bool force)
    {
        InitializeRespawnModule();
        isRespawning = true;
        respawnModule!.StartRespawnProcess(force);
    }
}

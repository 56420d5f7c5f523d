namespace Framework.Core;

// How a thing comes back that was thrown away, eaten or broken: after a while it grows where it first stood. DraggableRespawnModule counts
// the time and finds a holder that has room.
public sealed partial class Draggable
{
    /// <summary>
    /// The tag of the surface on which things come back whose first holder is away: those of this room, and those that belong to every
    /// room.
    /// </summary>
    public const string LOST_PROPERTY_TAG = "LostProperty";

    /// <summary>The holders in this room that may take the thing back in place of its first one, in this order.</summary>
    internal IEnumerable<Component> AlternateParents =>
        (alternateParentsIdentifiers ?? []).Select(FindStored).Append(FindLostProperty()).OfType<Component>();

    /// <summary>Goes on waiting for the return of a thing that was away when the room was saved.</summary>
    /// <param name="force">Whether the thing comes back at once, even if it was not away.</param>
    public void TryToRespawn(bool force = false)
    {
        if (roomManager == null) InitializeRoomManager(); // what is loaded switched off has not been created yet
        if (force) StartRespawn(force: true);
        else if (isRespawning && originalParent is not null) PlanReturn(originalParent);
    }

    /// <summary>
    /// Gives the thing back to a holder as it was on the first day: awake, at its full size and where it was put. After that the holder
    /// decides how the thing lies, how large it is, and whether a finger finds it.
    /// </summary>
    internal void ReturnTo(IHoldGameObject holder)
    {
        (holder as Socket)?.TakeBuiltInItems(); // before the thing comes, or it would be listed as a part of the socket
        Transform.SetParent(((Component)holder).Transform, keepWorld: false);
        Transform.LocalPosition = initialLocalPosition;
        Transform.LocalRotation = initialRotation;
        Transform.LocalScale = Vector3.One;
        if (holder is PlacementCollider) StepBehindNextOnShelf();

        WithPictureAtRest(() =>
        {
            WakeUp();
            DispatchOnBeforeRespawned(this); // before the holder changes the thing, as a second sock makes a pair
            holder.HoldMe(GameObject, ReceivingSetting.DisableTweens);
        });
    }

    // DraggableRespawnModule raises these three, by the holder in which the thing is now. In a new holder it has woken up already.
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
        BeginGrowth();
    }

    /// <summary>Ends the return of the thing, once it has its full size.</summary>
    public void DispatchRespawnedEventAndRefreshColliders()
    {
        RefreshColliders();
        DispatchOnRespawned(this);
        if (this.IsLost()) BeginFall();
    }

    private void RememberHome()
    {
        SetOriginalParent(this.GetFirstComponentInParent<IHoldGameObject>(holder => holder.CanHold(GameObject)));
        initialLocalPosition = Transform.LocalPosition;
        initialRotation = Transform.LocalRotation;
    }

    /// <summary>
    /// Lets the thing come back after a while, if there is a holder for it in this room. Otherwise the next save sends it back to its own
    /// room.
    /// </summary>
    private void PlanReturn(RComponent home)
    {
        bool canReturnHere = FindStored(home) != null || AlternateParents.Any();
        if (canReturnHere)
        {
            if (IsOriginallyFromThisRoom) Debug.Log($"{Name} was destroyed in its original room.");
            StartRespawn(force: false);
        }
        else
        {
            Debug.Log($"{Name} was destroyed. Adding it to destroy list to be sent to its original room for respawn.");
            isRespawning = true; // if the save cannot send it home, the next visit to this room tries again
            if (home.HasIdentifier) SendHomeFrom(GetCurrentRoom);
            else Debug.LogWarning($"{GetType().Name} can't respawn because it has no original parent: {GameObject}", GameObject);
        }
    }

    private void StartRespawn(bool force)
    {
        InitializeRespawnModule();
        isRespawning = true; // before the process starts, which resets this at once if it is forced
        respawnModule!.StartRespawnProcess(force);
    }

    /// <summary>
    /// Finds the surface for lost property, if the thing belongs to this room and its first holder is away: that may be a basket or a
    /// person.
    /// </summary>
    private PlacementCollider? FindLostProperty()
    {
        bool isAtHome = originalRoom == EVERY_ROOM || (originalRoom == GetCurrentRoom?.Name && FindStored(originalParent) == null);
        return isAtHome
            ? GetCurrentRoom?.SaveScene.GetComponents<PlacementCollider>().Find(surface => surface.GameObject.Tag == LOST_PROPERTY_TAG)
            : null;
    }

    /// <summary>
    /// Puts the thing behind its right neighbour on a shelf. The things there were laid out from the left, each before the one at its left,
    /// and the last to come is drawn before all others.
    /// </summary>
    private void StepBehindNextOnShelf()
    {
        if (Transform.Parent!.Children.FirstOrDefault(other => other.LocalX > Transform.LocalX) is { } next)
            Transform.SiblingIndex = next.SiblingIndex;
    }

    private void WakeUp()
    {
        Body?.IsSimulated = true;
        Picture?.GameObject.IsActiveSelf = true;
        GameObject.IsActiveSelf = true;
    }
}

namespace Framework.Core;

// How a thing comes back that was thrown away, eaten or broken: after a while it grows where it first stood. These are the steps:
// 1. PlanReturn sets isRespawning, which is saved, so that the thing also comes back at a later visit.
// 2. DraggableRespawnModule counts the time, and finds a holder that has room.
// 3. ReturnTo wakes the thing up and puts it into that holder. If the thing is still in its holder, it only wakes up there.
// 4. EnableAfterRespawn resets isRespawning, and the thing begins to grow.
// 5. DispatchRespawnedEventAndRefreshColliders is called once the thing has its full size.
public sealed partial class Draggable
{
    /// <summary>
    /// The tag of a room's surface for lost property. Things come back there if they belong to the room, or to every room, and their first
    /// holder is away.
    /// </summary>
    public const string LOST_PROPERTY_TAG = "LostProperty";

    /// <summary>The holders in this room that may take the thing back in place of its first one, in this order.</summary>
    internal IEnumerable<Component> AlternateParents =>
        (alternateParentsIdentifiers ?? []).Select(FindStored).Append(FindLostProperty()).OfType<Component>();

    /// <summary>Goes on waiting for the return of a thing that was away when the room was saved.</summary>
    /// <param name="force">
    /// Whether the thing comes back at once, even if it was not away. Things that were sent home from another room do so.
    /// </param>
    public void TryToRespawn(bool force = false)
    {
        if (roomManager == null) InitializeRoomManager(); // WhenCreated has not run yet for a thing that was loaded switched off
        if (force) StartRespawn(force: true);
        else if (isRespawning && originalParent is not null) PlanReturn(originalParent);
    }

    /// <summary>
    /// Gives the thing back to a holder as it was on the first day: awake, at its full size and where it was first placed. After that the
    /// holder decides how the thing lies, how large it is, and whether a finger finds it.
    /// </summary>
    internal void ReturnTo(IHoldGameObject holder)
    {
        (holder as Socket)?.TakeBuiltInItems(); // before the thing comes, or the socket would take it for one of the built-in items
        Transform.SetParent(((Component)holder).Transform, keepWorld: false);
        Transform.LocalPosition = initialLocalPosition;
        Transform.LocalRotation = initialRotation;
        Transform.LocalScale = Vector3.One;
        if (holder is PlacementCollider) StepBehindNextOnShelf();

        WithPictureAtRest(() =>
        {
            WakeUp();
            DispatchOnBeforeRespawned(this); // before the holder changes the thing: a drawer may join it with another sock to a pair
            holder.HoldMe(GameObject, ReceivingSetting.DisableTweens);
        });
    }

    /// <summary>
    /// Ends the return of a thing that has never left its first holder. No call of <see cref="ReturnTo"/> has woken it up.
    /// </summary>
    public void RespawnHandler_OnRespawnInCurrentParent()
    {
        if (GetComponent<SocketHandlerBase>() is not { InSocket: true }) Transform.LocalScale = Vector3.One;
        WakeUp();
        DispatchOnBeforeRespawned(this);
        EnableAfterRespawn();
        Placement.SetInitialPlacement();
        DispatchOnRespawned(this); // and once more when the thing has grown
    }

    public void RespawnHandler_OnRespawnInInOriginalParent() => EndRespawnProcess();

    public void RespawnHandler_OnRespawnInInAlternateParent() => EndRespawnProcess();

    /// <summary>Lets a thing that <see cref="ReturnTo"/> has put into a holder lie there, and grow.</summary>
    public void EndRespawnProcess()
    {
        Placement.SetInitialPlacement();
        EnableAfterRespawn();
    }

    /// <summary>Makes the thing usable again, and lets it grow.</summary>
    public void EnableAfterRespawn()
    {
        isRespawning = false;
        _isPutAway = false;
        respawnModule?.StopRespawnProcess();
        IsEnabled = true;
        GameObject.IsActiveSelf = true;
        BeginGrowth();
    }

    /// <summary>Ends the return of a thing that has grown to its full size. A thing that is out of reach falls to where it isn't.</summary>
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
            isRespawning = true; // if the save cannot send the thing home, the next visit to this room tries again
            if (home.HasIdentifier) SendHomeFrom(GetCurrentRoom);
            else Debug.LogWarning($"{GetType().Name} can't respawn because it has no original parent: {GameObject}", GameObject);
        }
    }

    private void StartRespawn(bool force)
    {
        InitializeRespawnModule();
        isRespawning = true; // before the process starts: a forced one ends at once, and resets this
        respawnModule!.StartRespawnProcess(force);
    }

    /// <summary>
    /// Finds the surface for lost property, if the thing belongs to every room, or to this one and its first holder is away. The holder may
    /// be a basket or a person.
    /// </summary>
    /// <returns>Null also if the room has no such surface.</returns>
    private PlacementCollider? FindLostProperty()
    {
        bool hasLostItsHolder = originalRoom == GetCurrentRoom?.Name && FindStored(originalParent) == null;
        if (originalRoom != EVERY_ROOM && !hasLostItsHolder) return null;
        return GetCurrentRoom?.SaveScene.GetComponents<PlacementCollider>()
            .Find(surface => surface.GameObject.Tag == LOST_PROPERTY_TAG);
    }

    /// <summary>
    /// Puts the thing behind its right neighbour on a shelf. The things there were laid out from the left, each in front of the one at its
    /// left. Without this, the thing would be in front of all others, as the last to come.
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

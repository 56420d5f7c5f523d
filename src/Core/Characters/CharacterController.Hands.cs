namespace Framework.Extensions;

// Hands, mouth and limbs.
public sealed partial class CharacterController
{
    /// <summary>How near an empty hand something must be carried for the arm to reach out, in units.</summary>
    public const float HANDS_REACH_DISTANCE = 1; // units

    /// <summary>Poses each arm for what its hand holds.</summary>
    public void SetHandsToDefault()
    {
        if (FirstIn(socketData.handRight) is { } right) SocketReceived_HandRight(socketData.handRight!, right);
        else ChangeRightHandState(false);
        if (FirstIn(socketData.handLeft) is { } left) SocketReceived_HandLeft(socketData.handLeft!, left);
        else ChangeLeftHandState(false);
    }

    public void DiscardElementsFromHands(bool discardLeft, bool discardRight)
    {
        if (discardLeft) socketData.handLeft.OrNone()?.TryToRemoveAll(drop: true);
        if (discardRight) socketData.handRight.OrNone()?.TryToRemoveAll(drop: true);
    }

    public void DisableHandSockets(bool disableLeft, bool disableRight) => SwitchHands(disableLeft, disableRight, on: false);

    public void EnableHandSockets(bool enableLeft, bool enableRight) => SwitchHands(enableLeft, enableRight, on: true);

    /// <summary>Both, but for one that is in a boxing glove.</summary>
    public void EnableHandSockets() => EnableHandSockets(
        !DraggableCharacterEffects.IsAffected(this, DraggableCharacterEffects.EffectType.DisableLeftHand),
        !DraggableCharacterEffects.IsAffected(this, DraggableCharacterEffects.EffectType.DisableRightHand));

    /// <param name="forced">Also with something in the mouth.</param>
    public void EnableMouthSocket(bool forced)
    {
        if (socketData.mouth.OrNone() is { } mouth && (forced || mouth.Count == 0)) mouth.IsEnabled = true;
    }

    public void DisableMouthSocket() => socketData.mouth.OrNone()?.IsEnabled = false;

    public void FreezeLimbs() => _limbs.OrNone()?.Frozen = true;

    public void UnfreezeLimbs() => _limbs.OrNone()?.Frozen = false;

    /// <summary>Its limbs hang at rest, and so does whatever dangles from them.</summary>
    public void SetLimbsToDefault()
    {
        if (_limbs == null) return;
        foreach (Limbs limbs in _limbs.GetComponentsBelow<Limbs>(includeInactive: true)) limbs.SetToDefaults(capturePose: false);
    }

    public void LimbsSetActive(bool active, bool setToDefault)
    {
        if (_limbs == null) return;
        if (setToDefault) _limbs.SetToDefaults(capturePose: false);
        _limbs.IsEnabled = active;
    }

    protected override void SocketReceived_HandRight(SocketBase socket, SocketHandlerBase item) =>
        ChangeRightHandState(!IsHeavy(item));

    protected override void SocketRemoved_HandRight(SocketBase socket, SocketHandlerBase item) => ChangeRightHandState(false);

    protected override void SocketReceived_HandLeft(SocketBase socket, SocketHandlerBase item) =>
        ChangeLeftHandState(!IsHeavy(item));

    protected override void SocketRemoved_HandLeft(SocketBase socket, SocketHandlerBase item) => ChangeLeftHandState(false);

    // Such a thing hangs from an arm that stays down.
    private static bool IsHeavy(SocketHandlerBase item) => item.HasTag(SocketTagValues.CHARACTER_HAND_HEAVY) is not null;

    private static SocketHandlerBase? FirstIn(Socket? hand) => hand.OrNone()?.Elements.FirstOrDefault().OrNone();

    /// <summary>Whether somebody beside that hand is drawn before them, and before what it holds.</summary>
    internal bool HasNeighbourBefore(Socket hand)
    {
        float side = hand.Transform.Parent!.X - Transform.X; // at the shoulder, for the hand reaches out
        foreach (CharacterController other in Present)
        {
            if (BesideOthers.AreNeighbours(this, other) && (other.Transform.X - Transform.X) * side > 0 &&
                IBlockerExtensions.ComesBefore(other._draggable?.GetSortingGroup(), _draggable?.GetSortingGroup())) return true;
        }
        return false;
    }

    private bool ShouldHandReceive(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? draggable) =>
        item.GetComponent<CharacterController>() is not { } other || (other.age == CharacterAge.Baby && age != CharacterAge.Baby);

    private void SwitchHands(bool left, bool right, bool on)
    {
        if (left) socketData.handLeft.OrNone()?.IsEnabled = on;
        if (right) socketData.handRight.OrNone()?.IsEnabled = on;
    }

    private void LetGoOfEverything()
    {
        socketData.handRight.OrNone()?.TryToRemoveAll(drop: true);
        socketData.handLeft.OrNone()?.TryToRemoveAll(drop: true);
        socketData.mouth.OrNone()?.TryToRemoveAll(drop: true);
    }
}

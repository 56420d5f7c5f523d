namespace Framework.Extensions;

// Hands, mouth and limbs of a person.
public sealed partial class CharacterController
{
    /// <summary>How near to an empty hand a thing must be carried for the arm to reach out for it, in units.</summary>
    public const float HANDS_REACH_DISTANCE = 1;

    /// <summary>Poses each arm for what its hand holds.</summary>
    public void SetHandsToDefault()
    {
        ChangeRightHandState(isBent: HoldsWithBentArm(socketData.handRight));
        ChangeLeftHandState(isBent: HoldsWithBentArm(socketData.handLeft));
    }

    /// <summary>Drops what the hands hold.</summary>
    public void DiscardElementsFromHands(bool discardLeft, bool discardRight)
    {
        if (discardLeft) socketData.handLeft.OrNone()?.TryToRemoveAll(drop: true);
        if (discardRight) socketData.handRight.OrNone()?.TryToRemoveAll(drop: true);
    }

    /// <summary>Makes hands refuse everything. They keep what they hold.</summary>
    public void DisableHandSockets(bool disableLeft, bool disableRight)
    {
        if (disableLeft) socketData.handLeft.OrNone()?.IsEnabled = false;
        if (disableRight) socketData.handRight.OrNone()?.IsEnabled = false;
    }

    /// <summary>Makes hands take things again.</summary>
    public void EnableHandSockets(bool enableLeft, bool enableRight)
    {
        if (enableLeft) socketData.handLeft.OrNone()?.IsEnabled = true;
        if (enableRight) socketData.handRight.OrNone()?.IsEnabled = true;
    }

    /// <summary>Makes both hands take things again, except for a hand that something else keeps shut, such as a boxing glove.</summary>
    public void EnableHandSockets()
    {
        bool isLeftShut = DraggableCharacterEffects.IsAffected(this, DraggableCharacterEffects.EffectType.DisableLeftHand);
        bool isRightShut = DraggableCharacterEffects.IsAffected(this, DraggableCharacterEffects.EffectType.DisableRightHand);
        EnableHandSockets(enableLeft: !isLeftShut, enableRight: !isRightShut);
    }

    /// <summary>Makes the mouth take food again.</summary>
    /// <param name="forced">Whether this also holds for a mouth that has something in it.</param>
    public void EnableMouthSocket(bool forced)
    {
        if (socketData.mouth.OrNone() is { } mouth && (forced || mouth.Count == 0)) mouth.IsEnabled = true;
    }

    /// <summary>Makes the mouth refuse everything.</summary>
    public void DisableMouthSocket() => socketData.mouth.OrNone()?.IsEnabled = false;

    /// <summary>Keeps arms and legs from swinging until <see cref="UnfreezeLimbs"/> is called, also after a save and a load.</summary>
    public void FreezeLimbs() => _limbs.OrNone()?.Frozen = true;

    public void UnfreezeLimbs() => _limbs.OrNone()?.Frozen = false;

    /// <summary>Lets the arms and legs hang at rest, also those of a baby on the arm.</summary>
    public void SetLimbsToDefault()
    {
        if (_limbs == null) return;
        foreach (Limbs limbs in _limbs.GetComponentsBelow<Limbs>(includeInactive: true)) limbs.SetToDefaults(capturePose: false);
    }

    /// <summary>Switches the component on or off that swings arms and legs. Frozen ones stay frozen.</summary>
    /// <param name="setToDefault">Whether the limbs are put at rest first.</param>
    public void LimbsSetActive(bool active, bool setToDefault)
    {
        if (_limbs == null) return;
        if (setToDefault) _limbs.SetToDefaults(capturePose: false);
        _limbs.IsEnabled = active;
    }

    /// <summary>
    /// Whether somebody stands close to this person, on the side of one of their hands, and is drawn before them. That neighbour would hide
    /// what the hand holds.
    /// </summary>
    internal bool HasNeighbourBefore(Socket hand)
    {
        float shoulderX = hand.Transform.Parent!.X; // the hand itself may reach to the other side
        float side = shoulderX - Transform.X;
        foreach (CharacterController other in Present)
        {
            bool isOnThatSide = (other.Transform.X - Transform.X) * side > 0;
            if (isOnThatSide && SideBySide.AreNeighbours(this, other) &&
                IBlockerExtensions.ComesBefore(other._draggable?.GetSortingGroup(), _draggable?.GetSortingGroup())) return true;
        }
        return false;
    }

    protected override void SocketReceived_HandRight(SocketBase socket, SocketHandlerBase item) =>
        ChangeRightHandState(isBent: !IsHeavy(item));

    protected override void SocketRemoved_HandRight(SocketBase socket, SocketHandlerBase item) => ChangeRightHandState(isBent: false);

    protected override void SocketReceived_HandLeft(SocketBase socket, SocketHandlerBase item) =>
        ChangeLeftHandState(isBent: !IsHeavy(item));

    protected override void SocketRemoved_HandLeft(SocketBase socket, SocketHandlerBase item) => ChangeLeftHandState(isBent: false);

    private static bool HoldsWithBentArm(Socket? hand) =>
        hand.OrNone()?.Elements.FirstOrDefault().OrNone() is { } item && !IsHeavy(item);

    /// <summary>Whether a thing hangs from a straight arm.</summary>
    private static bool IsHeavy(SocketHandlerBase item) => item.HasTag(SocketTagValues.CHARACTER_HAND_HEAVY) is not null;

    /// <summary>Hands take all things, but of people only babies. A baby carries nobody.</summary>
    private bool ShouldHandReceive(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? draggable)
    {
        if (item.GetComponent<CharacterController>() is not { } person) return true;
        return person.age == CharacterAge.Baby && age != CharacterAge.Baby;
    }

    private void LetGoOfEverything()
    {
        socketData.handRight.OrNone()?.TryToRemoveAll(drop: true);
        socketData.handLeft.OrNone()?.TryToRemoveAll(drop: true);
        socketData.mouth.OrNone()?.TryToRemoveAll(drop: true);
    }
}

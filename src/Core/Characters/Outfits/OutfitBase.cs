namespace Framework.Extensions;

/// <summary>A garment: it dresses whoever it is dropped on, unless that is a baby.</summary>
public abstract class OutfitBase : DraggableEventSubscriber
{
    public bool isShirt;
    public bool isJacket;
    public bool isPants;
    public bool jacketHasSleeves;
    public bool shirtHasSleeves;
    // The left one takes pictures, place and tint from the right one.
    public bool mirrorArms;
    public bool mirrorLegs;
    public Vector4 originalDraggableCollider; // offset and size, kept while it is on a mannequin
    public float yOffsetInHand; // of its draggable, kept while it is on a mannequin, too
    public bool isPreview; // it is only tried on, and hides what it would replace
    public CharacterBase? character; // who wears it

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Owner is { } owner && character is not CharacterMannequin) yOffsetInHand = owner.yOffsetInHand;
        Handler?.shouldBeReceivedBySocket += ShouldBeReceived;
    }

    protected override void WhenDestroyed()
    {
        Handler?.shouldBeReceivedBySocket -= ShouldBeReceived;
        base.WhenDestroyed();
    }

    public abstract void Equip(CharacterBase? characterBase, Socket? socket = null);

    public abstract void Unequip();

    public abstract void OnBodyStateChanged(CharacterBase charBase, CharacterState state);

    public abstract void OnHandStateChanged(CharacterBase charBase, bool right, bool left);

    public virtual bool ShouldBeReceived(SocketBase socket, ZoneEventData? zone, DraggableEventData? draggable) =>
        WearerAt(socket) is not { age: CharacterAge.Baby };

    /// <summary>Who would wear it in that socket; none for a shelf or a hand.</summary>
    protected static CharacterBase? WearerAt(SocketBase socket) =>
        socket is Socket tagged && tagged.HasTag(SocketTagValues.CHARACTER_OUTFIT)
            ? socket.GetComponentAbove<CharacterBase>(includeInactive: true)
            : null;

    protected override void OnSocketReceived(Socket socket)
    {
        isPreview = Name.Contains("preview", StringComparison.OrdinalIgnoreCase);
        CharacterBase? owner = socket.GetComponentAbove<CharacterBase>(includeInactive: true);
        Equip(owner, socket);
        if (!isPreview && owner is not CharacterMannequin) OutfitAnalytics.Report(Name);
    }

    protected override void OnSocketRemove(Socket socket) => Unequip();
}

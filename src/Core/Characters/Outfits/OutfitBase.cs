namespace Framework.Extensions;

/// <summary>
/// What all clothes for the body have in common. They are put on when they come into a person's socket for clothes. Babies take only
/// clothes that are made for them.
/// </summary>
public abstract class OutfitBase : DraggableEventSubscriber
{
    private const string PREVIEW = "preview"; // a shop has this word in the names of clothes that are only tried on

    // What the garment replaces when it is put on. A dress is both a shirt and trousers.
    public bool isShirt;
    public bool isJacket;
    public bool isPants;

    public bool jacketHasSleeves;
    public bool shirtHasSleeves;
    public bool mirrorArms; // the left sleeve is drawn with the pictures of the right one
    public bool mirrorLegs; // the left trouser leg is drawn with the pictures of the right one

    // The draggable's own values. MannequinFit changes them while the garment is on a mannequin, and keeps the originals here.
    public Vector4 originalDraggableCollider; // x and y are the offset, z and w the size
    public float yOffsetInHand;

    public bool isPreview; // the garment is only tried on, so the wearer's own clothes are hidden and don't fall off
    public CharacterBase? character; // the wearer, or null; is set by Equip and Unequip

    protected override void WhenCreated()
    {
        base.WhenCreated();
        bool isOriginalKept = character is CharacterMannequin;
        if (Owner is { } owner && !isOriginalKept) yOffsetInHand = owner.yOffsetInHand;
        Handler?.shouldBeReceivedBySocket += ShouldBeReceived;
    }

    protected override void WhenDestroyed()
    {
        Handler?.shouldBeReceivedBySocket -= ShouldBeReceived;
        base.WhenDestroyed();
    }

    /// <summary>Shows the garment on a body, and sets <see cref="character"/>.</summary>
    /// <param name="characterBase">Who has the garment. If this is null, nothing happens.</param>
    /// <param name="socket">
    /// The socket that has the garment. By default, this is the one for clothes. In any other, such as a hand, nothing happens.
    /// </param>
    public abstract void Equip(CharacterBase? characterBase, Socket? socket = null);

    /// <summary>Shows the garment as it is while nobody wears it, and sets <see cref="character"/> to null.</summary>
    public abstract void Unequip();

    /// <summary>Called when the wearer stands up, sits down or lies down.</summary>
    public abstract void OnBodyStateChanged(CharacterBase charBase, CharacterState state);

    /// <summary>Called when the wearer bends or straightens an arm.</summary>
    /// <param name="right">Whether the right arm is bent to hold something.</param>
    /// <param name="left">Whether the left arm is.</param>
    public abstract void OnHandStateChanged(CharacterBase charBase, bool right, bool left);

    /// <summary>Whether the garment may go into a socket. It may go anywhere, but babies don't wear it.</summary>
    public virtual bool ShouldBeReceived(SocketBase socket, ZoneEventData? zone, DraggableEventData? draggable) =>
        WearerAt(socket) is not { age: CharacterAge.Baby };

    /// <returns>The body that would wear a garment in this socket, or null if the socket is a shelf, a hand or the like.</returns>
    protected static CharacterBase? WearerAt(SocketBase socket)
    {
        bool isForClothes = socket is Socket tagged && tagged.HasTag(SocketTagValues.CHARACTER_OUTFIT);
        return isForClothes ? socket.GetComponentAbove<CharacterBase>(includeInactive: true) : null;
    }

    protected override void OnSocketReceived(Socket socket)
    {
        isPreview = Name.Contains(PREVIEW, StringComparison.OrdinalIgnoreCase);
        CharacterBase? owner = socket.GetComponentAbove<CharacterBase>(includeInactive: true); // null for a shelf or the like
        Equip(owner, socket);
        if (!isPreview && owner is not CharacterMannequin) OutfitAnalytics.Report(Name);
    }

    protected override void OnSocketRemove(Socket socket) => Unequip();
}

namespace Framework.Core.Sockets;

/// <summary>Says where in a socket an item comes to sit, how it gets there, and which sound it makes.</summary>
[Saved]
public class ReceiveData
{
    public Transform? snapTransform; // the snap point, to which items go; by default it is the socket itself

    // How x and y of an item's place are found.
    public SnapAxisMode snapAxisX;
    public SnapAxisMode snapAxisY;

    // For AlignToCollider: an item that is too large sticks out only on the side that it is aligned to.
    public bool snapAxisOptionX;
    public bool snapAxisOptionY;

    // For AlignToSocket and AlignToCollider: a share from 0 to 1, which each of the two modes explains.
    public float percentX;
    public float percentY;

    public Vector2 snapOffset; // is added to the place that the modes give the item; an axis with the mode None ignores it
    public float snapDuration = 0.1f; // seconds in which the item glides to its place
    public bool snapRotation; // the item turns upright once it has arrived
    public AnimationCurve? easeCurve = AnimationCurve.EaseInOut();
    public AudioClip? receiveSound;
    public float receiveVolume = 1;

    /// <summary>
    /// How one coordinate of an item's place is found. An item's foot is the collider on which it stands. Sockets are saved with these
    /// numbers, so they can't be changed.
    /// </summary>
    public enum SnapAxisMode
    {
        /// <summary>The item stays where it was let go.</summary>
        None = 0,

        /// <summary>The item's pivot goes to the snap point.</summary>
        PivotToSocket = 10,

        /// <summary>The lower or left edge of the item's foot goes to the snap point.</summary>
        BaseToSocket = 20,

        /// <summary>A point between the item's lower or left edge (percent 0) and the opposite edge (1) goes to the snap point.</summary>
        AlignToSocket = 30,

        /// <summary>
        /// The item goes to a place between the collider's upper or right edge (percent 0) and the opposite edge (1). So percent runs the
        /// other way than for <see cref="AlignToSocket"/>.
        /// </summary>
        AlignToCollider = 40,

        /// <summary>The item moves only as far as it must to be inside the receiving collider.</summary>
        InsideCollider = 50,

        /// <summary>The item moves only as far as it must for its foot to be inside the receiving collider.</summary>
        BaseInsideCollider = 60,
    }

    /// <summary>
    /// Copies the data for one item, whose place may then be changed. The copy has no sound, as the socket always plays its own.
    /// </summary>
    public ReceiveData Duplicate()
    {
        var copy = (ReceiveData)MemberwiseClone();
        copy.receiveSound = null;
        copy.receiveVolume = 1;
        return copy;
    }
}

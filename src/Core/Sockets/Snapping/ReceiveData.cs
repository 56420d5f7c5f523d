namespace Framework.Core.Sockets;

/// <summary>Says where in a socket an item comes to sit, how it gets there, and which sound it makes.</summary>
[Saved]
public class ReceiveData
{
    public Transform? snapTransform; // the snap point
    public SnapAxisMode snapAxisX;
    public SnapAxisMode snapAxisY;
    // For AlignToCollider: an item that is too large for the collider sticks out only on the side that it is aligned to.
    public bool snapAxisOptionX;
    public bool snapAxisOptionY;
    // For AlignToSocket and AlignToCollider, from 0 to 1.
    public float percentX;
    public float percentY;
    public Vector2 snapOffset; // how far the item sits from the place that the modes give it
    public float snapDuration = 0.1f; // seconds
    public bool snapRotation; // the item turns upright once it has arrived
    public AnimationCurve? easeCurve = AnimationCurve.EaseInOut();
    public AudioClip? receiveSound;
    public float receiveVolume = 1;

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

        /// <summary>The item goes to a place between the collider's upper or right edge (percent 0) and the opposite edge (1).</summary>
        AlignToCollider = 40,

        /// <summary>The item moves only as far as it must to be inside the receiving collider.</summary>
        InsideCollider = 50,

        /// <summary>The item moves only as far as it must for its foot to be inside the receiving collider.</summary>
        BaseInsideCollider = 60,
    }

    /// <summary>Copies the data for one item, which may change it. The copy has no sound, as the socket always plays its own.</summary>
    public ReceiveData Duplicate()
    {
        var copy = (ReceiveData)MemberwiseClone();
        copy.receiveSound = null;
        copy.receiveVolume = 1;
        return copy;
    }
}

namespace Framework.Core.Sockets;

/// <summary>Where in a socket an item comes to sit, how it gets there and what it sounds like.</summary>
[Saved]
public class ReceiveData
{
    public Transform? snapTransform;
    public SnapAxisMode snapAxisX;
    public SnapAxisMode snapAxisY;
    // AlignToCollider: never stick out on the far side.
    public bool snapAxisOptionX;
    public bool snapAxisOptionY;
    public float percentX;
    public float percentY;
    public Vector2 snapOffset;
    public float snapDuration = 0.1f;
    public bool snapRotation; // turn upright after arriving
    public AnimationCurve? easeCurve = AnimationCurve.EaseInOut();
    public AudioClip? receiveSound;
    public float receiveVolume = 1;

    public enum SnapAxisMode
    {
        /// <summary>It stays where it was let go.</summary>
        None = 0,

        /// <summary>Its pivot goes to the snap point.</summary>
        PivotToSocket = 10,

        /// <summary>The low edge of its foot goes to the snap point.</summary>
        BaseToSocket = 20,

        /// <summary>A point of it, from its low edge (percent 0) to its high edge (1), goes to the snap point.</summary>
        AlignToSocket = 30,

        /// <summary>It goes to a place in the receiving collider, from the high edge (percent 0) to the low edge (1).</summary>
        AlignToCollider = 40,

        /// <summary>It moves only as far as it must to be inside the receiving collider.</summary>
        InsideCollider = 50,

        /// <summary>It moves only as far as it must for its foot to be inside the receiving collider.</summary>
        BaseInsideCollider = 60,
    }

    /// <summary>A copy for one receive. The sound stays behind: it is always the socket's own.</summary>
    public ReceiveData Duplicate()
    {
        var copy = (ReceiveData)MemberwiseClone();
        copy.receiveSound = null;
        copy.receiveVolume = 1;
        return copy;
    }
}

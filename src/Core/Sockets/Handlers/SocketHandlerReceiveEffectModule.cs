namespace Framework.Core.Sockets;

/// <summary>
/// Changes one thing about how an item sits in the sockets with one tag, such as its angle. An effect that needs only one number has it in
/// the value's x.
/// </summary>
[Saved]
public class SocketHandlerReceiveEffectModule
{
    public Vector2 value;
    public Type type;
    public Transform? transform; // only the save format asks for it

    public SocketHandlerReceiveEffectModule() { }

    public SocketHandlerReceiveEffectModule(Type type) => this.type = type;

    public SocketHandlerReceiveEffectModule(Vector2 value, Type type)
    {
        this.value = value;
        this.type = type;
    }

    public enum Type
    {
        /// <summary>How far the item sits from its usual place in the socket.</summary>
        Offset = 0,

        /// <summary>The item's angle in degrees.</summary>
        Rotation = 1,
        Scale = 2,

        /// <summary>The seconds in which the item glides into the socket.</summary>
        ReceiveDuration = 3,

        /// <summary>Where the preview shows the item, measured from the snap point.</summary>
        SnapOverride = 4,

        /// <summary>The preview jumps into the socket instead of gliding there. The value doesn't matter.</summary>
        InstantSnap = 5,

        /// <summary>
        /// A circle on the item must touch the socket. This is the circle's diameter, in spite of the name. Don't use this: call
        /// <see cref="SocketHandlerTagData.WithDetectionCircle"/> and read <see cref="SocketHandlerTagData.DetectionCircle"/>, which have a
        /// radius.
        /// </summary>
        DetectionRadius = 6,

        /// <summary>The centre of the circle for <see cref="DetectionRadius"/>, measured from the item's pivot.</summary>
        DetectionOffset = 7,

        /// <summary>The size of the part that a finger can touch: width and height or, for a circle, the radius.</summary>
        ColliderSize = 8,

        /// <summary>Where the part that a finger can touch is, measured from the item's pivot.</summary>
        ColliderOffset = 9,

        /// <summary>Where the item's foot is, measured from its pivot.</summary>
        SupportOffset = 10,

        /// <summary>
        /// In spite of its name, this is about how full the socket is. Below 0.5, the item only goes into a socket that has room. Above
        /// 0.5, it only goes into a full one.
        /// </summary>
        IgnoreDetection = 11,
    }
}
